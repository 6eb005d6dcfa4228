import { defineStory, selectOf, TEXT } from '../../../catalogue/stories';
import { WatchlistColumnSortingOrder } from '../../../core/model/appTypes';
import { DetailViewHeaderCell, type DetailViewHeaderCellProps } from './DetailViewHeaderCell';

export default defineStory({
  title: 'Cells',
  name: 'DetailViewHeaderCell',
  component: (props: DetailViewHeaderCellProps) => <DetailViewHeaderCell {...props} />,
  args: { label: 'ticker', sortedOrder: undefined, setSorted: () => {}, columnKey: '' },
  argTypes: {
    label: TEXT,
    sortedOrder: selectOf([...Object.values(WatchlistColumnSortingOrder), undefined]),
  },
});
