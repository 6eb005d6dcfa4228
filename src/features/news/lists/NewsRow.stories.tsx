import { action } from '../../../catalogue/actionLog';
import { DATE, defineStory, TEXT } from '../../../catalogue/stories';
import { formatNewsDate } from '../formatNewsDate';
import { NewsRow } from './NewsRow';

interface NewsRowArgs {
  source: string;
  title: string;
  date: Date;
}

export default defineStory({
  title: 'News',
  name: 'Row',
  component: ({ date, ...args }: NewsRowArgs) => (
    <NewsRow
      {...args}
      formattedDate={formatNewsDate(date.getTime())}
      onPress={action('Row pressed')}
    />
  ),
  args: {
    source: 'Publisher',
    title: 'Lorem Ipsum is simply dummy text of the printing and typesetting industry.',
    date: new Date(),
  },
  argTypes: { source: TEXT, title: TEXT, date: DATE },
});
