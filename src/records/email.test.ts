/*
 * Tries the address pattern on ordinary, quoted and numeric forms, and on near misses. Null
 * becomes the text "null", which fails for want of an @.
 */
import { expect, test } from 'vitest';
import { validateEmail } from './email';

test.each([
  ['rakib.hasan@example.com', true],
  ['RAKIB@EXAMPLE.COM', true],
  ['"rakib hasan"@example.com', true],
  ['rakib@[192.168.1.20]', true],
  ['rakib hasan@example.com', false],
  ['rakib@example.c', false],
  ['rakib@example', false],
  ['rakib..hasan@example.com', false],
  ['', false],
  [null, false],
])('%j as an e-mail address: %j', (text, valid) => expect(validateEmail(text)).toBe(valid));
