import { defineItemStory } from '../../catalogue/itemSample';
import { CheckmarkItem } from './CheckmarkItem';

export default defineItemStory('Checkmark', CheckmarkItem);
