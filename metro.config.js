const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const resolveByDefault = (context, name, platform) => context.resolveRequest(context, name, platform);

/** The bundler takes the wrong one of tslib's files for the browser, and the app does not start. */
config.resolver.resolveRequest = (context, name, platform) =>
  resolveByDefault(context, name === 'tslib' ? 'tslib/tslib.es6.js' : name, platform);

module.exports = config;
