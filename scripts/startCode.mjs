// What the lazily loaded screens share is taken out of the start, and what is left there must not grow unnoticed.
import { readFileSync, statSync, writeFileSync } from 'node:fs';

const SITE = 'dist/web';
/** In bytes. Before you raise it, look whether the first screen needs what came to it: the rest belongs behind `lazy`. */
const LIMIT = 1_275_000;

const page = readFileSync(`${SITE}/index.html`, 'utf8').replace(
  /<script src="(\/[^"]*\/__common-\w+\.js)" defer><\/script>/,
  '<link rel="prefetch" as="script" href="$1">',
);
writeFileSync(`${SITE}/index.html`, page);

const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address);
const size = scripts.reduce((sum, address) => sum + statSync(SITE + address).size, 0);
console.log(`The first screen waits for ${Math.round(size / 1000)} KB of code; ${LIMIT / 1000} KB are allowed.`);
if (!scripts.length || size > LIMIT) process.exit(1);
