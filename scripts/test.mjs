import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, buildPhoneBundles } from './build.mjs';
import { run } from './processes.mjs';

const counts = { passed: 0, failed: 0 };

/**
 * Runs tests and counts them; a file that cannot be run counts as a failed test. With names, only the
 * files that have one of them in their paths.
 */
const jest = async (projects, names = []) => {
  const folder = mkdtempSync(join(tmpdir(), 'ulmara-tests-'));
  const report = join(folder, 'report.json');
  try {
    // The names come first: behind the projects they would count as projects.
    const options = ['--silent', '--passWithNoTests', '--json', '--outputFile', report];
    await run('jest', [...names, '--selectProjects', ...projects, ...options]);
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

const SOURCES = ['index.ts', 'src', 'local-service', 'e2e', 'scripts'];

const codeChecks = {
  'types for phones': () => run('tsc', ['--noEmit', '-p', 'tsconfig.json']),
  'types for browsers': () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']),
  lint: () => run('eslint', ['.', '--max-warnings', '0']),
  formatting: () => run('prettier', ['--check', '.']),
  'import rules': () => run('depcruise', ['--output-type', 'err-long', ...SOURCES]),
};

const unitTests = names => ({ 'unit tests': () => jest(['data', 'app'], names) });
const browserTests = names => ({ 'browser tests': () => jest(['browser'], names) });
const phoneTests = names => ({ 'phone tests': () => jest(['phone'], names) });

const seconds = begin => `${((Date.now() - begin) / 1000).toFixed(0)} s`;

const fail = message => {
  console.error(message);
  process.exitCode = 1;
};

/** One stage after the other. The steps of a stage run side by side, and each says what is wrong. */
const runStages = async stages => {
  for (const stage of stages) {
    const steps = Object.entries(stage).map(async ([name, step]) => {
      const begin = Date.now();
      try {
        await step();
        console.log(`✓ ${name} (${seconds(begin)})`);
      } catch (error) {
        fail(`${error.message ?? error}\n✗ ${name}`);
      }
    });
    await Promise.all(steps);
    if (process.exitCode) break;
  }
  if (!process.exitCode && counts.passed === 0) fail('No test ran.');
  console.log(`${counts.passed} passed, ${counts.failed} failed`);
  process.exit();
};

/** Everything, or all tests of these names. */
export const test = names =>
  runStages(
    names.length > 0
      ? [unitTests(names), browserTests(names), phoneTests(names)]
      : [
          codeChecks,
          { ...unitTests(), build },
          browserTests(),
          { 'Android and iOS bundles': buildPhoneBundles },
          phoneTests(),
        ],
  );

/** What finds most faults in a fraction of the time, or the unit tests of these names. */
export const check = names =>
  runStages(names.length > 0 ? [unitTests(names)] : [codeChecks, unitTests()]);
