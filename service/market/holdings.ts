/*
 * Writes a JSON object with an empty record for each id that belongs to a known fund; other ids
 * are left out, so without a fund the text is {}.
 */
import type { KeyRequestDTO } from '../../src/data/engine/keyRequests';
import { findInstrument, isFund } from './instruments';
import type { KeyAnswers } from './keys';
import type { Question } from './keyTypes';

export const holdingsAnswer = (
  _answers: KeyAnswers,
  funds: readonly string[],
  _keys: readonly KeyRequestDTO[],
  _question: Question,
) =>
  `{${funds
    .filter(ULX => {
      const f = findInstrument(ULX);
      return f && isFund(f);
    })
    .map(ULX => `"${ULX}":{}`)
    .join(',')}}`;
