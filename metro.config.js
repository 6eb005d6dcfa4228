const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const { dirname, join, sep } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readSettings } = require('./settings');

// Expo writes only variables into the app whose names begin with EXPO_PUBLIC_; people set them
// without that. They get it here, since every way of building loads this file before it bundles.
for (const [name, value] of Object.entries(readSettings())) {
  process.env[`EXPO_PUBLIC_${name}`] = value;
}

const config = getDefaultConfig(__dirname);

// Settings, app.json and the names of pictures, which follow from all their sizes, are written into
// the code while it is transformed. The bundler's cache does not know them: without this, a build
// would keep the former ones.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const pictures = readdirSync(join(__dirname, 'assets', 'img')).map(name => `assets/img/${name}`);
const written = createHash('sha256').update(JSON.stringify(settings.sort()));
['app.json', ...pictures.sort()].forEach(file =>
  written.update(readFileSync(join(__dirname, file))),
);
config.cacheVersion = written.digest('hex');

// Loads a module of the app when something first uses it, not when it is named, so a screen costs
// nothing before it is opened. A file of the app must therefore do nothing by being imported alone:
// what has to happen at start is called in src/app/main.ts. Packages keep their order, which may
// matter to them. So does the data library: it runs with every quote, and each use of a name would
// look its module up.
const source = join(__dirname, 'src') + sep;
const isLoadedAtOnce = path =>
  !path.startsWith(source) || path.startsWith(join(source, 'data') + sep);
// Without Expo's own "experimentalImportSupport", whose code for the same imports is larger.
config.transformer.getTransformOptions = async () => ({
  transform: {
    inlineRequires: { blockList: new Proxy({}, { has: (_, path) => isLoadedAtOnce(path) }) },
  },
});

// For the browser the bundler takes the wrong one of tslib's files, and the app does not start.
const tslib = join(dirname(require.resolve('tslib')), 'tslib.es6.js');
const isWorklets = /(^|\/)react-native-worklets(\/|$)/;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'tslib') return { type: 'sourceFile', filePath: tslib };
  // A simulated phone has no second script engine to run animations in.
  const isSimulated =
    process.env.SIMULATED_PHONE && isWorklets.test(`${context.originModulePath} ${name}`);
  return context.resolveRequest(
    isSimulated ? { ...context, preferNativePlatform: false } : context,
    name,
    platform,
  );
};

module.exports = config;
