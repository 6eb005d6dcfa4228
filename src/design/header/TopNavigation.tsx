import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { IconButton } from '../button/IconButton';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { TOP_NAV_INNER_CONTAINER_HEIGHT, TOP_NAV_SIDE_WIDTH } from '../tokens/layout';
import { BackgroundTheme } from '../tokens/tokens';
import { TopNavigationStatusBar } from './TopNavigationStatusBar';
import {
  getIconButtonTheme,
  styleGenerator,
  topNavigationTextThemeGenerator,
} from './topNavigationStyles';
import { TopNavSearch, type TopNavSearchProps } from './TopNavSearch';

export interface TopNavigationIcon {
  iconName: FontAwesomeIcons;
  onPress?: () => void;
  /** Shows a state that is on, such as a bell while alerts are set. */
  active?: boolean;
  /** What screen readers say; the icon's name in words when absent. */
  label?: string;
}

/** With `onChangeText` the bar is a search field, and nothing else. */
export interface TopNavigationProps extends TopNavSearchProps {
  theme?: BackgroundTheme;
  title?: string;
  subtitle?: string;
  onBackPress?: () => void;
  backIcon?: FontAwesomeIcons;
  leftIcons?: readonly TopNavigationIcon[];
  rightIcons?: readonly TopNavigationIcon[];
}

const BACK_ICON = 'faRegularChevronLeft';
const NO_ICONS: readonly TopNavigationIcon[] = [];

const side: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  width: 2 * TOP_NAV_SIDE_WIDTH,
  height: TOP_NAV_INNER_CONTAINER_HEIGHT,
};
const rightSide: ViewStyle = { ...side, justifyContent: 'flex-end' };

/** On narrower windows a title of two words needs the room beside it. Large text narrows them. */
const WIDTH_WITH_SPACING = 360;

/** The bar does not grow with the system's text size, so its texts only do so a little. */
const MAX_FONT_SCALE = 1.2;

interface TopNavSideContainerProps {
  theme?: BackgroundTheme;
  icons: readonly TopNavigationIcon[];
  left?: boolean;
}

export const TopNavSideContainer = ({
  theme = BackgroundTheme.Secondary,
  icons,
  left = false,
}: TopNavSideContainerProps) => (
  <View style={left ? side : rightSide}>
    {icons.map(({ iconName, onPress, active, label }, position) => (
      <IconButton
        // By place: a button whose icon changes keeps its focus and a press that has begun.
        key={position}
        icon={iconName}
        label={label}
        onPress={onPress}
        size="XXXXL"
        theme={getIconButtonTheme(theme, active)}
      />
    ))}
  </View>
);

export const TopNavCenterContainer = ({
  theme = BackgroundTheme.Secondary,
  title,
  subtitle,
}: Pick<TopNavigationProps, 'theme' | 'title' | 'subtitle'>) => {
  const { width, fontScale } = useWindowDimensions();
  const spacing = width / fontScale < WIDTH_WITH_SPACING ? 0 : 16;
  if (!title && !subtitle) return null;
  const { primaryTextTheme, secondaryTextTheme } = topNavigationTextThemeGenerator(theme);
  return (
    <Flex flex={1} justifyContent="center" padding={[0, spacing]} width="Fill">
      {!!title && (
        <TextLabel
          aria-level={1}
          fontWeight="Medium"
          lineHeight="Compact"
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          numberOfLines={1}
          role="heading"
          size="XXL"
          textTheme={primaryTextTheme}
        >
          {title}
        </TextLabel>
      )}
      {!!subtitle && (
        <TextLabel
          lineHeight="Compact"
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          numberOfLines={1}
          size="S"
          textTheme={secondaryTextTheme}
        >
          {subtitle}
        </TextLabel>
      )}
    </Flex>
  );
};

export const TopNavigation = memo(
  ({
    theme,
    title,
    subtitle,
    onBackPress,
    backIcon = BACK_ICON,
    leftIcons = NO_ICONS,
    rightIcons = NO_ICONS,
    onChangeText,
    ...search
  }: TopNavigationProps) => {
    const { t } = useTranslation();
    const { colors } = useTheme().theme;
    const style = styleGenerator({ colors, theme });
    if (onChangeText) {
      return (
        <>
          <TopNavigationStatusBar theme={theme} />
          <Flex style={style}>
            <TopNavSearch {...search} onChangeText={onChangeText} />
          </Flex>
        </>
      );
    }
    const back: TopNavigationIcon = {
      iconName: backIcon,
      onPress: onBackPress,
      label: backIcon === BACK_ICON ? t('accessibility:back') : undefined,
    };
    return (
      <>
        <TopNavigationStatusBar theme={theme} />
        <Flex horizontal padding={8} style={style}>
          <TopNavSideContainer
            icons={onBackPress ? [back, ...leftIcons] : leftIcons}
            left
            theme={theme}
          />
          <TopNavCenterContainer subtitle={subtitle} theme={theme} title={title} />
          <TopNavSideContainer icons={rightIcons} theme={theme} />
        </Flex>
      </>
    );
  },
);
TopNavigation.displayName = 'TopNavigation';
