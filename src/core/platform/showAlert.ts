import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export type { AlertButton };

/** A question of the system's own, above everything else. */
export const showAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: Pick<AlertOptions, 'cancelable'>,
) => Alert.alert(title, message, buttons, options);
