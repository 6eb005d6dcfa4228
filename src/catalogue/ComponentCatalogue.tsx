import { useTranslation } from 'react-i18next';
import { useScreenHeader } from '../design/header/ScreenHeader';
import { BackgroundTheme } from '../design/tokens/tokens';
import { ComponentCatalogueUI } from './ComponentCatalogueUI';
import { StoryThemeContext } from './StoryThemeContext';
import { useStoryTheme } from './useStoryTheme';

/** Shows the app's controls with sample data, in either theme. */
export const ComponentCatalogue = () => {
  const { t } = useTranslation();
  const { value, flip } = useStoryTheme();
  useScreenHeader(
    {
      theme: BackgroundTheme.Secondary,
      title: t('menu:component_catalogue'),
      rightIcons: [{ iconName: 'faRegularPalette', onPress: flip }],
    },
    [value.theme.name],
  );
  return (
    <StoryThemeContext value={value}>
      <ComponentCatalogueUI />
    </StoryThemeContext>
  );
};
