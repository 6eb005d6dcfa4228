import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useTheme } from '../design/hooks/useTheme';
import { TextLabel } from '../design/text/TextLabel';
import type { ThemeColors } from '../design/theme/colors';
import { authActionCreators } from './authSlice';

const getStyles = (colors: ThemeColors) => ({
  screen: {
    flex: 1,
    justifyContent: 'center' as const,
    gap: 16,
    padding: 16,
    backgroundColor: colors['primary-background'],
  },
  field: { height: 48, borderWidth: 1, paddingHorizontal: 14, color: colors['text-primary'] },
});

/** The first screen of who is not signed in. */
export const Start = () => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const dispatch = useDispatch();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const logIn = () =>
    dispatch(authActionCreators.signInRequest({ email, password, sessionSource: 'MOBILE' }));
  return (
    <View style={styles.screen}>
      <TextInput
        style={styles.field}
        placeholder={t('logInEmail:email_input_placeholder')}
        autoCapitalize="none"
        value={email}
        onChangeText={setEmail}
      />
      <TextInput
        style={styles.field}
        placeholder={t('logInPassword:password_input_placeholder')}
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={logIn}
      />
      <Pressable role="button" onPress={logIn}>
        <TextLabel size="XXL">{t('logInPassword:btn_log_in')}</TextLabel>
      </Pressable>
    </View>
  );
};
