/*
 * Shows the quote box in the component catalogue, with controls for its texts, numbers and
 * switches. The controls yield raw numbers and a Date, which the render function turns into the
 * written texts and the timestamp that the box expects. Presses on star and back are passed to the
 * catalogue's action log, so the star does not change by itself; the `isInWatchlist` control does
 * that.
 */
import { View } from 'react-native';
import { action } from '../../../catalogue/actionLog';
import { BOOLEAN, DATE, defineStory, enumArgType, NUMBER, TEXT } from '../../../catalogue/stories';
import { Category } from '../../../core/model/category';
import { formatChangeValue, formatValue } from '../../quotes/securityFormatters';
import { Quotebox } from './Quotebox';

interface QuoteboxArgs {
  ticker: string;
  companyName: string;
  category: Category;
  isInWatchlist: boolean;
  value: number;
  valueUnit: string;
  change: number;
  changeUnit: string;
  changePercent: number;
  date: Date;
  displayDateOnly: boolean;
}

export default defineStory({
  title: 'Security',
  name: 'Quotebox',
  // The four values taken out here need another form, and the rest goes through as it is. The
  // percentage stays without its sign because the box appends it: -10.23 appears as "-10.23%".
  component: ({ value, change, changePercent, date, ...args }: QuoteboxArgs) => (
    <View style={{ width: '100%' }}>
      <Quotebox
        {...args}
        change={formatChangeValue(value, change, null, args.category)}
        changePercent={String(changePercent)}
        date={date.getTime()}
        dateLabel="Last updated"
        onAddToWatchlist={action('On add to watchlist pressed')}
        onBackPress={action('On back pressed')}
        onRemoveFromWatchlist={action('On remove from watchlist pressed')}
        value={formatValue(value, null, args.category)}
      />
    </View>
  ),
  args: {
    ticker: 'AAPL',
    companyName: 'Apple Inc.',
    category: Category.EQUITY,
    isInWatchlist: false,
    value: 2456.78,
    valueUnit: 'USD',
    change: -234.56,
    changeUnit: 'USD',
    changePercent: -10.23,
    date: new Date(),
    displayDateOnly: false,
  },
  argTypes: {
    ticker: TEXT,
    companyName: TEXT,
    category: enumArgType(Category),
    isInWatchlist: BOOLEAN,
    value: NUMBER,
    valueUnit: TEXT,
    change: NUMBER,
    changeUnit: TEXT,
    changePercent: NUMBER,
    date: DATE,
    displayDateOnly: BOOLEAN,
  },
});
