import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, buildPhoneBundles } from './build.mjs';
import { failure, run } from './processes.mjs';

const counts = { passed: 0, failed: 0 };

/** Runs tests and counts them; a file that cannot be run counts as a failed test. */
const jest = async (...projects) => {
  const folder = mkdtempSync(join(tmpdir(), 'ulmara-tests-'));
  const report = join(folder, 'report.json');
  try {
    await run('jest', [
      '--selectProjects',
      ...projects,
      '--silent',
      '--json',
      '--outputFile',
      report,
    ]);
  } finally {
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = readReport(report);
    counts.passed += numPassedTests;
    counts.failed += numFailedTests + numRuntimeErrorTestSuites;
    rmSync(folder, { recursive: true, force: true });
  }
};

const readReport = file => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return { numPassedTests: 0, numFailedTests: 0, numRuntimeErrorTestSuites: 0 };
  }
};

/** Steps of one stage run side by side. */
const stages = [
  {
    'types for phones': () => run('tsc', ['--noEmit', '-p', 'tsconfig.json']),
    'types for browsers': () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']),
    lint: () => run('eslint', ['.', '--max-warnings', '0']),
    'import rules': () =>
      run('depcruise', [
        '--output-type',
        'err-long',
        'index.ts',
        'src',
        'local-service',
        'e2e',
        'scripts',
      ]),
  },
  { 'unit tests': () => jest('data', 'app'), build },
  { 'browser tests': () => jest('browser') },
  { 'Android and iOS bundles': buildPhoneBundles },
];

const seconds = begin => `${((Date.now() - begin) / 1000).toFixed(0)} s`;

export const test = async () => {
  try {
    for (const stage of stages) {
      const steps = Object.entries(stage).map(async ([name, step]) => {
        const begin = Date.now();
        try {
          await step();
        } catch (error) {
          throw failure(`${error.message ?? error}\n✗ ${name}`);
        }
        console.log(`✓ ${name} (${seconds(begin)})`);
      });
      await Promise.all(steps);
    }
    if (counts.passed === 0) throw failure('No test ran.');
  } catch (error) {
    console.error(error.message);
    process.exitCode = 1;
  }
  console.log(`${counts.passed} passed, ${counts.failed} failed`);
  // Ends the other steps of a stage in which one has failed.
  process.exit();
};
