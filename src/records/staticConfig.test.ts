/*
 * Checks how a list of typed entries becomes one settings object, including what is dropped on the
 * way.
 */
import { expect, test } from 'vitest';
import { getStaticConfig } from './staticConfig';

/**
 * Every entry has the same name, so two of them in a row compete for one setting.
 */
const entry = (ConfigurationType: string, ConfigurationValue: string, IsActive = true) => ({
  ConfigurationName: 'Setting',
  ConfigurationType,
  ConfigurationValue,
  IsActive,
});

// Unreadable values are dropped before names are merged: "abc" after "15" leaves 15 instead of
// overwriting it with null.
test.each([
  ['the later of two', [entry('number', '15'), entry('number', '20')], { Setting: 20 }],
  ['no inactive one', [entry('number', '15'), entry('number', '20', false)], { Setting: 15 }],
  ['whole numbers', [entry('number', ' 12.9 taka')], { Setting: 12 }],
  ['no number that is none', [entry('number', '15'), entry('number', 'abc')], { Setting: 15 }],
  ['only "true" as true', [entry('boolean', 'True')], { Setting: false }],
  ['lists', [entry('json', '[{"ServiceId":82}]')], { Setting: [{ ServiceId: 82 }] }],
  ['no damaged list', [entry('json', '[{"ServiceId"')], {}],
  ['texts as they are', [entry('text', '15')], { Setting: '15' }],
  ['nothing of nothing', undefined, {}],
])('the settings take %s', (_what, entries, settings) => expect(getStaticConfig(entries)).toEqual(settings));
