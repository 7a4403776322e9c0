import expo from 'eslint-config-expo/flat.js';
import prettier from 'eslint-config-prettier';
import { readdirSync } from 'node:fs';

/** ড়, ঢ় and য় can each be one character or two, and look the same: texts that are compared need one way. */
const split = '/[\\u09A1\\u09A2\\u09AF]\\u09BC/';
const bengaliLetters = {
  selector: `:matches(Literal, JSXText)[value=${split}], TemplateElement[value.cooked=${split}]`,
  message: 'Write the Bengali letters ড়, ঢ় and য় as one character each (U+09DC, U+09DD, U+09DF).',
};

/** The rooms of `src/` from the lowest to the highest: each may use those before it. */
const rooms = ['i18n', 'device', 'records', 'navigation', 'state', 'api', 'components', 'screens', 'core'];
const mayNotUse = (files, regex, message) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns: [{ regex, message }] }] },
});
const arrows = [
  ...rooms.slice(0, -1).map((room, index) => {
    const above = rooms.slice(index + 1);
    return mayNotUse([`src/${room}/**`], `^#/(${above.join('|')})(/|$)`, `${room} lies below: ${above.join(', ')}.`);
  }),
  ...readdirSync('src/screens').map((group) =>
    mayNotUse([`src/screens/${group}/**`], `^#/(core|screens/(?!${group}/))`, 'Other screens are reached by navigate.'),
  ),
];

export default [
  ...expo,
  prettier,
  { ignores: ['art/', 'dist/', '.expo/'] },
  { rules: { 'no-restricted-syntax': ['error', bengaliLetters] } },
  ...arrows,
  // Playwright reads what a fixture needs from the braces, also when that is nothing.
  { files: ['tests/**'], rules: { 'no-empty-pattern': 'off' } },
];
