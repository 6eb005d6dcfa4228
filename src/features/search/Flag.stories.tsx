import * as countryFlags from 'country-flag-icons/string/3x2';
import { defineStory, selectOf } from '../../catalogue/stories';
import { Flag } from './Flag';

const countries = Object.keys(countryFlags)
  .filter(name => /^[A-Z]{2}$/.test(name))
  .map(name => name.toLowerCase());

export default defineStory({
  title: 'Flag',
  name: 'Flag',
  component: ({ country }: { country: string }) => (
    <Flag country={country} height={150} width={200} />
  ),
  args: { country: 'us' },
  argTypes: { country: selectOf(countries) },
});
