import { about } from './about';
import { accessibility } from './accessibility';
import { actions } from './actions';
import { askUser } from './askUser';
import { changeTheme } from './changeTheme';
import { common } from './common';
import { deleteAccount } from './deleteAccount';
import { detailView } from './detailView';
import { editPassword } from './editPassword';
import { editProfile } from './editProfile';
import { editWatchlists } from './editWatchlists';
import { errors } from './errors';
import { estimatesTable } from './estimatesTable';
import { feedback } from './feedback';
import { graphs } from './graphs';
import { logInEmail } from './logInEmail';
import { logInPassword } from './logInPassword';
import { markets } from './markets';
import { menu } from './menu';
import { movers } from './movers';
import { news } from './news';
import { notifications } from './notifications';
import { onboarding } from './onboarding';
import { overviewPage } from './overviewPage';
import { resetPassword } from './resetPassword';
import { search } from './search';
import { securityAnalysis } from './securityAnalysis';
import { securityList } from './securityList';
import { settings } from './settings';
import { signUp } from './signUp';
import { start } from './start';
import { tabs } from './tabs';
import { tickerFilterList } from './tickerFilterList';
import { update } from './update';
import { watchlists } from './watchlists';
import { watchlistsStructure } from './watchlistsStructure';

export const DEFAULT_LANGUAGE = 'en';

export const translationNamespaces = {
  common,
  actions,
  errors,
  start,
  logInEmail,
  logInPassword,
  signUp,
  search,
  onboarding,
  feedback,
  changeTheme,
  editPassword,
  editProfile,
  deleteAccount,
  securityAnalysis,
  menu,
  news,
  movers,
  watchlists,
  tabs,
  markets,
  editWatchlists,
  tickerFilterList,
  watchlistsStructure,
  overviewPage,
  update,
  settings,
  about,
  securityList,
  resetPassword,
  estimatesTable,
  graphs,
  notifications,
  detailView,
  askUser,
  accessibility,
};

/** The texts by language. */
export const resources = { en: translationNamespaces };
