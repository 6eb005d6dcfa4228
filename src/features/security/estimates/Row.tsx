import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { ValueOf } from '../../../core/model/types';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { FontWeight, TextTheme } from '../../../design/tokens/tokens';
import { HelpModal } from './HelpModal';
import { Line } from './Line';

export const RowType = { Group: 'group', Item: 'item' } as const;
export type RowType = ValueOf<typeof RowType>;

export interface RowProps {
  /** Leading spaces indent it. */
  rowLabel: string;
  rowType?: RowType;
  values: { value: string; textTheme?: TextTheme }[];
  helpText?: string;
}

const SPACE_WIDTH = 3;
const LINE_PADDING = 3;
const AROUND_ICON = { top: 12, bottom: 12, left: 24, right: 12 };

const Help = ({ title, text }: { title: string; text: string }) => {
  const { t } = useTranslation();
  const [isVisible, setVisible] = useState(false);
  return (
    <>
      <Flex
        aria-label={t('accessibility:about', { title })}
        hitSlop={AROUND_ICON}
        onPress={() => setVisible(true)}
        padding={[4, 0, 4, 4]}
      >
        <Icon icon="faSolidCircleInfo" size="M" textTheme="Placeholder" />
      </Flex>
      <HelpModal
        handleClose={() => setVisible(false)}
        isVisible={isVisible}
        text={text}
        title={title}
      />
    </>
  );
};

export const Row = memo(({ rowLabel, rowType = RowType.Item, values, helpText }: RowProps) => {
  const isGroup = rowType === RowType.Group;
  const fontWeight = isGroup ? FontWeight.Medium : FontWeight.Regular;
  const label = rowLabel.trim();
  // As a padding it holds in every browser, and for the second line of a long label too.
  const paddingLeft = rowLabel.indexOf(label) * SPACE_WIDTH;
  return (
    <Line
      cells={values.map(({ value, textTheme }, column) => (
        <TextLabel
          key={column}
          // A number must stay whole, also with a large text size.
          adjustsFontSizeToFit
          fontWeight={fontWeight}
          numberOfLines={1}
          size="S"
          tabular
          textTheme={isGroup ? TextTheme.Primary : textTheme}
        >
          {value}
        </TextLabel>
      ))}
      label={
        <>
          <View style={{ flexShrink: 1, paddingLeft, paddingVertical: LINE_PADDING }}>
            <TextLabel fontWeight={fontWeight} size="S">
              {label}
            </TextLabel>
          </View>
          {!!helpText && <Help text={helpText} title={label} />}
        </>
      }
    />
  );
});
Row.displayName = 'Row';
