import * as countryFlags from 'country-flag-icons/string/3x2';
import { memo } from 'react';
import { SvgXml } from 'react-native-svg';
import { usFlag } from './usFlag';

export interface FlagProps {
  /** Two letters. */
  country: string;
  width: number;
  height: number;
}

/** Drawings of our own, which come before the library's. */
const ownFlags: Readonly<Record<string, string | undefined>> = { usFlag };

const getDrawing = (country: string) =>
  ownFlags[`${country.toLowerCase()}Flag`] ??
  (countryFlags as Readonly<Record<string, string | undefined>>)[country.toUpperCase()];

/** A country's flag, or nothing for a country without a drawing. */
export const Flag = memo(({ country, width, height }: FlagProps) => {
  const drawing = getDrawing(country);
  return drawing ? <SvgXml aria-hidden height={height} width={width} xml={drawing} /> : null;
});
Flag.displayName = 'Flag';
