/*
 * Supplies the words and topics with which companies of an industry are written about. `tradeOf`
 * joins an industry's own entry with the costs and risk of its sector, and `topicsOf` picks the
 * topic codes for a company. Both look things up by the exact names that industries and sectors
 * carry in the market data, so a renamed or added industry needs its entry here too. The first two
 * tables must cover what they are asked for, or the look-up throws; the last two may have gaps,
 * and their types say so with undefined.
 */
import { MtnTopicsCode as T } from '../../src/core/model/news/codes';
import type { Industry } from '../market/industries';
import type { Equity } from '../market/instruments';
import type { Topic } from './publication';

/** By industry: its main business, its customers and two things that it might launch. */
const table: Record<string, string> = {
  Semiconductors:
    'data center chips|device makers|a low-power processor family|a chip for data center networks',
  'Application Software':
    'cloud subscriptions|large enterprises|a planning tool for finance teams|an assistant for customer service desks',
  'Systems Software':
    'security software|IT departments|a platform for managing cloud workloads|a backup service for large databases',
  'IT Consulting & Services':
    'cloud migration work|corporate clients|a managed security service|a toolkit for renewing legacy systems',
  'Communications Equipment':
    'optical networking|network operators|a router for regional carriers|a radio unit for private mobile networks',
  'Electronic Components':
    'industrial sensors|equipment makers|a sensor range for factory robots|a power module for electric vehicles',
  'Technology Hardware':
    'storage systems|business customers|a line of compact servers|a flash storage array',
  Biotechnology:
    'rare-disease therapies|treatment centers|a research platform for gene therapies|a patient support program',
  Pharmaceuticals:
    'specialty medicines|hospitals and pharmacies|a once-weekly form of its leading drug|a range of generic injectables',
  'Health Care Equipment':
    'surgical devices|hospitals|a portable ultrasound scanner|a wearable heart monitor',
  'Health Care Services':
    'outpatient care|patients|a home care service|a network of walk-in clinics',
  'Managed Health Care':
    'employer health plans|employers|a health plan for small firms|a remote consultation service',
  'Life Sciences Tools':
    'laboratory instruments|research laboratories|a benchtop gene sequencer|an automated sample handler',
  'Regional Banks':
    'commercial lending|local businesses|a checking account for small firms|a mobile banking app',
  'Diversified Banks':
    'corporate banking|corporate clients|an instant payments service|a digital savings account',
  'Asset Management':
    'index funds|pension funds|a range of bond funds|a retirement planning service',
  'Property & Casualty Insurance':
    'commercial insurance|brokers and agents|a cyber policy for small firms|a pay-per-mile car policy',
  'Life & Health Insurance': 'annuities|savers|a flexible annuity|a term life policy sold online',
  'Financial Exchanges & Data':
    'market data|trading firms|a family of bond indices|a clearing service for swaps',
  'Consumer Finance':
    'card lending|borrowers|a cash-back credit card|an installment plan for online shops',
  Restaurants: 'delivery orders|diners|a loyalty program|a drive-through format',
  'Apparel Retail': 'online sales|shoppers|an activewear label|a resale service for used clothing',
  Homebuilding:
    'entry-level homes|first-time buyers|a range of starter homes|a low-energy townhouse design',
  'Hotels & Resorts':
    'leisure travel|travelers|a brand of extended-stay hotels|a rewards program for frequent guests',
  'Auto Parts & Equipment':
    'electric drivetrains|carmakers|a battery cooling system|a driver assistance camera',
  'Internet Retail':
    'marketplace services|online shoppers|a same-day delivery service|a storefront tool for small sellers',
  'Aerospace & Defense':
    'aircraft systems|aircraft makers|a cockpit display system|a small observation satellite',
  'Industrial Machinery':
    'factory automation|manufacturers|a robot arm for small workshops|a remote maintenance service',
  'Building Products':
    'renovation products|builders|a triple-glazed window range|a fire-resistant wall panel',
  Trucking: 'contract freight|shippers|an overnight freight service|a cargo tracking platform',
  Airlines: 'long-haul flying|travelers|a premium economy cabin|a subscription for frequent flyers',
  'Environmental Services':
    'recycling|municipalities|a battery recycling service|an automated sorting system',
  'Electrical Equipment':
    'grid equipment|utilities|a compact transformer range|a fast charger for truck depots',
  Railroads: 'container traffic|shippers|an express container service|a freight booking platform',
  'Interactive Media':
    'video advertising|advertisers|a short-video app|an advertising tool for small firms',
  Telecommunications: 'fiber broadband|households|a home broadband plan|a mobile plan for families',
  Broadcasting: 'streaming|viewers|a sports streaming service|a free channel funded by advertising',
  Publishing: 'digital subscriptions|readers|an audiobook subscription|an online learning library',
  'Packaged Foods': 'snacks|grocers|a line of high-protein snacks|a range of frozen meals',
  Beverages: 'low-sugar drinks|retailers|a sparkling tea|a line of alcohol-free drinks',
  'Household Products':
    'laundry care|retailers|a concentrated detergent|a range of refillable cleaners',
  'Food Retail': 'own-label groceries|shoppers|a budget grocery label|a curbside pickup service',
  'Agricultural Products':
    'grain handling|food producers|a drought-tolerant seed range|a crop marketing service',
  'Oil & Gas Exploration & Production':
    'shale production|refiners|a drilling program in its core basin|a methane monitoring system',
  'Oil & Gas Equipment & Services':
    'offshore services|oil producers|an automated drilling system|an electric pump fleet',
  'Oil & Gas Storage & Transportation':
    'gas pipelines|gas producers|a gas storage service|a pipeline link to the coast',
  'Oil & Gas Refining':
    'diesel and jet fuel|fuel distributors|a renewable diesel blend|a low-sulfur marine fuel',
  'Specialty Chemicals':
    'industrial coatings|manufacturers|a water-based coating|a recyclable polymer',
  Steel:
    'flat steel|carmakers and builders|a low-carbon steel grade|a high-strength sheet for cars',
  Gold: 'underground mining|refiners|an exploration program near its main mine|a line of traceable gold bars',
  'Paper & Packaging':
    'corrugated packaging|consumer brands|a plastic-free food tray|a lightweight shipping box',
  'Construction Materials':
    'infrastructure supply|contractors|a low-carbon cement|a fast-setting concrete',
  'Electric Utilities':
    'grid services|households and businesses|a time-of-use tariff|a home battery program',
  'Water Utilities':
    'regulated water supply|municipalities|a smart meter program|a leak detection service',
  'Renewable Electricity':
    'wind and solar power|corporate power buyers|a battery storage project|a community solar program',
  'Gas Utilities':
    'gas distribution|households and businesses|a renewable gas tariff|a pipe renewal program',
  'Office REITs':
    'prime offices|tenants|a flexible workspace brand|a refurbishment program for older towers',
  'Residential REITs':
    'suburban apartments|renters|a brand of furnished apartments|an online leasing service',
  'Industrial REITs':
    'logistics parks|logistics tenants|a rooftop solar program|a format of small urban warehouses',
  'Retail REITs':
    'open-air centers|retail tenants|a short-lease format for new brands|a food hall concept',
};

