/** Tests, and the folders named "testing" with what serves only them. */
const tests = '[.]test[.]tsx?$|/testing/|^e2e/';

/** They lie beside their components, but belong to the catalogue. */
const stories = '[.]stories[.]tsx$';

const folder = path => `^src/${path}/(?!.*${stories})`;

/** Folders of `src` in their order: each may import itself and those before it. */
const layers = [
  folder('data/(keys|quant)'),
  folder('core'),
  folder('data/(?!keys/|quant/)[^/]+'),
  folder('services'),
  folder('fetching'),
  folder('design'),
  folder('auth'),
  folder('features'),
  `^src/catalogue/|${stories}`,
  folder('app'),
];

/** Names the states of all slices, whose files know nothing of it. */
const rootState = '^src/core/store/rootState[.]ts$';

/** Features in their order: a screen or component of one is used only by itself and those after it. */
const features = [
  'quotes',
  'search',
  'news',
  'alerts',
  'movers',
  'markets',
  'watchlists',
  'detail-view',
  'overview-tables',
  'security',
  'account',
];

/** Screens, components and their hooks. Slices, models and plain helpers are open to everybody. */
const drawing = '([.]tsx|/use[A-Z][^/]*[.]ts|/overview-tables/index[.]ts)$';

/** The files among the data records that screens import directly. */
const columnBuilders = [
  'market/performanceDataItems',
  'market/performancePeriodOptions',
  'market/returnPeriods',
  'financials/financialPeriodOptions',
  'estimates/estimatesCagrDataRecords',
];

const forbid = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });

module.exports = {
  forbidden: [
    forbid(
      'no-circles',
      'Files that import one another in a circle find each other undefined when the app starts, and cannot be read one by one. Move what both need into a third file.',
      {},
      { circular: true },
    ),
    ...layers
      .slice(0, -1)
      .map((path, index) =>
        forbid(
          `layers-${index + 1}`,
          'Under src a folder imports only itself and those before it: data/keys and data/quant, core, data, services, fetching, design, auth, features, catalogue, app. Move the shared part down, or have it handed in at start.',
          { path, pathNot: [tests, rootState] },
          { path: layers.slice(index + 1) },
        ),
      ),
    ...features
      .slice(0, -1)
      .map((name, index) =>
        forbid(
          `features-${index + 1}`,
          `Screens, components and hooks of a feature serve only itself and those after it: ${features.join(', ')}. Move what both need into the earlier one, or below the features.`,
          { path: folder(`features/${name}`) },
          { path: `^src/features/(${features.slice(index + 1).join('|')})/.*${drawing}` },
        ),
      ),
    forbid(
      'no-own-index',
      'The index.ts of a subsystem is its door for others. Inside, import the file itself: the index would close a circle.',
      { path: '^src/(data|features)/([^/]+)/', pathNot: `/index[.]ts$|${tests}` },
      { path: '^src/$1/$2/index[.]ts$' },
    ),
    forbid(
      'stories-in-registry',
      'Stories are loaded when the catalogue first opens. Only its registry imports them.',
      { pathNot: '^src/catalogue/registry[.]ts$' },
      { path: stories },
    ),
    forbid(
      'browser-files-stay-there',
      'Phones lack what a file named ".web" uses. Import it without that ending, and write its twin for phones.',
      { pathNot: `[.]web[.]tsx?$|${tests}` },
      { path: '[.]web[.]tsx?$' },
    ),
    forbid(
      'app-stands-alone',
      'The app reaches the service over the network only, and knows nothing of its browser tests.',
      { path: '^src/' },
      { path: '^(local-service|e2e)/' },
    ),
    forbid(
      'service-uses-plain-files',
      'Of the app, the service uses only src/core and src/data.',
      { path: '^local-service/' },
      { path: '^(e2e/|src/(?!core/|data/))' },
    ),
    forbid(
      'service-needs-no-phone',
      'The service runs on Node.js: it cannot use files that need React Native or Expo.',
      { path: '^local-service/' },
      { path: '^node_modules/(react-native|expo)', reachable: true },
    ),
    forbid(
      'browser-tests-stay-outside',
      'Browser tests see the app only through browser and HTTP.',
      { path: '^e2e/' },
      { path: '^(src|local-service)/', dependencyTypesNot: ['type-only'] },
    ),
    forbid(
      'no-tests-in-code',
      'Tests and the folders named "testing" serve only each other and the scripts: no other code may depend on them.',
      { pathNot: `${tests}|^scripts/` },
      { path: tests },
    ),
    forbid(
      'packages-are-named',
      'This package is not in package.json, so a fresh clone may not have it.',
      {},
      { dependencyTypes: ['npm-no-pkg', 'npm-unknown'] },
    ),
    forbid(
      'imports-exist',
      'This import leads nowhere, or to a package that package.json does not name.',
      {},
      { couldNotResolve: true },
    ),
    forbid(
      'keys-one-by-one',
      'These files hold thousands of keys, which would be built while the splash screen waits. Import the single key file.',
      { path: '^src/', pathNot: `^src/data/|${tests}` },
      { path: '^src/data/(keys/index|quant/quantKeys)[.]ts$' },
    ),
    forbid(
      'records-one-by-one',
      'These files build all ten thousand variants of the data records, while the splash screen waits. Ask getUlmTableDataRecordPeriodOption for a key, or import the single family.',
      { path: '^src/', pathNot: `^src/data/records/graphLookups[.]ts$|${tests}` },
      { path: '^src/data/records/(ulmDataRecords|graphLookups)[.]ts$' },
    ),
    forbid(
      'families-load-when-asked',
      'An import would build this family while the splash screen waits. Require it inside its function.',
      { path: '^src/data/records/recordFamilies[.]ts$' },
      { dependencyTypesNot: ['require', 'type-only'] },
    ),
    forbid(
      'records-take-keys-one-by-one',
      'These files hold thousands of keys, which the first look-up of a record would have to build. Import the single key file.',
      { path: '^src/data/records/', pathNot: tests },
      { path: '^src/data/(keys/index|quant/quantKeys)[.]ts$' },
    ),
    forbid(
      'column-builders-stay-light',
      'Screens build their columns from this file, so it is loaded at start. It must not bring a family of records, a vendor table or a registry with it.',
      { path: `^src/data/records/(${columnBuilders.join('|')})[.]ts$` },
      {
        path: '^src/data/(vendor/|registry/|records/.*(Records|recordFamilies)[.]ts$)',
        reachable: true,
      },
    ),
    forbid(
      'quant-keys-below-index',
      'The package index offers the quant keys, so it cannot be imported by them. Import the single key file.',
      { path: '^src/data/quant/', pathNot: tests },
      { path: '^src/data/keys/index[.]ts$' },
    ),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    // Imports of types count, too, though they vanish in the build.
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      extensions: ['.ts', '.tsx', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      mainFields: ['module', 'main', 'types'],
    },
  },
};
