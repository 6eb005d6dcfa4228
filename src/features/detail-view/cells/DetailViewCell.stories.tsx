import { defineStory, OBJECT } from '../../../catalogue/stories';
import { Category } from '../../../core/model/category';
import { UlmDataItemType } from '../../../data/engine/dataItems';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { ValueFormatTemplates } from '../../../data/keys/ValueFormatTemplates';
import { LdeCellType } from '../../../data/records/tableCells';
import type { DetailViewCellItem } from './cellItem';
import { DetailViewCell } from './DetailViewCell';

export default defineStory({
  title: 'Cells',
  name: 'DetailViewCell',
  component: ({ item }: { item: DetailViewCellItem }) => <DetailViewCell item={item} />,
  args: {
    item: {
      type: UlmDataItemType.PCT_CHANGE_RECORD,
      value: 0.012226712257797043,
      chg: 4.71999999999997,
      baseDate: '2023-11-17',
      formattingMeta: {
        currency: 'GBP',
        cellFormat: LdeCellType.VALUE_CHG_PCT_CELL,
        formatValue: ValueFormatTemplates.percentage2D,
        category: Category.ETF,
      },
      column: CommonDataKey.TODAY_CHANGE_PCT,
      tickerId: 'et-gpvivq',
      groupId: 'unclassified',
    },
  },
  argTypes: { item: OBJECT },
});
