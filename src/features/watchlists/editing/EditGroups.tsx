/*
 * Shows the groups of one watchlist as a list to drag, with a button for a new group in its
 * footer. The rows and their changes come from `useGroupEditing`. A row hands back just its key,
 * and the handler looks the row up before it acts. Removals, restorations and drags go to the
 * hook, while a new title or a new group goes to the title editor, which is opened by navigation.
 */
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes } from '../../../core/navigation/routes';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { Button } from '../../../design/button/Button';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { Flex } from '../../../design/layout/Flex';
import { ReorderList } from '../../../design/reorder/ReorderList';
import { UNCLASSIFIED_SECTION_KEY, type Watchlist } from '../../../services/watchlists';
import { EditRow } from './EditRow';
import type { EditWatchlistGroupParams } from './EditWatchlistGroup';
import { type EditGroupsRow, useGroupEditing } from './useGroupEditing';

/**
 * Equal to `HEIGHTS.oneLine` of the tickers, as both are an `EditRow` without a `subLabel`.
 */
const ROW_HEIGHT = 57;

const getKey = ({ key }: EditGroupsRow) => key;
const getIsGroupAddLoading = (state: RootState) => getWatchlists(state).isGroupAddLoading;

const openTitleEditor = (params: EditWatchlistGroupParams) =>
  navigate(PrivateStackRoutes.EditWatchlistGroup, params);

/** The groups of a watchlist: to remove, restore, drag, rename and add. */
export const EditGroups = ({ watchlist }: { watchlist: Watchlist }) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { rows, toggle, reorder } = useGroupEditing(watchlist);
  const isAdding = useSelector(getIsGroupAddLoading);
  const findRow = (key: string) => rows.find(row => row.key === key);

  const onToggle = useSteadyCallback((key: string) => {
    const row = findRow(key);
    if (row) toggle(row);
  });
  const onEdit = useSteadyCallback((key: string) => {
    const row = findRow(key);
    // The unclassified section cannot be renamed, nor can a group while it is removed.
    if (!row || row.deleted || row.id === UNCLASSIFIED_SECTION_KEY) return;
    // The editor sends this key on as the `groupId`, so it must be the id of the group and not the
    // key of the row.
    openTitleEditor({ watchlistGroup: { key: row.id, title: row.label } });
  });

  // Both handlers are dependencies: if they changed with each render, the memoized rows would all
  // be drawn again.
  const renderItem = useCallback(
    ({ id, key, label, deleted }: EditGroupsRow) => (
      <EditRow
        deleted={deleted}
        disabled={id === UNCLASSIFIED_SECTION_KEY}
        label={label}
        onEdit={onEdit}
        onToggle={onToggle}
        rowKey={key}
      />
    ),
    [onEdit, onToggle],
  );

  // The editor takes empty params as a new group. A drag that ends where it began has `from` equal
  // to `to` and saves nothing.
  return (
    <ReorderList
      dragBy="grip"
      footer={
        <Flex padding={[12, 12, 12 + bottom, 12]} width="Fill">
          <Button
            leftIcon="faRegularPlus"
            loading={isAdding}
            onPress={() => openTitleEditor({})}
            theme="textOnlyBrand"
          >
            {t('watchlists:add_group')}
          </Button>
        </Flex>
      }
      getKey={getKey}
      items={rows}
      onDragEnd={drag => drag.from !== drag.to && reorder(drag)}
      renderItem={renderItem}
      rowHeight={ROW_HEIGHT}
    />
  );
};
