import { useTranslation } from 'react-i18next';
import { FlatList } from 'react-native';
import type { Choice } from '../selectors/Item';
import { SlideUp } from '../slideUp/SlideUp';
import { SlideUpHeader } from '../slideUp/SlideUpHeader';
import { SlideUpModal } from '../slideUp/SlideUpModal';
import { RadioItem } from './RadioItem';

interface RadioListProps<Value extends string> {
  /** The header comes with it. */
  title?: string;
  data: readonly Choice<Value>[];
  selected?: Value;
  onSelect: (value: Value) => void;
  onCancel?: () => void;
}

const content = { paddingHorizontal: 16 };

/** One value of a list, picked in a sheet. The owner closes that after a choice. */
export const RadioList = <Value extends string>({
  title,
  data,
  selected,
  onSelect,
  onCancel,
}: RadioListProps<Value>) => {
  const { t } = useTranslation();
  return (
    <SlideUp onBackdropPress={onCancel}>
      {!!title && (
        <SlideUpHeader
          buttonLabel={t('common:close')}
          onPressHeaderButton={onCancel}
          title={title}
        />
      )}
      <FlatList
        aria-label={title}
        contentContainerStyle={content}
        data={data}
        extraData={selected}
        keyExtractor={({ value }) => value}
        renderItem={({ item }) => (
          <RadioItem
            isSelected={item.value === selected}
            item={item}
            onChangeItemSelection={onSelect}
            size="L"
          />
        )}
        role="radiogroup"
      />
    </SlideUp>
  );
};

interface RadioListModalProps<Value extends string> extends RadioListProps<Value> {
  isVisible: boolean;
}

export const RadioListModal = <Value extends string>({
  isVisible,
  ...list
}: RadioListModalProps<Value>) => (
  <SlideUpModal isVisible={isVisible} onCancel={list.onCancel}>
    <RadioList {...list} />
  </SlideUpModal>
);
