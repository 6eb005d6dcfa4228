/*
 * Makes the tab lists of the security pages from the route enums, looking each title up once, when
 * the module loads.
 */
import {
  DefaultTabRoute,
  EquityTabRoute,
  ETFTabRoute,
  MFTabRoute,
} from '../../core/model/category';
import i18n from '../../core/texts';

/**
 * The tabs stand in the order in which the enum declares its members. The values serve as keys and
 * as the last part of the text key, so each new route needs a text under `securityAnalysis:tabs`.
 */
const toTabs = (routes: Record<string, EquityTabRoute>) =>
  Object.values(routes).map(key => ({ key, title: i18n.t(`securityAnalysis:tabs.${key}`) }));

export const EQUITY_TABS = toTabs(EquityTabRoute);
export const ETF_TABS = toTabs(ETFTabRoute);
export const MUTUAL_TABS = toTabs(MFTabRoute);
export const DEFAULT_TABS = toTabs(DefaultTabRoute);
