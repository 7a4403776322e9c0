import expo from 'eslint-config-expo/flat.js';
import prettier from 'eslint-config-prettier';

export default [
  ...expo,
  prettier,
  { ignores: ['art/', 'dist/', '.expo/'] },
  // i18next's default export carries the same functions as its named ones.
  { rules: { 'import/no-named-as-default-member': 'off' } },
  // Playwright reads what a fixture needs from the braces, also when that is nothing.
  { files: ['tests/**'], rules: { 'no-empty-pattern': 'off' } },
];
