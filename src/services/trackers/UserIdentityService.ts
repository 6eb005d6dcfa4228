import type { UserProfile } from '../../core/model/account';
import { AnalyticsService } from './AnalyticsService';
import { CrashReportService } from './CrashReportService';
import { MonitoringService } from './MonitoringService';
import { UserPropertiesService } from './UserPropertiesService';

/** Tells every tracker who the user is. Without a profile and a token nobody is. */
export const UserIdentityService = {
  identifyUser: async (profile?: UserProfile) => {
    await AnalyticsService.identifyUser(profile);
    CrashReportService.identifyUser(profile);
    await MonitoringService.identifyUser(profile);
    await UserPropertiesService.identifyUser(profile);
  },
};
