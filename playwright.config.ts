import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

/** Keeps the browser from calls and tasks of its own, which would only slow the tests down. */
const QUIET = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-domain-reliability',
  '--disable-sync',
  '--no-first-run',
  '--no-pings',
];

/**
 * Without `ScriptStreaming` a page first looks for what an earlier one has compiled. The others are those that Playwright
 * switches off and that matter here, since this list takes the place of its own.
 */
const SWITCHED_OFF = [
  'ScriptStreaming',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
];
const ARGS = [...QUIET, `--disable-features=${SWITCHED_OFF}`];

export default defineConfig({
  testDir: '.',
  testMatch: '{libs,house,sandbox}/**/tests/*.e2e.ts',
  fullyParallel: true,
  // More are no faster, and slow each other down.
  workers: Math.ceil(availableParallelism() * 0.75),
  // A busy machine is no fault of the app.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  forbidOnly: !!process.env.CI,
  // Both reporters tell at the end which tests failed: of a long log, only the end may be kept.
  reporter: [[process.stdout.isTTY ? 'list' : 'dot']],
  outputDir: 'test-results',
  use: {
    actionTimeout: 20_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 2,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    contextOptions: { reducedMotion: 'reduce' },
    // One browser context for all tests of a worker, emptied before each: a new one would compile all scripts anew.
    reuseContext: true,
    launchOptions: {
      executablePath: findChromium(),
      args: process.getuid?.() === 0 ? [...ARGS, '--no-sandbox'] : ARGS,
    },
  },
});
