import { Category } from '../../../core/model/category';
import type { ULX } from '../../../core/model/types';
import { createStringItem } from '../dataItems';
import type { NamedInputs, UlmDataHandler } from '../types';

interface CustomSecurity {
  readonly tickerIdentifier: string;
  /** An empty text shows no unit. */
  readonly customUnit: string;
  readonly ulx: ULX;
}

/** Instruments whose unit the service does not report as it is to be shown. */
export const customSecurities: readonly CustomSecurity[] = [
  { tickerIdentifier: 'CL1:FUT', customUnit: '$/bbl.', ulx: 'ft-gt3aj0' },
  { tickerIdentifier: 'DL1:FUT', customUnit: '$/bbl.', ulx: 'ft-fxk7v1' },
  { tickerIdentifier: 'CO1:FUT', customUnit: '$/bbl.', ulx: 'ft-f60jpf' },
  { tickerIdentifier: 'CT1:FUT', customUnit: '¢/lb', ulx: 'ft-6uceno' },
  { tickerIdentifier: 'HO1:FUT', customUnit: '$/gal', ulx: 'ft-8kylqz' },
  { tickerIdentifier: 'NG1:FUT', customUnit: '$/MMBtu', ulx: 'ft-gg4jpq' },
  { tickerIdentifier: 'XB1:FUT', customUnit: '$/gal', ulx: 'ft-ry9jby' },
  { tickerIdentifier: 'XAGUSD:CUR', customUnit: '$/t.oz', ulx: 'fx-32ha89' },
  { tickerIdentifier: 'XAUUSD:CUR', customUnit: '$/t.oz', ulx: 'fx-faleqt' },
  { tickerIdentifier: 'HG1:FUT', customUnit: '$/lb', ulx: 'ft-ip3j5p' },
  { tickerIdentifier: 'JBP:FUT', customUnit: 'C¥/MT', ulx: 'ft-mqv9sk' },
  { tickerIdentifier: 'XAL1:FUT', customUnit: '$/MT', ulx: 'ft-j8vi0m' },
  { tickerIdentifier: 'LMAHDS03:FUT', customUnit: '$/lb', ulx: 'ft-j8xwst' },
  { tickerIdentifier: 'S1:FUT', customUnit: '$/bu.', ulx: 'ft-vowfz1' },
  { tickerIdentifier: 'W1:FUT', customUnit: '$/bu.', ulx: 'ft-ffjofs' },
  { tickerIdentifier: 'C1:FUT', customUnit: '$/bu.', ulx: 'ft-hb9644' },
  { tickerIdentifier: 'LC1:FUT', customUnit: '$/lb', ulx: 'ft-mvj0ud' },
  { tickerIdentifier: 'FC1:FUT', customUnit: '$/lb', ulx: 'ft-45s1c8' },
  { tickerIdentifier: 'SB1:FUT', customUnit: '$/lb', ulx: 'ft-o10vyz' },
  { tickerIdentifier: 'CT1:AU', customUnit: '$/lb', ulx: 'eq-m36fk8' },
  { tickerIdentifier: 'O1:FUT', customUnit: '$/bu.', ulx: 'ft-svke79' },
  { tickerIdentifier: 'LH1:FUT', customUnit: '$/lb', ulx: 'ft-aesuuo' },
  { tickerIdentifier: 'LCO1:FUT', customUnit: '', ulx: 'ft-s3ao6q' },
  { tickerIdentifier: 'LL1:FUT', customUnit: '', ulx: 'ft-z8jst5' },
  { tickerIdentifier: 'LMSNDS03:FUT', customUnit: '', ulx: 'ft-ih4nuo' },
  { tickerIdentifier: 'LMZSDS03:FUT', customUnit: '', ulx: 'ft-4sjozj' },
  { tickerIdentifier: 'SODASH:FUT', customUnit: '', ulx: 'ft-wilsq6' },
  { tickerIdentifier: 'MOLYBDEN:FUT', customUnit: '', ulx: 'ft-9yjg14' },
  { tickerIdentifier: 'SREMNDM:FUT', customUnit: '', ulx: 'ft-8retfy' },
  { tickerIdentifier: 'RSC1:FUT', customUnit: '', ulx: 'ft-hes4hn' },
  { tickerIdentifier: 'XPDUSD:FUT', customUnit: '$/t oz.', ulx: 'ft-4a850v' },
  { tickerIdentifier: 'XPTUSD:FUT', customUnit: '$/t oz.', ulx: 'ft-8mzjzb' },
  { tickerIdentifier: 'RS1:FUT', customUnit: 'C$/MT', ulx: 'ft-ixt5k6' },
  { tickerIdentifier: 'OL1:FUT', customUnit: '', ulx: 'ft-hb0wpq' },
  { tickerIdentifier: 'CC1:DE', customUnit: '$/lb', ulx: 'eq-bx760n' },
  { tickerIdentifier: 'JN1:FUT', customUnit: '¥/kg', ulx: 'ft-5rx9gw' },
  { tickerIdentifier: 'PLO:FUT', customUnit: '', ulx: 'ft-i6gt2x' },
  { tickerIdentifier: 'JO1:FUT', customUnit: '$/lb', ulx: 'ft-3s4k7u' },
  { tickerIdentifier: 'RR1:FUT', customUnit: '', ulx: 'ft-9s0yif' },
  { tickerIdentifier: 'LB1:FUT', customUnit: '$/ft', ulx: 'ft-7smc8t' },
  { tickerIdentifier: 'LME:AU', customUnit: '', ulx: 'eq-n1lk6o' },
  { tickerIdentifier: 'SPGSCITR:FUT', customUnit: '', ulx: 'ft-cot14s' },
  { tickerIdentifier: 'BDIY:FUT', customUnit: '', ulx: 'ft-t6pkf7' },
  { tickerIdentifier: 'CRYTR:FUT', customUnit: '', ulx: 'ft-lwt5bo' },
  { tickerIdentifier: 'PNL:NL', customUnit: '', ulx: 'eq-x55jm6' },
  { tickerIdentifier: 'UXA:FUT', customUnit: '', ulx: 'ft-dajv0g' },
  { tickerIdentifier: 'IMR:AU', customUnit: '', ulx: 'eq-5zcp1b' },
  { tickerIdentifier: 'XRH:FUT', customUnit: '', ulx: 'ft-zl1d6y' },
  { tickerIdentifier: 'TEA:FUT', customUnit: '', ulx: 'ft-31q8kk' },
  { tickerIdentifier: 'POUL:EG', customUnit: '', ulx: 'eq-us811z' },
  { tickerIdentifier: 'DA:FUT', customUnit: '', ulx: 'ft-2wzlwz' },
  { tickerIdentifier: 'MOB:SE', customUnit: '', ulx: 'eq-281fxa' },
  { tickerIdentifier: 'SCO:US', customUnit: '', ulx: 'et-62m0gu' },
  { tickerIdentifier: 'LIT:US', customUnit: '', ulx: 'et-4izjyg' },
  { tickerIdentifier: 'BIT:US', customUnit: '', ulx: 'cf-9jtmfq' },
  { tickerIdentifier: 'CHE:US', customUnit: '', ulx: 'eq-tsikvk' },
  { tickerIdentifier: 'BEEF:ID', customUnit: '', ulx: 'eq-xw8jex' },
  { tickerIdentifier: 'KC1:FUT', customUnit: '$/lb', ulx: 'ft-r536k3' },
];
const unitsByIdentifier = new Map(
  customSecurities.map(({ tickerIdentifier, customUnit }) => [tickerIdentifier, customUnit]),
);

export const getCustomSecurityInfo = (
  tickerIdentifier: string | null | undefined,
  defaultUnit: string | null,
): string | null => unitsByIdentifier.get(tickerIdentifier ?? '') ?? defaultUnit;

type UnitInputs = NamedInputs<never, 'unit' | 'category' | 'ticker'>;

const CATEGORIES_WITH_CUSTOM_UNITS: readonly unknown[] = [
  Category.FUTURES,
  Category.ECONOMIC,
  Category.FOREX,
];

export const getCustomUnit = ({ unit, category, ticker }: UnitInputs): string | null => {
  const reported = (unit ?? null) as string | null;
  return CATEGORIES_WITH_CUSTOM_UNITS.includes(category)
    ? getCustomSecurityInfo(ticker as string | null, reported)
    : reported;
};

/** Always an item: its value is null when no unit is known. */
export const ulmUnitDataHandler: UlmDataHandler<UnitInputs> = ({ data }) =>
  createStringItem(getCustomUnit(data));
