/**
 * Sets the lint rules of the whole project as a list of entries, each for the files it names.
 * Where several entries set the same rule for a file, the later one holds, so the project's own
 * choices have to stand after the recommended sets. Besides globals for scripts and the rules of
 * hooks, it forbids unlisted settings in the app's sources and fixed colours and fonts in the
 * design code.
 */
const js = require('@eslint/js');
const reactHooks = require('eslint-plugin-react-hooks');
const { defineConfig, globalIgnores } = require('eslint/config');
const ts = require('typescript-eslint');
/**
 * These names go into a negative lookahead below: if the list held only "A", EXPO_PUBLIC_A would
 * pass and EXPO_PUBLIC_B would be reported. A new setting therefore needs no change here.
 */
const { SETTING_NAMES } = require('./settings');

const FIXED_LOOK = 'Take colours and fonts from the theme and the design tokens.';
/**
 * Anchored at both ends, so "red" matches but "darkred" and "transparent" do not. It is written as
 * text because it is pasted into the selectors.
 */
const NAMED_COLOR = '/^(black|white|gr[ae]y|red|green|blue|yellow|orange|purple|pink|brown)$/';

module.exports = defineConfig([
  globalIgnores(['dist/', 'build/', 'coverage/', 'shots/', '.expo/', 'android/', 'ios/']),
  js.configs.recommended,
  ts.configs.recommended,
  {
    files: ['**/*.{js,cjs,mjs}'],
    languageOptions: {
      globals: { __dirname: 'readonly', console: 'readonly', module: 'readonly' },
    },
  },
  {
    files: ['**/*.mjs'],
    languageOptions: {
      globals: { Buffer: 'readonly', fetch: 'readonly', process: 'readonly', URL: 'readonly' },
    },
  },
  {
    files: ['**/*.js'],
    languageOptions: { globals: { process: 'readonly', require: 'readonly' } },
  },
  {
    files: ['src/**', 'scripts/**'],
    plugins: { 'react-hooks': reactHooks },
    rules: { 'react-hooks/rules-of-hooks': 'error', 'react-hooks/exhaustive-deps': 'error' },
  },
  {
    rules: {
      'sort-imports': ['error', { ignoreCase: true, ignoreDeclarationSort: true }],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
      // Pictures, and packages that are loaded only under a condition.
      '@typescript-eslint/no-require-imports': 'off',
    },
  },
  {
    files: ['src/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: `Identifier[name=/^EXPO_PUBLIC_(?!(${SETTING_NAMES.join('|')})$)/]`,
          message: 'Name the setting in settings.js, or no build will give it a value.',
        },
      ],
    },
  },
  {
    // Answers of the service and hand-made actions.
    files: ['**/*.test.{ts,tsx}', 'e2e/**'],
    rules: { '@typescript-eslint/no-explicit-any': 'off' },
  },
  {
    files: ['src/design/**'],
    ignores: ['src/design/theme/**', 'src/design/tokens/**', '**/*.{test,stories}.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...[
          'Literal[value=/^(#[0-9a-f]{3,8}$|(rgb|hsl)a?\\()/i]',
          'TemplateElement[value.raw=/(^|[^&])#[0-9a-f]{6}|(rgb|hsl)a?\\(/i]',
          `Property[key.name=/(color|fill|stroke)$/i] > Literal[value=${NAMED_COLOR}]`,
          `JSXAttribute[name.name=/(color|fill|stroke)$/i] > Literal[value=${NAMED_COLOR}]`,
          'Property[key.name="fontFamily"] > Literal',
          'Literal[value=/^Inter(_|$)/]',
        ].map(selector => ({ selector, message: FIXED_LOOK })),
      ],
    },
  },
]);
