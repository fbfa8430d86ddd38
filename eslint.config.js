const { defineConfig, globalIgnores } = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');
const house = require('./scripts/lintHouse');

module.exports = defineConfig([
  globalIgnores(['dist*/', '.expo/', '.kelo/', 'node_modules/']),
  expoConfig,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { house },
    rules: {
      'house/floors': 'error',
      'house/one-way': 'error',
      'house/animated-values': 'error',
      'house/still-on-request': 'error',
      'house/no-clock-while-drawing': 'error',
      // What React's compiler doesn't understand it leaves as it is, without a word: it would be drawn anew every time.
      'react-hooks/todo': 'error',
      'react-hooks/invariant': 'error',
      '@typescript-eslint/consistent-type-definitions': ['error', 'type'],
      'import/no-duplicates': 'off',
      // TypeScript reports these already, and the first rule alone takes a third of the linter's time.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/utils/log.ts', 'src/**/*.test.*'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      'no-console': 'error',
      'house/discreet-log': 'error',
      // The one rule that asks for types, which makes the linter half as slow again.
      '@typescript-eslint/no-floating-promises': 'error',
    },
  },
  {
    files: ['scripts/**', 'backend/**', 'e2e/**', '*.js'],
    languageOptions: { globals: { process: 'readonly', Buffer: 'readonly', __dirname: 'readonly' } },
    rules: { 'import/no-unresolved': 'off' },
  },
  {
    // Playwright's fixtures hand over their value by a function `use`, which is no React hook. `{}` says that a fixture
    // needs no other.
    files: ['e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
]);
