import { useCallback, useMemo, useState } from 'react';
import { SectionList } from 'react-native';
import { animateLayout } from '../../../core/platform/animateLayout';
import { Flex } from '../../../design/layout/Flex';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import { ChangeDirection, TextTheme } from '../../../design/tokens/tokens';
import { SecurityGroupHeader } from '../../quotes/rows/SecurityGroupHeader';
import type { EstimatesTableGroup } from './buildEstimatesTable';
import { ColumnHeader } from './ColumnHeader';
import { ESTIMATES_ACTUAL_TABLE_ITEMS_RENDER_PER_TIME } from './estimatesTable';
import { Row, type RowProps, RowType } from './Row';

interface Section {
  key: string;
  title: string;
  isCollapsed: boolean;
}

const grow = { flexGrow: 1 };

const getTextTheme = (direction?: ChangeDirection): TextTheme => {
  if (direction === ChangeDirection.UP) return TextTheme.MarketUp;
  return direction === ChangeDirection.DOWN ? TextTheme.MarketDown : TextTheme.Primary;
};

const toItems = ({ rows, values }: EstimatesTableGroup): RowProps[] =>
  rows.map(({ label, group, help }, index) => ({
    rowLabel: label,
    rowType: group ? RowType.Group : RowType.Item,
    helpText: help,
    values: values[index].map(({ value, changeDirection }) => ({
      value,
      textTheme: getTextTheme(changeDirection),
    })),
  }));

/** Data keys and labels both repeat, and the rows of a group never move. */
const getKey = (_: RowProps, index: number) => String(index);

const Gap = () => <Flex padding={4} />;

const renderItem = ({ item, index }: { item: RowProps; index: number }) => (
  <>
    {item.rowType === RowType.Group && index > 0 && <Gap />}
    {!!item.rowLabel && <Row {...item} />}
  </>
);

/** The years, and under them the groups, which scroll and collapse. */
export const EstimatesGroups = ({ groups }: { groups: EstimatesTableGroup[] }) => {
  const [expanded, setExpanded] = useState<Record<string, boolean>>({});
  const columns = useMemo(() => groups[0].columns.map(({ label }) => label), [groups]);
  const items = useMemo(() => groups.map(toItems), [groups]);
  const sections = useMemo(
    () =>
      groups.map(({ key, label }, index) => {
        const isCollapsed = expanded[key] === false;
        return { key, title: label, isCollapsed, data: isCollapsed ? [] : items[index] };
      }),
    [groups, items, expanded],
  );

  const renderHeader = useCallback(
    ({ section: { key, title, isCollapsed } }: { section: Section }) => (
      <SecurityGroupHeader
        isCollapsed={isCollapsed}
        onPress={() => {
          animateLayout();
          setExpanded(flags => ({ ...flags, [key]: flags[key] === false }));
        }}
        size="M"
        title={title}
      />
    ),
    [],
  );

  return (
    <>
      <ColumnHeader columns={columns} />
      <SectionList<RowProps, Section>
        ListFooterComponent={UIBlankSpace}
        SectionSeparatorComponent={Gap}
        bounces={false}
        contentContainerStyle={grow}
        initialNumToRender={ESTIMATES_ACTUAL_TABLE_ITEMS_RENDER_PER_TIME}
        keyExtractor={getKey}
        maxToRenderPerBatch={ESTIMATES_ACTUAL_TABLE_ITEMS_RENDER_PER_TIME}
        overScrollMode="never"
        renderItem={renderItem}
        renderSectionHeader={renderHeader}
        sections={sections}
        stickySectionHeadersEnabled={false}
      />
    </>
  );
};
