// First of all: modules look up texts while they load.
import '../core/texts';
import { registerRootComponent } from 'expo';
import { AppRegistry, I18nManager } from 'react-native';
import { setNavigationTracking } from '../core/navigation/navigator';
import { listenForBack } from '../design/overlay/useBackButton';
import { AnalyticsService } from '../services/trackers/AnalyticsService';
import { CrashReportService } from '../services/trackers/CrashReportService';
import { MonitoringService } from '../services/trackers/MonitoringService';
import { App } from './App';
import { connectHttp } from './connectHttp';
import { configureReachability } from './reachability';
import { store } from './store';

const APP_NAME = 'ulmara';

void AnalyticsService.init();
void MonitoringService.init();
const Root = CrashReportService.init()(App);
setNavigationTracking({
  viewNavigationTracking: MonitoringService.viewNavigationTracking,
  trackScreenView: AnalyticsService.trackScreenView,
});

connectHttp(store);
configureReachability();
listenForBack();
I18nManager.allowRTL(false);
I18nManager.forceRTL(false);

AppRegistry.registerComponent(APP_NAME, () => Root);
// Expo's own shell starts the app by another name, and the browser needs to be told to start it.
registerRootComponent(Root);