/** By sector: its topic, its largest cost and what could go wrong. */
const sectors: Record<string, readonly [Topic, costs: string, risk: string]> = {
  'Information Technology': [T.TECHNOLOGY_TNGY, 'engineering costs', 'tighter technology budgets'],
  'Health Care': [T.HEALTHCARE_HECR, 'clinical staff costs', 'changes in reimbursement'],
  Financials: [T.FINANCIALS_FINL, 'funding costs', 'a turn in the credit cycle'],
  'Consumer Discretionary': [T.CONSUMERSERVICES_CNSR, 'wage costs', 'weaker consumer spending'],
  Industrials: [T.INDUSTRIAL_INDU, 'labor and fuel costs', 'a slowdown in orders'],
  'Communication Services': [T.CONSUMERSERVICES_CNSR, 'marketing costs', 'price competition'],
  'Consumer Staples': [T.CONSUMERGOODS_CNGD, 'raw material costs', 'a shift to cheaper brands'],
  Energy: [T.OILANDGAS_OILG, 'maintenance costs', 'swings in energy prices'],
  Materials: [T.BASICMATERIAL_BASI, 'energy costs', 'new capacity at rivals'],
  Utilities: [T.UTILITIES_UTIL, 'financing costs', 'stricter rate decisions'],
  'Real Estate': [T.REALESTATE_RLES, 'financing costs', 'rising vacancies'],
};

