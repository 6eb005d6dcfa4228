import { Category } from '../../../core/model/category';
import type { ULX } from '../../../core/model/types';
import { createStringItem } from '../dataItems';
import type { NamedInputs, UlmDataHandler } from '../types';

interface CustomSecurity {
  readonly tickerIdentifier: string;
  /** An empty text shows no unit. */
  readonly customUnit: string;
  readonly ulx?: ULX;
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
  { tickerIdentifier: 'XAL1:FUT', customUnit: '$/MT' },
  { tickerIdentifier: 'LMAHDS03:FUT', customUnit: '$/lb', ulx: 'ft-j8xwst' },
  { tickerIdentifier: 'S1:FUT', customUnit: '$/bu.', ulx: 'ft-vowfz1' },
  { tickerIdentifier: 'W1:FUT', customUnit: '$/bu.', ulx: 'ft-ffjofs' },
  { tickerIdentifier: 'C1:FUT', customUnit: '$/bu.', ulx: 'ft-hb9644' },
  { tickerIdentifier: 'LC1:FUT', customUnit: '$/lb', ulx: 'ft-mvj0ud' },
  { tickerIdentifier: 'FC1:FUT', customUnit: '$/lb', ulx: 'ft-45s1c8' },
  { tickerIdentifier: 'SB1:FUT', customUnit: '$/lb', ulx: 'ft-o10vyz' },
  { tickerIdentifier: 'CT1:AU', customUnit: '$/lb', ulx: 'eq-m36fk8' },
  { tickerIdentifier: 'O1:FUT', customUnit: '$/bu.' },
  { tickerIdentifier: 'LH1:FUT', customUnit: '$/lb' },
  { tickerIdentifier: 'LCO1:FUT', customUnit: '' },
  { tickerIdentifier: 'LL1:FUT', customUnit: '' },
  { tickerIdentifier: 'LMSNDS03:FUT', customUnit: '' },
  { tickerIdentifier: 'LMZSDS03:FUT', customUnit: '' },
  { tickerIdentifier: 'SODASH:FUT', customUnit: '' },
  { tickerIdentifier: 'MOLYBDEN:FUT', customUnit: '' },
  { tickerIdentifier: 'SREMNDM:FUT', customUnit: '' },
  { tickerIdentifier: 'RSC1:FUT', customUnit: '' },
  { tickerIdentifier: 'XPDUSD:FUT', customUnit: '$/t oz.' },
  { tickerIdentifier: 'XPTUSD:FUT', customUnit: '$/t oz.' },
  { tickerIdentifier: 'RS1:FUT', customUnit: 'C$/MT' },
  { tickerIdentifier: 'OL1:FUT', customUnit: '' },
  { tickerIdentifier: 'CC1:DE', customUnit: '$/lb' },
  { tickerIdentifier: 'JN1:FUT', customUnit: '¥/kg' },
  { tickerIdentifier: 'PLO:FUT', customUnit: '' },
  { tickerIdentifier: 'JO1:FUT', customUnit: '$/lb' },
  { tickerIdentifier: 'RR1:FUT', customUnit: '' },
  { tickerIdentifier: 'LB1:FUT', customUnit: '$/ft' },
  { tickerIdentifier: 'LME:AU', customUnit: '' },
  { tickerIdentifier: 'SPGSCITR:FUT', customUnit: '', ulx: 'ft-cot14s' },
  { tickerIdentifier: 'BDIY:FUT', customUnit: '', ulx: 'ft-t6pkf7' },
  { tickerIdentifier: 'CRYTR:FUT', customUnit: '', ulx: 'ft-lwt5bo' },
  { tickerIdentifier: 'PNL:NL', customUnit: '' },
  { tickerIdentifier: 'UXA:FUT', customUnit: '' },
  { tickerIdentifier: 'IMR:AU', customUnit: '' },
  { tickerIdentifier: 'XRH:FUT', customUnit: '' },
  { tickerIdentifier: 'TEA:FUT', customUnit: '' },
  { tickerIdentifier: 'POUL:EG', customUnit: '' },
  { tickerIdentifier: 'DA:FUT', customUnit: '' },
  { tickerIdentifier: 'MOB:SE', customUnit: '' },
  { tickerIdentifier: 'SCO:US', customUnit: '' },
  { tickerIdentifier: 'LIT:US', customUnit: '' },
  { tickerIdentifier: 'BIT:US', customUnit: '' },
  { tickerIdentifier: 'CHE:US', customUnit: '' },
  { tickerIdentifier: 'BEEF:ID', customUnit: '' },
  { tickerIdentifier: 'KC1:FUT', customUnit: '$/lb' },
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
