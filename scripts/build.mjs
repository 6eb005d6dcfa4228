import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readSettings, SETTING_NAMES } from '../settings.js';
import { failure, root, run } from './processes.mjs';

const WEB = join(root, 'dist', 'web');
const STAMP = join(WEB, '.stamp');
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

const readStamp = () => {
  try {
    return readFileSync(STAMP, 'utf8');
  } catch {
    return undefined;
  }
};

const exportApp = (platforms, folder, settings) =>
  run(
    'expo',
    ['export', '--output-dir', folder, ...platforms.flatMap(name => ['--platform', name])],
    { env: settings },
  );

/** Bundles what draws the service's chart page. That takes less time than to find out whether. */
export const buildChartPage = () =>
  run('esbuild', [
    'local-service/chart/page/main.ts',
    '--bundle',
    '--minify',
    '--target=es2020',
    '--outfile=dist/chart.js',
  ]);

/** Builds the browser app, unless neither its sources nor its settings have changed. */
const buildApp = async () => {
  const sources = readSources();
  const settings = readSettings();
  const stamp = stampOf(sources, settings);
  if (readStamp() === stamp) return;
  console.log('Building the browser app…');
  // Built beside the old one: whoever uses that meanwhile keeps a whole build.
  const next = join('dist', `web-${process.pid}`);
  try {
    await exportApp(['web'], next, settings);
    writeFileSync(join(root, next, '.stamp'), stamp);
    rmSync(WEB, { recursive: true, force: true });
    renameSync(join(root, next), WEB);
  } finally {
    rmSync(join(root, next), { recursive: true, force: true });
  }
};

export const build = async () => {
  await buildChartPage();
  await buildApp();
};

/**
 * Both phone bundles. They show that the app can be built, and that every setting arrives in it
 * when Expo is called as anybody would; nothing here uses them.
 */
export const buildPhoneBundles = async () => {
  const folder = join('dist', 'phone');
  const platforms = ['android', 'ios'];
  const settings = Object.fromEntries(SETTING_NAMES.map(name => [name, `<given ${name}>`]));
  mkdirSync(join(root, 'dist'), { recursive: true });
  await exportApp(platforms, folder, settings);
  for (const platform of platforms) {
    const files = filesOf(join(folder, '_expo', 'static', 'js', platform));
    const bundle = Buffer.concat(files.map(file => readFileSync(join(root, file))));
    const lost = SETTING_NAMES.filter(name => !bundle.includes(settings[name]));
    if (lost.length > 0) throw failure(`The ${platform} bundle lacks ${lost.join(', ')}.`);
  }
};
