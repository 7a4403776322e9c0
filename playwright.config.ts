import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  timeout: 30_000,
  use: {
    viewport: { width: 390, height: 844 },
    timezoneId: 'Asia/Dhaka',
    launchOptions: { executablePath: findChromium() },
    trace: 'retain-on-failure',
  },
});
