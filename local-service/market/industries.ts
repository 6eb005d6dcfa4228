/** The sectors and industries of the equities, with the words that their companies' names take. */
const sectors: Record<string, Record<string, string>> = {
  'Information Technology': {
    Semiconductors: 'Semiconductor|Microdevices|Silicon',
    'Application Software': 'Software|Systems|Cloud',
    'Systems Software': 'Data|Platforms|Networks',
    'IT Consulting & Services': 'Digital|Consulting|Solutions',
    'Communications Equipment': 'Wireless|Optics|Signals',
    'Electronic Components': 'Electronics|Circuits|Sensors',
    'Technology Hardware': 'Devices|Storage|Computing',
  },
  'Health Care': {
    Biotechnology: 'Therapeutics|Biosciences|Genomics',
    Pharmaceuticals: 'Pharma|Pharmaceuticals|Medicines',
    'Health Care Equipment': 'Medical|Surgical|Diagnostics',
    'Health Care Services': 'Health|Care|Clinics',
    'Managed Health Care': 'Health Plans|Wellcare',
    'Life Sciences Tools': 'Laboratories|Analytics|Instruments',
  },
  Financials: {
    'Regional Banks': 'Bancorp|Bancshares|Community Bank',
    'Diversified Banks': 'Bank|Banking Group',
    'Asset Management': 'Capital|Asset Management|Partners',
    'Property & Casualty Insurance': 'Insurance|Casualty|Assurance',
    'Life & Health Insurance': 'Life|Annuity',
    'Financial Exchanges & Data': 'Markets|Indices',
    'Consumer Finance': 'Credit|Lending|Finance',
  },
  'Consumer Discretionary': {
    Restaurants: 'Restaurants|Kitchens|Coffee',
    'Apparel Retail': 'Apparel|Outfitters|Stores',
    Homebuilding: 'Homes|Communities',
    'Hotels & Resorts': 'Hotels|Resorts|Cruises',
    'Auto Parts & Equipment': 'Automotive|Motors|Mobility',
    'Internet Retail': 'Marketplace|Commerce',
  },
  Industrials: {
    'Aerospace & Defense': 'Aerospace|Defense|Avionics',
    'Industrial Machinery': 'Machinery|Tools|Robotics',
    'Building Products': 'Building Products|Windows|Fixtures',
    Trucking: 'Logistics|Freight|Transport',
    Airlines: 'Airlines|Airways',
    'Environmental Services': 'Environmental|Recycling',
    'Electrical Equipment': 'Electric|Controls|Power Systems',
    Railroads: 'Rail|Railway',
  },
  'Communication Services': {
    'Interactive Media': 'Media|Interactive|Social',
    Telecommunications: 'Telecom|Communications|Mobile',
    Broadcasting: 'Broadcasting|Studios|Entertainment',
    Publishing: 'Publishing|Press',
  },
  'Consumer Staples': {
    'Packaged Foods': 'Foods|Provisions|Bakeries',
    Beverages: 'Beverages|Brewing|Springs',
    'Household Products': 'Household|Home Care',
    'Food Retail': 'Grocers|Supermarkets',
    'Agricultural Products': 'Farms|Agriculture|Grains',
  },
  Energy: {
    'Oil & Gas Exploration & Production': 'Petroleum|Resources|Exploration',
    'Oil & Gas Equipment & Services': 'Drilling|Oilfield Services',
    'Oil & Gas Storage & Transportation': 'Midstream|Pipelines',
    'Oil & Gas Refining': 'Refining|Fuels',
  },
  Materials: {
    'Specialty Chemicals': 'Chemicals|Coatings|Polymers',
    Steel: 'Steel|Metals',
    Gold: 'Gold|Minerals',
    'Paper & Packaging': 'Packaging|Paper|Containers',
    'Construction Materials': 'Aggregates|Cement',
  },
  Utilities: {
    'Electric Utilities': 'Energy|Power & Light|Electric Utility',
    'Water Utilities': 'Water|Waterworks',
    'Renewable Electricity': 'Renewables|Wind|Solar Power',
    'Gas Utilities': 'Gas|Natural Gas',
  },
  'Real Estate': {
    'Office REITs': 'Office Trust|Properties',
    'Residential REITs': 'Residential|Apartments',
    'Industrial REITs': 'Warehouses|Industrial Trust',
    'Retail REITs': 'Retail Trust|Centers',
  },
};

/**
 * One entry of the flattened table. Equities drawn into the same industry hold the same object,
 * not a copy, so changing an entry at run time would change it for all of them.
 */
export interface Industry {
  /**
   * Compared by exact spelling: `instruments.ts` filters on 'Information Technology' for its first
   * twelve companies. Were that key renamed here alone, the filtered list would be empty, the
   * index modulo zero would give no industry, and reading its words would throw while the module
   * loads.
   */
  sector: string;
  name: string;
  /**
   * One of these, chosen by the hash of the ticker, stands between the root of a company's name
   * and its legal suffix. An entry may hold spaces, as 'Health Plans' does. The list must not be
   * empty, or the name would have nothing to take.
   */
  words: string[];
}

/**
 * Flattened in the order in which the table is written, which is part of the result: the first
 * twelve companies take the technology industries in turn, so with seven of them index 0 and index
 * 7 both get Semiconductors, whose text splits into 'Semiconductor', 'Microdevices' and 'Silicon'.
 * Moving, adding or removing an industry can therefore give existing companies another industry
 * and name, though their tickers stay. An empty text would still split into one empty word and
 * leave a double space in the name.
 */
export const industries: readonly Industry[] = Object.entries(sectors).flatMap(([sector, list]) =>
  Object.entries(list).map(([name, words]) => ({ sector, name, words: words.split('|') })),
);
