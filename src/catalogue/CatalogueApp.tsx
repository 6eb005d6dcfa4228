import {
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { setRootNavigator } from '../core/navigation/navigator';
import { useTheme } from '../design/hooks/useTheme';
import { syncPageTheme } from '../design/theme/syncPageTheme';
import { ThemeContext } from '../design/theme/ThemeContext';
import { getTheme } from '../design/theme/themes';
import { readCatalogueAddress } from './catalogueAddress';
import { ComponentCatalogue } from './ComponentCatalogue';
import { IconSheet } from './IconSheet';
import { findStory } from './registry';
import { StoryArea } from './StoryArea';
import { getStartingArgs } from './storyArgs';
import { StoryThemeContext } from './StoryThemeContext';
import { useStoryTheme } from './useStoryTheme';

const Stack = createStackNavigator();
const fill = { flex: 1 };
const documentTitle = { formatter: () => 'Ulmara' };

const address = readCatalogueAddress();
const lonelyStory = address?.view === 'story' ? findStory(address.storyId) : undefined;

/** The story that the address names, filling the window. */
const LonelyStory = () => {
  const { value } = useStoryTheme();
  const args = useMemo(() => lonelyStory && getStartingArgs(lonelyStory, address?.args), []);
  return (
    <StoryThemeContext value={value}>
      <View style={fill}>
        {lonelyStory && args && <StoryArea args={args} story={lonelyStory} />}
      </View>
    </StoryThemeContext>
  );
};

const getScreen = () => {
  if (address?.view === 'icons') return IconSheet;
  return lonelyStory ? LonelyStory : ComponentCatalogue;
};

/** Top bar and sheets lean on a navigator. */
const CatalogueNavigation = () => {
  const container = useNavigationContainerRef<ParamListBase>();
  setRootNavigator(container);
  const { colors } = useTheme().theme;
  const navigationTheme = useMemo(
    () => ({
      ...DefaultTheme,
      colors: { ...DefaultTheme.colors, background: colors['primary-background'] },
    }),
    [colors],
  );
  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={fill}>
        <NavigationContainer ref={container} documentTitle={documentTitle} theme={navigationTheme}>
          <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: fill }}>
            <Stack.Screen component={getScreen()} name="COMPONENT_CATALOGUE" />
          </Stack.Navigator>
        </NavigationContainer>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
};

const addressTheme = address?.theme && getTheme(address.theme);

/** The catalogue in place of the app, in the theme that the address names or else the app's. */
export const CatalogueApp = () => {
  const { theme: appTheme } = useTheme();
  const context = useMemo(
    () => ({ theme: addressTheme ?? appTheme, setTheme: () => {} }),
    [appTheme],
  );
  useEffect(() => syncPageTheme(context.theme), [context]);
  return (
    <ThemeContext value={context}>
      <CatalogueNavigation />
    </ThemeContext>
  );
};
