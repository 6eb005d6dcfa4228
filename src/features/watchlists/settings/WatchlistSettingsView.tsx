/*
 * Draws the settings sheet from its props alone: a header with the done button, the name field,
 * and rows for editing, notifications and deletion. The field is controlled, so typed text goes up
 * through `onChangeValue` and shows only once it returns in `values`. The header button and the
 * return key share one handler, which exists only while there is a valid change. Leaving by the
 * backdrop goes through `onCancel`.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';
import { FormInput } from '../../../design/input/FormInput';
import { Flex } from '../../../design/layout/Flex';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SettingsRow } from '../../../design/settings/SettingsRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { BackgroundTheme, TextTheme } from '../../../design/tokens/tokens';
import type { WatchlistStructureItem } from '../../../services/watchlists';

interface WatchlistSettingsViewProps {
  hasChanges: boolean;
  /**
   * Judged by the parent. Here it only decides, together with `hasChanges`, whether the user can
   * finish with Done.
   */
  formIsValid: boolean;
  values: WatchlistStructureItem;
  /**
   * Takes the field first and returns the handler for its text. The outer function is called on
   * each render, so it must have no side effects.
   */
  onChangeValue: (field: 'title') => (text: string) => void;
  onCancel: () => void;
  onPressDone: () => void;
  onDelete: () => void;
  /** No row without it. */
  onEdit?: () => void;
  /**
   * Unlike `onEdit`, its absence does not hide the row, which is then drawn without a handler.
   */
  onGoToNotifications?: () => void;
}

/** The bare sheet, which knows no store. */
export const WatchlistSettings = ({
  hasChanges,
  formIsValid,
  values,
  onChangeValue,
  onCancel,
  onPressDone,
  onDelete,
  onEdit,
  onGoToNotifications,
}: WatchlistSettingsViewProps) => {
  const { t } = useTranslation();
  // With "Tech" stored, "Tec" gives `onPressDone`. An empty field is a change but not valid, so it
  // gives undefined, as does the untouched "Tech".
  const done = hasChanges && formIsValid ? onPressDone : undefined;
  return (
    <SlideUp onBackdropPress={onCancel}>
      <SlideUpHeader
        buttonLabel={t('common:done')}
        onPressHeaderButton={done}
        title={t('watchlists:settings')}
      />
      {/* Above the keyboard a small phone has no room for all rows. */}
      <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled">
        <Flex padding={[0, 16]} width="Fill">
          <FormInput
            error={null}
            inputProps={{
              onChangeText: onChangeValue('title'),
              onSubmitEditing: done,
              returnKeyType: 'done',
              value: values.title,
            }}
            label={t('watchlists:fields.name')}
          />
        </Flex>
        <ListSeparator padding={[16, 0]} />
        <SettingsSection>
          {onEdit && (
            <LinkRow
              backgroundTheme={BackgroundTheme.Backdrop}
              label={t('watchlists:edit')}
              leftIcon="faRegularPen"
              onPress={onEdit}
            />
          )}
          <LinkRow
            backgroundTheme={BackgroundTheme.Backdrop}
            label={t('watchlists:notifications')}
            leftIcon="faRegularBell"
            onPress={onGoToNotifications}
          />
        </SettingsSection>
        <SettingsSection>
          <SettingsRow
            backgroundTheme={BackgroundTheme.Backdrop}
            label={t('watchlists:delete')}
            leftIcon="faRegularTrash"
            onPress={onDelete}
            textTheme={TextTheme.MarketDown}
          />
        </SettingsSection>
      </ScrollView>
    </SlideUp>
  );
};
