import { defer } from 'rxjs';
import type { ULX } from '../core/model/types';
import { findUlmDataKeyResource } from '../data/records/findUlmDataKeyResource';
import { UlmDataService } from './UlmDataService';

/** Live rows of these instruments: bare ones at once, then those with values. */
export const loadLiveRows = (ULXs: readonly ULX[], keys: readonly string[], currency?: string) =>
  defer(() =>
    UlmDataService.provider.loadStaticULXsData({
      ULXs,
      resources: keys.map(key => findUlmDataKeyResource(key)),
      currency,
    }),
  );
