const { version } = require('./package.json');

/** The settings of the build. The app reads each as `process.env.EXPO_PUBLIC_<name>`. */
const SETTING_NAMES = [
  'BUILD_MODE',
  'APP_VERSION',
  'DEV_AUTH_URL',
  'DEV_API_URL',
  'DEV_WS_URL',
  'PROD_AUTH_URL',
  'PROD_API_URL',
  'PROD_WS_URL',
  'ULMARA_WEB_URL',
  'FEEDBACK_FORM_URL',
  'HELP_URL',
  'APP_STORE_URL',
  'PLAY_STORE_URL',
  'FIREBASE_DISTRIBUTION_URL',
  'MIXPANEL_TOKEN',
  'MIXPANEL_SERVER_URL',
  'SENTRY_DSN',
  'DATADOG_CLIENT_TOKEN',
  'DATADOG_RUM_APPLICATION_ID',
  'USER_PROPERTIES_URL',
];

const DEFAULTS = { APP_VERSION: version };

/** Every setting by its name, from the environment. */
const readSettings = () =>
  Object.fromEntries(SETTING_NAMES.map(name => [name, process.env[name] ?? DEFAULTS[name] ?? '']));

module.exports = { readSettings, SETTING_NAMES };
