/*
 * Draws a card with an optional icon, title, call to action and close button around a message. The
 * theme picks one row of `LOOKS`, which sets the background, the texts with the icon, and the
 * close button together; the layout decides whether the call to action joins the column of texts
 * or the outer row. The card keeps no state: a press on the close button only calls `onDismiss`,
 * and the caller has to take the card away.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import { Button } from '../button/Button';
import { ButtonTheme } from '../button/buttonStyles';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { ThemeColorName } from '../theme/colors';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { Radius, TextTheme } from '../tokens/tokens';

/**
 * The values are also the keys of `LOOKS`, so both change together.
 */
export const BannerTheme = { High: 'high', Low: 'low' } as const;
export type BannerTheme = ValueOf<typeof BannerTheme>;

export const BannerLayout = { Horizontal: 'horizontal', Stacked: 'stacked' } as const;
export type BannerLayout = ValueOf<typeof BannerLayout>;

interface BannerProps {
  theme?: BannerTheme;
  /** Where the call to action goes: beside the texts or under them. */
  layout?: BannerLayout;
  icon?: FontAwesomeIcons;
  title?: string;
  /**
   * Goes inside a text label, which is drawn even when there is no message.
   */
  message?: ReactNode;
  /** The call to action is shown only with both its label and its handler. */
  ctaLabel?: string;
  onPressCTA?: () => void;
  /**
   * Without this handler there is no close button.
   */
  onDismiss?: () => void;
}

/**
 * Holds the name of the background, not its colour, which is looked up at each drawing and so
 * follows the theme.
 */
interface BannerLook {
  background: ThemeColorName;
  textTheme: TextTheme;
  dismissTheme: ButtonTheme;
}

/**
 * The record type demands a look for each theme: a new one does not compile until it has its row
 * here.
 */
const LOOKS: Readonly<Record<BannerTheme, BannerLook>> = {
  high: {
    background: 'primary-color',
    textTheme: TextTheme.FixedWhite,
    dismissTheme: ButtonTheme.TextOnlySecondary,
  },
  low: {
    background: 'primary-color-opacity20',
    textTheme: TextTheme.Primary,
    dismissTheme: ButtonTheme.TextOnly,
  },
};

/** However long its label: the texts keep some room. */
const besideTexts: ViewStyle = { maxWidth: '50%' };

/** A coloured card that invites to something. */
export const Banner = ({
  theme = BannerTheme.Low,
  layout = BannerLayout.Horizontal,
  icon,
  title,
  message,
  ctaLabel,
  onPressCTA,
  onDismiss,
}: BannerProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  const { background, textTheme, dismissTheme } = LOOKS[theme];
  const isStacked = layout === BannerLayout.Stacked;
  // Built in one place and put into one of two spots below. The `!!` turns an empty label into
  // `false`, which draws nothing, whereas a bare empty string would end up as text outside a text
  // element. The gap lies above the button when stacked, and before it otherwise.
  const callToAction = !!ctaLabel && !!onPressCTA && (
    <Flex
      flex={0}
      padding={isStacked ? [8, 0, 0, 0] : [0, 0, 0, 10]}
      style={!isStacked && besideTexts}
    >
      <Button onPress={onPressCTA} size="small" theme="fixedWhite">
        {ctaLabel}
      </Button>
    </Flex>
  );
  // Only the column of texts has a weight, so it takes the room that the icon and the buttons
  // leave.
  return (
    <Flex
      alignItems="flex-start"
      horizontal
      padding={[10, 12]}
      radius={Radius.M}
      style={{ backgroundColor: colors[background] }}
      width="Fill"
    >
      {icon && (
        <Flex flex={0} padding={[0, 10, 0, 0]}>
          <Icon icon={icon} size="XXXL" textTheme={textTheme} />
        </Flex>
      )}
      <Flex alignItems="flex-start" flex={1}>
        {!!title && (
          <Flex padding={[0, 0, 4, 0]}>
            <TextLabel fontWeight="Medium" size="L" textTheme={textTheme}>
              {title}
            </TextLabel>
          </Flex>
        )}
        <TextLabel size="S" textTheme={textTheme}>
          {message}
        </TextLabel>
        {isStacked && callToAction}
      </Flex>
      {!isStacked && callToAction}
      {onDismiss && (
        <Flex flex={0} padding={[0, 0, 0, 10]}>
          <Button
            aria-label={t('accessibility:close')}
            onPress={onDismiss}
            rightIcon="faRegularXmark"
            size="small"
            theme={dismissTheme}
          />
        </Flex>
      )}
    </Flex>
  );
};
