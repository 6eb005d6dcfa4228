/*
 * Renders notifications as a virtualized list of memoized rows. The list passes a record and the
 * caller's two handlers to a row, which turns the record into plain display values and hands the
 * same record back when it is pressed or held. A row is spared a new render as long as its record
 * and both handlers keep their identity, so callers should pass stable functions.
 */
import { memo, useCallback } from 'react';
import { FlatList, type FlatListProps, type ListRenderItem } from 'react-native';
import type { NotificationRecord } from '../../../core/model/alerts';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { getTags } from './getTags';
import { NotificationRow } from './NotificationRow';

interface RowActions {
  onPress: (notification: NotificationRecord) => void;
  onLongPress: (notification: NotificationRecord) => void;
}

const NotificationListRow = memo(
  ({ notification, onPress, onLongPress }: RowActions & { notification: NotificationRecord }) => (
    <NotificationRow
      body={notification.body?.trim()}
      date={notification.sentAt}
      onLongPress={() => onLongPress(notification)}
      onPress={() => onPress(notification)}
      read={notification.readAt !== null}
      tags={getTags(notification.data)}
      title={notification.title?.trim()}
    />
  ),
);
NotificationListRow.displayName = 'NotificationListRow';

interface NotificationListProps
  extends RowActions, Omit<FlatListProps<NotificationRecord>, 'data' | 'renderItem'> {
  notifications: readonly NotificationRecord[];
}

export const NotificationList = ({
  notifications,
  onPress,
  onLongPress,
  ...listProps
}: NotificationListProps) => {
  const renderRow = useCallback<ListRenderItem<NotificationRecord>>(
    ({ item }) => (
      <NotificationListRow notification={item} onLongPress={onLongPress} onPress={onPress} />
    ),
    [onLongPress, onPress],
  );
  // The caller's props follow the defaults and may override them, while `data` and `renderItem`
  // come last and win.
  return (
    <FlatList
      ItemSeparatorComponent={ListSeparator}
      initialNumToRender={20}
      removeClippedSubviews
      windowSize={7}
      {...listProps}
      data={notifications}
      renderItem={renderRow}
    />
  );
};
