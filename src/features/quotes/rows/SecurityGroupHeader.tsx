/*
 * Draws the title line of a list section, with an optional add button and a chevron that tells
 * what a press will do. The handlers and isCollapsed decide which parts appear and how screen
 * readers meet them: without onPress the title is a heading, with it the whole line carries the
 * label. The collapsed state belongs to the parent, which has to pass the new value after a press.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { getNextSize } from '../../../design/tokens/derive';
import type { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';
import type { Size } from '../../../design/tokens/sizes';
import { type FlexSides, TextTheme } from '../../../design/tokens/tokens';
import { usePressedBackground } from './usePressedBackground';

export interface SecurityGroupHeaderProps {
  title?: string;
  size?: Size;
  textTheme?: TextTheme;
  iconTextTheme?: TextTheme;
  /**
   * Compared by identity in memo, so an array written inline by the parent draws the header again
   * each time.
   */
  padding?: FlexSides;
  /** Given for a section that can be collapsed. */
  isCollapsed?: boolean;
  onPress?: () => void;
  onAdd?: () => void;
}

const getChevron = (isCollapsed?: boolean, isPressable = false): FontAwesomeIcons | undefined => {
  // Compared with undefined because false has a meaning of its own: the section is open and gets
  // the upward chevron.
  if (isCollapsed !== undefined) {
    return isCollapsed ? 'faRegularChevronDown' : 'faRegularChevronUp';
  }
  return isPressable ? 'faRegularChevronRight' : undefined;
};

/** The title of one section of a list. */
export const SecurityGroupHeader = memo(
  ({
    title,
    size = 'L',
    textTheme = TextTheme.Placeholder,
    iconTextTheme = TextTheme.Placeholder,
    padding = [0, 16],
    isCollapsed,
    onPress,
    onAdd,
  }: SecurityGroupHeaderProps) => {
    const { t } = useTranslation();
    // Derived from the title's size, so that the plus and the chevron match each other and follow
    // the title.
    const iconSize = getNextSize(size, 3);
    // The press handler reaches the line through these props alone, and they are spread last, so
    // they win over the props before them.
    const pressProps = usePressedBackground(onPress);
    return (
      <Flex
        aria-expanded={isCollapsed === undefined ? undefined : !isCollapsed}
        aria-label={onPress && title}
        horizontal
        justifyContent="space-between"
        padding={padding}
        width="Fill"
        {...pressProps}
      >
        <Flex alignItems="flex-start" flex={1}>
          <TextLabel
            fontWeight="Medium"
            lineHeight="Button"
            numberOfLines={1}
            role={onPress ? undefined : 'heading'}
            size={size}
            textTheme={textTheme}
          >
            {title}
          </TextLabel>
        </Flex>
        {onAdd && (
          <Flex
            aria-label={title ? t('accessibility:add_to', { title }) : t('accessibility:add')}
            onPress={onAdd}
            padding={[0, 8]}
          >
            <Icon icon="faRegularPlus" size={iconSize} textTheme={iconTextTheme} />
          </Flex>
        )}
        <Icon icon={getChevron(isCollapsed, !!onPress)} size={iconSize} textTheme={iconTextTheme} />
      </Flex>
    );
  },
);
SecurityGroupHeader.displayName = 'SecurityGroupHeader';
