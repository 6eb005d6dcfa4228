import { Alert, type AlertButton } from 'react-native';

export type { AlertButton };

/** A question of the system's own, above everything else. */
export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) =>
  Alert.alert(title, message, buttons);
