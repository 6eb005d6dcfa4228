import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useSteadyCallback } from '../../design/hooks/useSteadyCallback';
import { useTheme } from '../../design/hooks/useTheme';
import type { ThemeColors } from '../../design/theme/colors';

interface AccountScreenProps {
  title: string;
  /** Adds the check icon to the header. It can be pressed while no save is possible, too. */
  onSave?: () => void;
  isSavePossible?: boolean;
  children: ReactNode;
}

const getStyles = (colors: ThemeColors) => ({
  container: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** The frame of the account's screens: their header, and a body that scrolls. */
export const AccountScreen = ({ title, onSave, isSavePossible, children }: AccountScreenProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const { bottom, left, right } = useSafeAreaInsets();
  // The header is not drawn anew at each letter, and must still save the form as it is now.
  const save = useSteadyCallback(() => onSave?.());
  useScreenHeader(
    {
      theme: 'Backdrop',
      title,
      rightIcons: onSave && [
        {
          iconName: 'faSolidCheck',
          label: t('common:save'),
          active: isSavePossible,
          onPress: save,
        },
      ],
    },
    [title, !!onSave, isSavePossible],
  );
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={{ paddingBottom: bottom, paddingLeft: left, paddingRight: right }}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.container}
    >
      {children}
    </ScrollView>
  );
};
