import { LOCAL_SERVICE_URL } from './localService';

const webApp = (process.env.EXPO_PUBLIC_ULMARA_WEB_URL || LOCAL_SERVICE_URL).replace(/\/+$/, '');

/** Pages of the web app and links to the outside. Hides the global of that name where imported. */
export const URL = {
  /** Paths for the auto-login link, never opened as they stand. */
  web_app: {
    watchlists: '/myw/:id',
    snapshot: '/snapshot/s/:id',
    embedded_chart: '/embedded-chart/index.html',
  },
  privacy_policy: `${webApp}/privacy-policy`,
  terms_and_conditions: `${webApp}/terms-and-conditions`,
  help: process.env.EXPO_PUBLIC_HELP_URL ?? '',
  feedbackForm: process.env.EXPO_PUBLIC_FEEDBACK_FORM_URL || `${webApp}/feedback`,
} as const;
