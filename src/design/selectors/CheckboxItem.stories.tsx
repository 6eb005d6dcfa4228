import { defineItemStory } from '../../catalogue/itemSample';
import { CheckboxItem } from './CheckboxItem';

export default defineItemStory('Checkbox', CheckboxItem);
