import { useState } from 'react';
import { action, logAction } from '../../catalogue/actionLog';
import { BOOLEAN, defineStory, enumArgType, ICON, TEXT } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { BackgroundTheme } from '../tokens/tokens';
import { TopNavigation, type TopNavigationIcon } from './TopNavigation';

interface TopNavigationArgs {
  backgroundTheme: BackgroundTheme;
  title: string;
  subtitle: string;
  showBack: boolean;
  firstIcon?: FontAwesomeIcons;
  secondIcon?: FontAwesomeIcons;
  isSearch: boolean;
}

const toIcons = (iconName: FontAwesomeIcons | undefined, actionName: string) =>
  iconName ? [{ iconName, onPress: action(actionName) } satisfies TopNavigationIcon] : [];

const TopNavigationStory = ({
  backgroundTheme,
  title,
  subtitle,
  showBack,
  firstIcon,
  secondIcon,
  isSearch,
}: TopNavigationArgs) => {
  const [text, setText] = useState('');
  const search = {
    value: text,
    onChangeText: (newText: string) => {
      setText(newText);
      logAction('Search text changed', newText);
    },
    onCancelPress: action('Filter pressed'),
  };
  return (
    <Flex alignItems="stretch" width="Fill">
      <TopNavigation
        {...(isSearch && search)}
        onBackPress={showBack ? action('Go Back pressed') : undefined}
        rightIcons={[
          ...toIcons(firstIcon, 'First icon pressed'),
          ...toIcons(secondIcon, 'Second icon pressed'),
        ]}
        subtitle={subtitle}
        theme={backgroundTheme}
        title={title}
      />
    </Flex>
  );
};

export default defineStory({
  title: 'Navigation',
  name: 'Top Navigation',
  component: TopNavigationStory,
  args: {
    backgroundTheme: BackgroundTheme.Primary,
    title: 'Lorem ipsum',
    subtitle: 'Lorem ipsum dolor sit amet',
    showBack: true,
    firstIcon: 'faSolidBars',
    secondIcon: 'faSolidBars',
    isSearch: false,
  },
  argTypes: {
    backgroundTheme: enumArgType(BackgroundTheme),
    title: TEXT,
    subtitle: TEXT,
    showBack: BOOLEAN,
    firstIcon: ICON,
    secondIcon: ICON,
    isSearch: BOOLEAN,
  },
});
