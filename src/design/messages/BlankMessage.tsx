import { Button } from '../button/Button';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';

export interface BlankMessageProps {
  title: string;
  subtitle?: string;
  iconName?: FontAwesomeIcons;
  /** The call to action is shown only with both its label and its handler. */
  ctaLabel?: string;
  onPressCTA?: () => void;
  flex?: number;
}

/** Stands where a screen or a tab has nothing to show. */
export const BlankMessage = ({
  title,
  subtitle,
  iconName = 'faSolidTriangleExclamation',
  ctaLabel,
  onPressCTA,
  flex = 1,
}: BlankMessageProps) => (
  <Flex flex={flex} justifyContent="center" padding={16}>
    <Flex padding={[16, 0]}>
      <Icon icon={iconName} size="HERO" textTheme="Dim" />
    </Flex>
    <TextLabel fontWeight="Bold" size="XXXL" textAlign="Center">
      {title}
    </TextLabel>
    {!!subtitle && (
      <TextLabel fontWeight="Bold" size="XXL" textAlign="Center" textTheme="Secondary">
        {subtitle}
      </TextLabel>
    )}
    {!!ctaLabel && !!onPressCTA && (
      <Flex padding={[8, 0]}>
        <Button onPress={onPressCTA} size="large" theme="brandPrimary">
          {ctaLabel}
        </Button>
      </Flex>
    )}
  </Flex>
);
