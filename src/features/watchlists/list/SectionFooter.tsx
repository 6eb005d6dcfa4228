import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import type { SecurityListSection } from '../watchlistSections';
import { SecurityGroupEmpty } from './SecurityGroupEmpty';

const gap: ViewStyle = { height: 12 };

export const SectionFooter = ({ section }: { section: SecurityListSection }) => {
  const { t } = useTranslation();
  return (
    <>
      {section.data.length === 0 && !section.collapsed && (
        <SecurityGroupEmpty message={t('watchlists:empty_group_title')} />
      )}
      <View style={gap} />
    </>
  );
};
