import { AlertsService } from './AlertsService';
import { AuthService } from './AuthService';
import { DataService } from './DataService';
import { PubHubService } from './PubHubService';
import { TickerService } from './TickerService';
import { UDMService } from './UDMService';
import { UlmDataService } from './UlmDataService';

export {
  AlertsService,
  AuthService,
  DataService,
  PubHubService,
  TickerService,
  UDMService,
  UlmDataService,
};

/** Builds every client anew for the environment of this moment. */
export const initServices = () => {
  AuthService.init();
  DataService.init();
  UlmDataService.init();
  PubHubService.init();
  TickerService.init();
  UDMService.init();
  AlertsService.init();
};
