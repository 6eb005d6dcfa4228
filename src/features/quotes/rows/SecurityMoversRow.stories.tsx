/*
 * Shows a single movers row in the catalogue. The numbers are passed as plain strings, without the
 * formatting that the list applies, and the row strips the hyphen of the change and draws its
 * direction instead. A factor of 0 hides the volume column.
 */
import { action } from '../../../catalogue/actionLog';
import { defineStory, NUMBER, TEXT } from '../../../catalogue/stories';
import { getChangeDirection } from '../../../design/tokens/derive';
import { SecurityMoversRow } from './SecurityMoversRow';

interface SecurityMoversRowArgs {
  ticker: string;
  name: string;
  value: number;
  change: number;
  factor: number;
}

export default defineStory({
  title: 'Security',
  name: 'Row (Movers)',
  component: ({ ticker, name, value, change, factor }: SecurityMoversRowArgs) => (
    <SecurityMoversRow
      change={String(change)}
      changeDirection={getChangeDirection(change)}
      factor={String(factor)}
      name={name}
      onPress={action('Row pressed')}
      ticker={ticker}
      value={String(value)}
      withVolume={factor !== 0}
    />
  ),
  args: { ticker: 'AAPL', name: 'Apple Inc.', value: 123.45, change: -123.45, factor: 5.2 },
  argTypes: { ticker: TEXT, name: TEXT, value: NUMBER, change: NUMBER, factor: NUMBER },
});
