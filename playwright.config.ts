import { defineConfig } from '@playwright/test';

import { disableFeaturesFlag, findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Several two-phone journeys may run side by side, and each launches the app more than once.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    viewport: { width: 414, height: 736 },
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    geolocation: { latitude: 10.7769, longitude: 106.7009 },
    permissions: ['geolocation', 'camera', 'microphone'],
    // Trace screenshots are slow; DOM snapshots and a final screenshot are enough to debug a failure.
    trace: { mode: 'retain-on-failure', screenshots: false },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream', disableFeaturesFlag],
    },
  },
});
