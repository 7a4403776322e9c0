import { defineConfig } from '@playwright/test';
import { existsSync } from 'node:fs';
import { findChromium } from './scripts/chromium.mjs';

if (!existsSync('dist/web/index.html')) throw new Error('First export the app: npm run export:web');

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: '100%',
  // What fails on a machine that nobody watches is tried again, and named in the report.
  retries: process.env.CI ? 2 : 0,
  // A busy machine is slow, not wrong.
  timeout: 240_000,
  expect: { timeout: 30_000 },
  use: {
    viewport: { width: 390, height: 844 },
    timezoneId: 'Asia/Dhaka',
    launchOptions: {
      executablePath: findChromium(),
      // A microphone that beeps, and that nobody has to allow.
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
    },
    // A trace takes as long as the journey itself: add `--trace on` to the one that needs a look.
    screenshot: 'only-on-failure',
  },
});