/** Industries with another topic than their sector's. */
const ownTopics: Record<string, Topic | undefined> = {
  'Aerospace & Defense': T.AEROSPACE_ARSP,
  Airlines: T.TRANSPORTATION_TRAN,
  'Auto Parts & Equipment': T.CONSUMERGOODS_CNGD,
  Gold: T.MINING_EXPLORATION_MNEX,
  Homebuilding: T.CONSUMERGOODS_CNGD,
  Railroads: T.TRANSPORTATION_TRAN,
  Telecommunications: T.TELECOMMUNICATIONS_TELE,
  Trucking: T.TRANSPORTATION_TRAN,
};

/**
 * Keyed by the two-letter code that an equity has as its country. Gaps are allowed: there is no
 * entry for BR, so a company with that code is filed under its industry's topic alone. The
 * undefined in the type makes the compiler ask for a check, which a plain Record of topics would
 * not. Adding a country takes one line here and no change below.
 */
const countryTopics: Record<string, Topic | undefined> = {
  AU: T.AUSTRALIA_SYDN,
  CA: T.CANADA_CANA,
  CH: T.SWITZERLAND_SWIT,
  DE: T.GERMANY_DEUT,
  DK: T.DENMARK_RDNK,
  ES: T.SPAIN_ESPA,
  FR: T.FRANCE_FRAN,
  GB: T.UNITEDKINGDOM_GRBR,
  HK: T.HONGKONG_HKHS,
  IN: T.INDIA_INDI,
  IT: T.ITALY_ITAL,
  JP: T.JAPAN_TOKY,
  KR: T.SOUTHKOREA_SKBN,
  NL: T.NETHERLANDS_RNLD,
  NO: T.NORWAY_RNOR,
  SE: T.SWEDEN_SWED,
  US: T.UNITEDSTATES_USUS,
};

/** The words in which an industry is written about. */
export const tradeOf = ({ name, sector }: Industry) => {
  // The parts are told apart by position alone. Steel gives "flat steel" as the business,
  // "carmakers and builders" as the customers, and the low-carbon grade and the high-strength
  // sheet as products. A part left out would shift the others without an error, whereas an
  // industry with no entry throws here. Products carry their own article and the first two parts
  // have none, so a new entry should keep that form to fit the same sentences.
  const [business, customers, ...products] = table[name].split('|');
  // The empty place skips the sector's topic, which `topicsOf` reads instead. For Energy this
  // leaves "maintenance costs" and "swings in energy prices". Industries of one sector therefore
  // share their costs and risk and differ in business, customers and products. A sector missing
  // from the table throws here, since undefined cannot be taken apart.
  const [, costs, risk] = sectors[sector];
  // The products come as a fresh array at each call, so a caller that reorders or shortens it does
  // not touch the table. Their type is a plain string array: that there are two follows from the
  // entries above and is not checked by the compiler, so a caller that picks the second depends on
  // the table's form.
  return { business, customers, products, costs, risk };
};

/** Its industry's and, where there is one, its country's. */
export const topicsOf = ({ industry, country = '' }: Equity): Topic[] => {
  // An industry's own topic replaces the sector's and is not added to it: Gold is filed under
  // MINING_EXPLORATION_MNEX whatever its sector says. Restaurants has no entry of its own and
  // takes the first element of its sector's row. The sector is read only in that second case, so a
  // sector without a row throws only for industries that have no topic of their own.
  const own = ownTopics[industry.name] ?? sectors[industry.sector][0];
  // An equity without a country and one whose country has no entry both end up with undefined
  // here, and the next line treats them alike. The default is needed because the country is
  // optional and the table takes a string as its key.
  const home = countryTopics[country];
  // The result has one or two topics and is never empty, with the industry's first, so a caller
  // may take the first element as the main one. A homebuilder in the US gets CONSUMERGOODS_CNGD
  // and then UNITEDSTATES_USUS. The check on home keeps undefined out of the list, where it would
  // pass for a topic.
  return home ? [own, home] : [own];
};
