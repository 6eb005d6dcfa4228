// No screen uses this yet.
import { useEffect, useState } from 'react';
import { Linking } from 'react-native';
import { showAlert } from '../../core/platform/showAlert';
import i18n from '../../core/texts';

const open = async (link: string) => {
  let isSupported: boolean;
  try {
    isSupported = await Linking.canOpenURL(link);
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    showAlert(
      i18n.t('errors:cannot_open_link.title'),
      i18n.t('errors:cannot_open_link.text', { reason }),
    );
    return;
  }
  if (isSupported) await Linking.openURL(link).catch(() => {});
};

/** Yields a function that opens the link it is given; one that the system cannot open is dropped. */
export const useLinking = () => {
  const [link, setLink] = useState('');
  useEffect(() => {
    if (link) {
      void open(link);
      // Empty again at once, so that the same link can be opened a second time.
      setLink('');
    }
  }, [link]);
  return setLink;
};
