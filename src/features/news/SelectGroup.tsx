/*
 * Lets the user choose which news group the news screen shows. The current group comes out of the
 * store through `getViewModel` and marks one row of a radio group. A press sends the chosen item
 * to the store and then returns to the news route, so the choice travels through the store and not
 * through route params.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { navigate } from '../../core/navigation/navigator';
import { NewsStackRoutes } from '../../core/navigation/routes';
import { type ActiveItem, appActionCreators } from '../../core/store/appSlice';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { SelectorRow } from '../../design/selectors/SelectorRow';
import type { ThemeColors } from '../../design/theme/colors';
import { newsGroupItems } from './newsCatalogue';
import { getViewModel, type NewsViewModel } from './newsViewModel';

interface SelectGroupProps extends NewsViewModel {
  setActiveItem: (item: ActiveItem) => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

const rows: ViewStyle = { gap: 8, paddingTop: 16, paddingBottom: 24 };

/**
 * The active row is found by comparing ids, so an item that is equal but not the same object as
 * the catalogue's still marks its row.
 */
export const SelectGroupComponent = ({ activeItem, setActiveItem }: SelectGroupProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  useScreenHeader({ theme: 'Primary', title: t('news:header_title') });

  // The action is dispatched before the navigation, so the store has already received the new
  // group when the news route comes up.
  const choose = (item: ActiveItem) => {
    setActiveItem(item);
    // The stack's own `navigate` would put a second news screen on top.
    navigate(NewsStackRoutes.News);
  };
  return (
    <ScrollView
      aria-label={t('news:header_title')}
      contentContainerStyle={rows}
      role="radiogroup"
      style={styles.screen}
    >
      {newsGroupItems.map(item => (
        <SelectorRow
          key={item.id}
          active={item.id === activeItem.id}
          label={item.label}
          onPress={() => choose(item)}
          padding={[0, 16]}
        />
      ))}
    </ScrollView>
  );
};

/**
 * `connect` binds the action creator, so calling `setActiveItem` dispatches it.
 */
export const SelectGroup = connect(getViewModel, {
  setActiveItem: appActionCreators.setNewsActiveItem,
})(SelectGroupComponent);
