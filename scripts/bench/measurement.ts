import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../sandbox';
import type { BenchResult } from './bench-result';

/** What each measurement can use. */
export interface BenchContext {
  browser: Browser;
  /** The built app in a busy store. */
  app: Sandbox;
  /** The bare page shell in its place. */
  pageShell: Sandbox;
}

export type Measurement = (context: BenchContext) => Promise<BenchResult[]>;
