import { NewsType } from '../../core/model/appTypes';
import { MtnTopicsCode } from '../../core/model/news/codes';
import { NewsGroup, NewsSubGroup } from '../../core/model/news/newsGroups';
import type { ValueOf } from '../../core/model/types';
import type { ActiveItem } from '../../core/store/appSlice';
import i18n from '../../core/texts';
import type { NewsSource } from './NewsSource';

/* The sizes of a page. */
export const NEWS_LIMIT = 40;
export const TRENDING_NEWS_LIMIT = 10;
export const NEWSLETTERS_LIMIT = 25;

export const getItemsPerPage = (subGroup: string) => {
  if (subGroup === NewsSubGroup.TRENDING_NEWS) return TRENDING_NEWS_LIMIT;
  return subGroup === NewsSubGroup.NEWSLETTERS ? NEWSLETTERS_LIMIT : NEWS_LIMIT;
};

type Topic = ValueOf<typeof MtnTopicsCode>;

export const buildSourceForMtnTopics = (codes: Topic | Topic[]): NewsSource => ({
  type: NewsType.news,
  params: { mtnTopics: { included: [codes].flat() } },
});

/** The feeds of the news tab, in the order of the picker and of each group's tabs. */
export const NEWS_GROUPS: Readonly<Record<NewsGroup, Partial<Record<NewsSubGroup, NewsSource>>>> = {
  [NewsGroup.TOP_NEWS]: {
    [NewsSubGroup.TRENDING_NEWS]: {
      type: NewsType.trendingNews,
      params: { hoursRange: 8, sort: ['-engagementRate'] },
    },
    [NewsSubGroup.LATEST_TOP_NEWS]: buildSourceForMtnTopics([
      MtnTopicsCode.MSETF_SETF,
      MtnTopicsCode.MSEQUITIES_EQUI,
      MtnTopicsCode.MSASIANADRSUMMARY_ADRA,
      MtnTopicsCode.MSBROADADRSUMMARY_ADRB,
      MtnTopicsCode.MSCANADA_GMCA,
      MtnTopicsCode.MSCLOSINGDETAILED_AHMS,
      MtnTopicsCode.MSCLOSINGMINI_ITML,
      MtnTopicsCode.MSEQUITIES_EQUI,
      MtnTopicsCode.MSEUROPE_GMEU,
      MtnTopicsCode.MSEUROPEANADRSUMMARY_ADRE,
      MtnTopicsCode.MSMIDDAYDETAILED_TCHBO,
      MtnTopicsCode.MSMIDDAYMINI_ITMS,
      MtnTopicsCode.MSMIDDLEEAST_GMME,
      MtnTopicsCode.MSPREMARKETDETAILED_PMMS,
      MtnTopicsCode.MSPREMARKETMINI_BTBR,
      MtnTopicsCode.MSUSA_GMUS,
      MtnTopicsCode.TOPNEWS_TOPN,
    ]),
  },
  [NewsGroup.GLOBAL_NEWS]: {
    [NewsSubGroup.US_MARKETS]: buildSourceForMtnTopics(MtnTopicsCode.MSUSA_GMUS),
    [NewsSubGroup.EUROPEAN_MARKETS]: buildSourceForMtnTopics(MtnTopicsCode.MSEUROPE_GMEU),
    [NewsSubGroup.ASIA_PACIFIC_MARKETS]: buildSourceForMtnTopics(MtnTopicsCode.MSASIA_GMAS),
  },
  [NewsGroup.CORPORATE_INDUSTRIES]: {
    [NewsSubGroup.IPO]: buildSourceForMtnTopics(MtnTopicsCode.IPONEWS_IPON),
    [NewsSubGroup.MRG]: buildSourceForMtnTopics(MtnTopicsCode.MERGERS_ACQUISITIONS_MERGA),
    // The newswire has no topic for spin-offs.
    [NewsSubGroup.SPIN]: buildSourceForMtnTopics(MtnTopicsCode.DIVIDENDS_DVDS),
    [NewsSubGroup.BUYBACK]: buildSourceForMtnTopics(MtnTopicsCode.STOCKBUYBACKS_SBUY),
  },
  [NewsGroup.INDUSTRIES]: {
    [NewsSubGroup.CONSUMERGOODS_CNGD]: buildSourceForMtnTopics(MtnTopicsCode.CONSUMERGOODS_CNGD),
    [NewsSubGroup.CONSUMERSERVICES_CNSR]: buildSourceForMtnTopics(
      MtnTopicsCode.CONSUMERSERVICES_CNSR,
    ),
    [NewsSubGroup.FINANCIALS_FINL]: buildSourceForMtnTopics(MtnTopicsCode.FINANCIALS_FINL),
    [NewsSubGroup.OILANDGAS_OILG]: buildSourceForMtnTopics(MtnTopicsCode.OILANDGAS_OILG),
    [NewsSubGroup.TECHNOLOGY_TNGY]: buildSourceForMtnTopics(MtnTopicsCode.TECHNOLOGY_TNGY),
  },
  [NewsGroup.MACRO]: {
    [NewsSubGroup.DEBT_MKT]: buildSourceForMtnTopics([
      MtnTopicsCode.CREDITRATINGS_CDRT,
      MtnTopicsCode.BANKRUPTCYORLIQUIDATION_BKLQ,
      MtnTopicsCode.BONDS_BOND,
    ]),
    [NewsSubGroup.COMMODITIES]: buildSourceForMtnTopics(MtnTopicsCode.COMMODITIES_COMM),
    [NewsSubGroup.FX]: buildSourceForMtnTopics(MtnTopicsCode.FOREX_FORE),
    [NewsSubGroup.CRYPTO]: buildSourceForMtnTopics(MtnTopicsCode.CRYPTOCURRENCY_BLCH),
  },
  [NewsGroup.WORLD_ECONOMY]: {
    [NewsSubGroup.UNITEDSTATES_USUS]: buildSourceForMtnTopics(MtnTopicsCode.UNITEDSTATES_USUS),
    [NewsSubGroup.UNITEDKINGDOM_GRBR]: buildSourceForMtnTopics(MtnTopicsCode.UNITEDKINGDOM_GRBR),
    [NewsSubGroup.JAPAN_TOKY]: buildSourceForMtnTopics(MtnTopicsCode.JAPAN_TOKY),
    [NewsSubGroup.GERMANY_DEUT]: buildSourceForMtnTopics(MtnTopicsCode.GERMANY_DEUT),
    [NewsSubGroup.CHINA_CHNA]: buildSourceForMtnTopics(MtnTopicsCode.CHINA_CHNA),
    [NewsSubGroup.AUSTRALIA_SYDN]: buildSourceForMtnTopics(MtnTopicsCode.AUSTRALIA_SYDN),
  },
  [NewsGroup.NEWSLETTERS]: {
    [NewsSubGroup.NEWSLETTERS]: { type: NewsType.newsletters, params: { sort: ['-pubDate'] } },
  },
  [NewsGroup.ANALYST_CHANGES]: {
    [NewsSubGroup.AC_INITIATES]: buildSourceForMtnTopics(MtnTopicsCode.ANALYSTINITIATES_ANACI),
    [NewsSubGroup.AC_UPGRADES]: buildSourceForMtnTopics(MtnTopicsCode.ANALYSTUPGRADE_ANACU),
    [NewsSubGroup.AC_DOWNGRADES]: buildSourceForMtnTopics(MtnTopicsCode.ANALYSTDOWNGRADE_ANACD),
    [NewsSubGroup.AC_OTHER]: buildSourceForMtnTopics([
      MtnTopicsCode.ANALYSTREITERATED_ANARE,
      MtnTopicsCode.ANALYSTRATINGCHANGE_ANACT,
    ]),
  },
};

/** The groups as the picker offers them and the store keeps them. */
export const newsGroupItems: readonly ActiveItem[] = Object.keys(NEWS_GROUPS).map(id => ({
  id,
  label: i18n.t(`news:groups.${id as NewsGroup}`),
}));

export const [defaultNewsGroup] = newsGroupItems;
