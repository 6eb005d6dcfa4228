import { useDispatch } from 'react-redux';
import { animateLayout } from '../../../core/platform/animateLayout';
import { SecurityGroupHeader } from '../../quotes/rows/SecurityGroupHeader';
import type { SecurityListSection } from '../watchlistSections';
import { watchlistsActionCreators } from '../watchlistsSlice';

interface SectionHeaderProps {
  section: SecurityListSection;
  hide: boolean;
}

/** A tap collapses the section, or opens it again. */
export const SectionHeader = ({ section: { id, title, collapsed }, hide }: SectionHeaderProps) => {
  const dispatch = useDispatch();
  if (hide) return null;
  const toggle = () => {
    animateLayout();
    dispatch(
      watchlistsActionCreators.getCollapsedWatchlistGroupRequest({
        groupId: id,
        collapsed: !collapsed,
      }),
    );
  };
  return <SecurityGroupHeader isCollapsed={collapsed} onPress={toggle} title={title} />;
};
