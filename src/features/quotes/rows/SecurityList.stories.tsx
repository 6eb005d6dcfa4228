/*
 * Fills the movers list with made-up securities for the catalogue. The items are drawn at random
 * while rendering, so a change of count or volume also brings new prices and categories. Presses
 * on a row go to the action log.
 */
import { View } from 'react-native';
import { logAction } from '../../../catalogue/actionLog';
import { BOOLEAN, defineStory, NUMBER, toCount } from '../../../catalogue/stories';
import { Category } from '../../../core/model/category';
import type { MoverItem } from '../../movers/moversData';
import { SecurityList } from './SecurityList';

interface SecurityListArgs {
  count: number;
  withVolume: boolean;
}

const area = { flex: 1, alignSelf: 'stretch' as const };

const categories = Object.values(Category);
/**
 * The lowest value can come up, the highest cannot.
 */
const between = (lowest: number, highest: number) => lowest + Math.random() * (highest - lowest);

/**
 * The index serves as ulx, which keeps the list's keys unique. Without volume the spread adds
 * nothing, so both volume fields are absent rather than undefined.
 */
const createItem = (index: number, withVolume: boolean): MoverItem => {
  const category = categories[Math.floor(Math.random() * categories.length)];
  return {
    ulx: String(index),
    ticker: `TICKER ${index + 1}`,
    name: `Company Name ${index + 1} (${category})`,
    category,
    value: between(0.01, 999.99),
    change1D: between(-99.99, 99.99),
    changePct: between(-0.99, 0.99),
    ...(withVolume && { volume: between(1, 99.99), relVolume: between(1, 99.99) }),
  };
};

export default defineStory({
  title: 'Security',
  name: 'List (Movers)',
  component: ({ count, withVolume }: SecurityListArgs) => (
    <View style={area}>
      <SecurityList
        onPress={({ ticker }) => logAction(`Ticker pressed: ${ticker}`)}
        tickers={Array.from({ length: toCount(count) }, (_, index) =>
          createItem(index, withVolume),
        )}
        withVolume={withVolume}
      />
    </View>
  ),
  args: { count: 5, withVolume: true },
  argTypes: { count: NUMBER, withVolume: BOOLEAN },
});
