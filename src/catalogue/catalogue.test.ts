import '../core/texts';
import { Radius } from '../design/tokens/tokens';
import { findStory, listedStories } from './registry';
import { BOOLEAN, defineStory, enumArgType, ICON, NUMBER, SIZE } from './stories';
import { getStartingArgs } from './storyArgs';

it('offers texts by their value, numbers by their name, and what is empty first', () => {
  const sizes = { None: 0, Full: 9999 };
  expect(enumArgType(sizes)).toMatchObject({ options: ['None', 'Full'], mapping: sizes });
  expect(enumArgType({ Tag: 'tag', Off: undefined }).options).toEqual(['Off', 'tag']);
  expect(ICON.options[0]).toBe('- NONE -');
});

it('takes starting values from the address where the argument can have them', () => {
  const args = { size: 'M', radius: 4, count: 3, isOn: false, icon: 'faSolidBars' as unknown };
  const argTypes = {
    size: SIZE,
    radius: enumArgType(Radius),
    count: NUMBER,
    isOn: BOOLEAN,
    icon: ICON,
  };
  const story = defineStory({ title: 'T', name: 'N', component: () => null, args, argTypes });
  const given = { size: 'XL', radius: 'Full', count: '7', isOn: 'true', icon: '- NONE -' };
  expect(getStartingArgs(story, given)).toEqual({
    size: 'XL',
    radius: 9999,
    count: 7,
    isOn: true,
    icon: undefined,
  });
  const wrong = { size: 'enormous', radius: '4', count: 'many', isOn: 'yes', other: '1' };
  expect(getStartingArgs(story, wrong)).toEqual(args);
});

it('finds each story by its id, also both of one name', () => {
  expect(listedStories.filter(story => findStory(story.id) !== story)).toEqual([]);
  expect(findStory('theme-colors')?.name).toBe('Colors');
  expect(findStory('base-text-label')).not.toBe(findStory('base-text-label-2'));
  expect(findStory('base-text-label-2')?.name).toBe('Text Label');
  expect(findStory('unknown')).toBeUndefined();
});
