import { ScrollView, View, type ViewStyle } from 'react-native';
import { action } from '../../catalogue/actionLog';
import { BOOLEAN, defineStory, ICON, TEXT } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { Button, type ButtonProps } from './Button';
import { ButtonSize, ButtonTheme } from './buttonStyles';

interface ButtonArgs extends Pick<
  ButtonProps,
  'disabled' | 'fullWidth' | 'leftIcon' | 'rightIcon'
> {
  label: string;
}

const sheet: ViewStyle = { alignSelf: 'stretch' };
const names: ViewStyle = { width: '40%' };
const buttons: ViewStyle = { width: '60%' };

export default defineStory({
  title: 'Controls',
  name: 'Buttons',
  component: ({ label, ...props }: ButtonArgs) => (
    <ScrollView style={sheet}>
      {Object.values(ButtonTheme).map(theme => (
        <Flex key={theme} horizontal padding={[8, 4]} width="Fill">
          <View style={names}>
            <TextLabel size="XL">{theme}</TextLabel>
          </View>
          <View style={buttons}>
            {Object.values(ButtonSize).map(size => (
              <Flex key={size} padding={[8, 16]} width="Fill">
                <Button {...props} onPress={action('Button pressed')} size={size} theme={theme}>
                  {label}
                </Button>
              </Flex>
            ))}
          </View>
        </Flex>
      ))}
    </ScrollView>
  ),
  args: {
    disabled: false,
    fullWidth: false,
    label: 'Lorem ipsum',
    leftIcon: 'faRegularChevronDown',
    rightIcon: 'faRegularChevronDown',
  },
  argTypes: {
    disabled: BOOLEAN,
    fullWidth: BOOLEAN,
    label: TEXT,
    leftIcon: ICON,
    rightIcon: ICON,
  },
});
