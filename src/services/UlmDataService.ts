import { isRecordOrNone } from '../core/checks';
import { isAppAwake, isAppAwake$ } from '../core/store/appReturns';
import { KeysApi } from '../data/engine/keysApi';
import { LiveULXDataService } from '../data/engine/LiveULXDataService';
import { UlmDataProvider } from '../data/engine/UlmDataProvider';
import { getUlmTableDataRecordPeriodOption } from '../data/records/getUlmTableDataRecordPeriodOption';
import { apiKeyResourcesMap } from '../data/registry/apiKeyResources';
import { getServiceUrl, Service } from './environment';
import { apiRequestSecure } from './http';

/** Live data of instruments. Nothing is asked and no socket opens before somebody subscribes. */
export class UlmDataService {
  static provider: UlmDataProvider;

  /** Streams of the former provider go on until their subscribers end them. */
  static init() {
    UlmDataService.provider = new UlmDataProvider({
      keysApi: new KeysApi(apiRequestSecure(getServiceUrl(Service.DATA), isRecordOrNone)),
      liveULXDataService: new LiveULXDataService(
        getServiceUrl(Service.WS),
        undefined,
        undefined,
        isAppAwake$,
        isAppAwake,
      ),
      // Only users' own formulas need the math library.
      loadMathFormula: async () => (await import('../data/engine/mathFormula')).mathFormula,
      findResource: apiKeyResourcesMap.get,
      findValueFormat: key => getUlmTableDataRecordPeriodOption(key)?.periodOptions[0].valueFormat,
    });
  }
}
