import { action } from '../../catalogue/actionLog';
import { defineStory, NUMBER, toCount } from '../../catalogue/stories';
import { IconSettingsRow } from './IconSettingsRow';
import { SettingsSection } from './SettingsSection';

const numbersTo = (count: number) =>
  Array.from({ length: toCount(count) }, (_, index) => index + 1);

export default defineStory({
  title: 'Settings',
  name: 'Section',
  component: ({ count, rowCount }: { count: number; rowCount: number }) =>
    numbersTo(count).map(section => (
      <SettingsSection key={section}>
        {numbersTo(rowCount).map(row => {
          const label = `Section ${section} - Row ${row}`;
          return (
            <IconSettingsRow
              key={label}
              label={label}
              onPress={action(`${label} pressed`)}
              rightIcon="faSolidChevronRight"
            />
          );
        })}
      </SettingsSection>
    )),
  args: { count: 2, rowCount: 3 },
  argTypes: { count: NUMBER, rowCount: NUMBER },
});
