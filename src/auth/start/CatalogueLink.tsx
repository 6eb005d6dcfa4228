import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { TextLink } from '../../design/text/TextLink';

/** Leads to the catalogue of controls. For developers: leave it out of production builds. */
export const CatalogueLink = () => {
  const { t } = useTranslation();
  const navigation = useNavigation<{ navigate: (route: string) => void }>();
  return (
    <TextLink onPress={() => navigation.navigate(HomeTabsStackRoutes.ComponentCatalogue)}>
      {t('menu:component_catalogue')}
    </TextLink>
  );
};
