/*
 * Draws one notification: title and tags on a line, the body below, and at the right its age, with
 * a dot while it is unread. The row is one pressable with one spoken label, built from the same
 * values, because the dot and the dimmed text say nothing to a screen reader.
 */
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { formatRelativeDate } from '../../../core/dates/dates';
import { useClock } from '../../../core/dates/useClock';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { longPressProps } from '../../../design/layout/longPressProps';
import { TextLabel } from '../../../design/text/TextLabel';
import { TagList } from '../../news/lists/TagList';
import { usePressedBackground } from '../../quotes/rows/usePressedBackground';

interface NotificationRowProps {
  title?: string;
  body?: string;
  read: boolean;
  date?: string;
  tags: readonly string[];
  onPress?: () => void;
  onLongPress?: () => void;
}

/**
 * Goes only to the drawn pills; the spoken label gets every distinct tag.
 */
const TAG_LIMIT = 2;

const message: ViewStyle = { flex: 1, gap: 4 };
const topLine: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 8 };
/**
 * Lets a long title give way and be cut, so that the tags beside it keep their place.
 */
const shrinking: ViewStyle = { flexShrink: 1 };
/** Wide enough for most ages, so that the dots stand below one another. */
const state: ViewStyle = { minWidth: 48, marginLeft: 8, alignItems: 'flex-end' };

export const NotificationRow = ({
  title,
  body,
  read,
  date,
  tags,
  onPress,
  onLongPress,
}: NotificationRowProps) => {
  const { t } = useTranslation();
  // Called for its effect alone: the age is computed while rendering, so it moves on only when the
  // row renders again.
  useClock('minute');
  const age = date ? formatRelativeDate(date, true) : '';
  // An unread row with the title `Results`, the tags A and A and no body is read as the word for
  // unread, `Results`, A and the age. The set drops the repeated tag, the filter the missing
  // parts.
  const spoken = [!read && t('accessibility:unread'), title, ...new Set(tags), body, age];
  return (
    <Flex
      {...usePressedBackground(onPress)}
      {...longPressProps(t('common:delete'), onLongPress)}
      alignItems="stretch"
      aria-label={spoken.filter(Boolean).join(', ')}
      horizontal
      padding={[12, 16]}
      width="Fill"
    >
      <View style={message}>
        {(!!title || tags.length > 0) && (
          <View style={topLine}>
            {!!title && (
              <View style={shrinking}>
                <TextLabel
                  fontWeight="Medium"
                  numberOfLines={1}
                  size="L"
                  textTheme={read ? 'Placeholder' : 'Primary'}
                >
                  {title}
                </TextLabel>
              </View>
            )}
            {tags.length > 0 && <TagList limit={TAG_LIMIT} size="S" tags={tags} type="pill" />}
          </View>
        )}
        {!!body && (
          <TextLabel numberOfLines={2} size="L" textTheme={read ? 'Placeholder' : 'Secondary'}>
            {body}
          </TextLabel>
        )}
      </View>
      <View style={state}>
        <TextLabel numberOfLines={1} size="L" textTheme="Placeholder">
          {age}
        </TextLabel>
        {!read && (
          <Flex flex={1} justifyContent="center" testID="unread-dot">
            <Icon icon="faSolidCircle" size="S" textTheme="PrimaryColor" />
          </Flex>
        )}
      </View>
    </Flex>
  );
};
