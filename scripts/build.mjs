import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readSettings, SETTING_NAMES } from '../settings.js';
import { failure, root, run } from './processes.mjs';

const SOURCES = ['index.ts', 'src', 'assets', 'app.json', 'babel.config.js', 'metro.config.js'];

const filesOf = path => {
  try {
    return readdirSync(join(root, path), { withFileTypes: true })
      .sort((a, b) => (a.name < b.name ? -1 : 1))
      .flatMap(entry => {
        const file = join(path, entry.name);
        return entry.isDirectory() ? filesOf(file) : [file];
      });
  } catch (error) {
    if (error.code === 'ENOTDIR') return [path];
    if (error.code === 'ENOENT') return [];
    throw error;
  }
};

const isBuilt = file => !/\.test\.tsx?$/.test(file);

const readSources = () =>
  [...SOURCES, 'package-lock.json']
    .flatMap(filesOf)
    .filter(isBuilt)
    .map(file => ({ file, content: readFileSync(join(root, file)) }));

const stampOf = (sources, settings) => {
  const hash = createHash('sha256').update(JSON.stringify(settings));
  for (const { file, content } of sources) hash.update(`\n${file}\n`).update(content);
  return hash.digest('hex');
};

const readStamp = folder => {
  try {
    return readFileSync(join(folder, '.stamp'), 'utf8');
  } catch {
    return undefined;
  }
};

const exportApp = (platforms, folder, settings, options = []) =>
  run(
    'expo',
    [
      'export',
      '--output-dir',
      folder,
      ...platforms.flatMap(name => ['--platform', name]),
      ...options,
    ],
    { env: settings },
  );

/** Fills a folder of `dist`, unless neither the sources nor the settings have changed since. */
const buildOnce = async (name, settings, fill) => {
  const folder = join(root, 'dist', name);
  const stamp = stampOf(readSources(), settings);
  if (readStamp(folder) === stamp) return;
  // Built beside the old one: whoever uses that meanwhile keeps a whole build.
  const next = join('dist', `${name}-${process.pid}`);
  try {
    await fill(next);
    writeFileSync(join(root, next, '.stamp'), stamp);
    rmSync(folder, { recursive: true, force: true });
    renameSync(join(root, next), folder);
  } finally {
    rmSync(join(root, next), { recursive: true, force: true });
  }
};

/** Bundles what draws the service's chart page. That takes less time than to find out whether. */
export const buildChartPage = () =>
  run('esbuild', [
    'local-service/chart/page/main.ts',
    '--bundle',
    '--minify',
    '--target=es2020',
    '--outfile=dist/chart.js',
  ]);

export const build = async () => {
  await buildChartPage();
  const settings = readSettings();
  await buildOnce('web', settings, folder => {
    console.log('Building the browser app…');
    return exportApp(['web'], folder, settings);
  });
};

const PHONES = ['android', 'ios'];
const COMPILERS = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' };

/** The compiler for the phones' script engine finds what that cannot read. */
const compile = (bundle, output) =>
  run(join(root, 'node_modules/hermes-compiler/hermesc', COMPILERS[process.platform], 'hermesc'), [
    ...['-emit-binary', '-O0', '-w', '-out', output],
    bundle,
  ]);

/**
 * Both phone bundles, for the simulated phones of the tests. They also show that every setting
 * arrives in the app when Expo is called as anybody would: each has a mark for its value.
 */
export const buildPhoneBundles = async () => {
  const settings = Object.fromEntries(SETTING_NAMES.map(name => [name, `<given ${name}>`]));
  await buildOnce('phone', settings, async folder => {
    const env = { ...settings, SIMULATED_PHONE: '1' };
    await exportApp(PHONES, folder, env, ['--no-bytecode', '--no-minify']);
    const bundles = PHONES.map(async phone => {
      const [file] = filesOf(join(folder, '_expo', 'static', 'js', phone));
      const bundle = join(root, folder, `${phone}.js`);
      renameSync(join(root, file), bundle);
      const code = readFileSync(bundle);
      const lost = SETTING_NAMES.filter(name => !code.includes(settings[name]));
      if (lost.length > 0) throw failure(`The ${phone} bundle lacks ${lost.join(', ')}.`);
      await compile(bundle, join(root, folder, `${phone}.hbc`));
    });
    await Promise.all(bundles);
  });
};
