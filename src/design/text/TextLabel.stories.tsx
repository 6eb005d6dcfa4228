import { defineStory, enumArgType, SIZE, TEXT } from '../../catalogue/stories';
import { FontWeight, LineHeight, Padding, TextTheme } from '../tokens/tokens';
import { TextLabel, type TextLabelProps } from './TextLabel';

interface TextLabelArgs extends Pick<
  TextLabelProps,
  'size' | 'lineHeight' | 'textTheme' | 'padding' | 'fontWeight'
> {
  textValue: string;
}

export default defineStory({
  title: 'Base',
  name: 'Text Label',
  component: ({ textValue, ...props }: TextLabelArgs) => (
    <TextLabel {...props}>{textValue}</TextLabel>
  ),
  args: {
    size: 'M',
    lineHeight: 'Standard',
    textTheme: 'Primary',
    padding: 'Both',
    fontWeight: 'Regular',
    textValue: 'Lorem ipsum dolor sit amet',
  },
  argTypes: {
    size: SIZE,
    lineHeight: enumArgType(LineHeight),
    textTheme: enumArgType(TextTheme),
    padding: enumArgType(Padding),
    fontWeight: enumArgType(FontWeight),
    textValue: TEXT,
  },
});
