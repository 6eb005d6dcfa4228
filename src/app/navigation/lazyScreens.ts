/* Screens whose code is run when they are first opened, not while the app starts. */

export const loadSelectWatchlist = () =>
  (
    require('../../features/watchlists/picker/SelectWatchlist') as typeof import('../../features/watchlists/picker/SelectWatchlist')
  ).SelectWatchlist;

export const loadEditWatchlist = () =>
  (
    require('../../features/watchlists/editing/EditWatchlist') as typeof import('../../features/watchlists/editing/EditWatchlist')
  ).EditWatchlist;

export const loadDetailViewCurrentSelection = () =>
  (
    require('../../features/detail-view/columns/DetailViewCurrentSelection') as typeof import('../../features/detail-view/columns/DetailViewCurrentSelection')
  ).DetailViewCurrentSelection;

export const loadSecurityAnalysis = () =>
  (
    require('../../features/security/SecurityAnalysis') as typeof import('../../features/security/SecurityAnalysis')
  ).SecurityAnalysis;
