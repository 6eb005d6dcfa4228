/*
 * Shows the consent text of the sign-up, with links to the terms and to the privacy policy. The
 * pieces stand in a row that wraps, so they read as running text, and their order is fixed by the
 * sentence.
 */
import { useTranslation } from 'react-i18next';
import { openLink } from '../../core/platform/openLink';
import { URL } from '../../core/platform/urls';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { TextLink } from '../../design/text/TextLink';
import { FontWeight, TextTheme } from '../../design/tokens/tokens';

/**
 * Shared by both links, so that they look alike. Spread first, it leaves onPress to each of them.
 */
const look = {
  fontWeight: FontWeight.Regular,
  textTheme: TextTheme.Primary,
  underline: true,
} as const;

/** One sentence in four pieces, two of them links. */
export const PolicyContent = () => {
  const { t } = useTranslation();
  return (
    <Flex horizontal padding={[0, 0, 12, 0]} width="Fill" wrap>
      <TextLabel size="S" textTheme="Placeholder">
        {t('signUp:policy.part1')}
      </TextLabel>
      <TextLink {...look} onPress={() => void openLink(URL.terms_and_conditions)}>
        {t('signUp:policy.part2').trim()}
      </TextLink>
      {/* The blank belongs to the link's text, but is not to be underlined. */}
      <TextLabel size="S"> </TextLabel>
      <TextLabel size="S" textTheme="Placeholder">
        {t('signUp:policy.part3')}
      </TextLabel>
      <TextLink {...look} onPress={() => void openLink(URL.privacy_policy)}>
        {t('signUp:policy.part4')}
      </TextLink>
    </Flex>
  );
};
