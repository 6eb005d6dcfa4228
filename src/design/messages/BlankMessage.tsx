import { Button } from '../button/Button';
import { ButtonSize, ButtonTheme } from '../button/buttonStyles';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { FlexSpacing, FontWeight, TextAlign, TextTheme } from '../tokens/tokens';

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
  <Flex flex={flex} justifyContent={FlexSpacing.Center} padding={16}>
    <Flex padding={[16, 0]}>
      <Icon icon={iconName} size="HERO" textTheme={TextTheme.Dim} />
    </Flex>
    <TextLabel fontWeight={FontWeight.Bold} size="XXXL" textAlign={TextAlign.Center}>
      {title}
    </TextLabel>
    {!!subtitle && (
      <TextLabel
        fontWeight={FontWeight.Bold}
        size="XXL"
        textAlign={TextAlign.Center}
        textTheme={TextTheme.Secondary}
      >
        {subtitle}
      </TextLabel>
    )}
    {!!ctaLabel && !!onPressCTA && (
      <Flex padding={[8, 0]}>
        <Button onPress={onPressCTA} size={ButtonSize.Large} theme={ButtonTheme.BrandPrimary}>
          {ctaLabel}
        </Button>
      </Flex>
    )}
  </Flex>
);
