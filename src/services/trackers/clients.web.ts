import { recorder } from './recorder';

/* The browser build is for development: no tracker hears of it. */
export const analyticsClient = recorder?.analyticsClient;
export const crashReportClient = recorder?.crashReportClient;
export const monitoringClient = recorder?.monitoringClient;
export const userPropertiesClient = recorder?.userPropertiesClient;
