import { defineItemStory } from '../../catalogue/itemSample';
import { RadioItem } from './RadioItem';

export default defineItemStory('Radio', RadioItem);
