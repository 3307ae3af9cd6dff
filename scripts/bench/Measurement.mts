import type { Browser } from 'playwright-core';

import type { RunningPreview } from './withPreview.mts';

/**
 * One line of the table. Times are given as ratios within one run, because these hardly differ
 * between machines.
 */
export interface Figure {
  name: string;
  value: string;
  goal?: string;
  isOverGoal?: boolean;
}

export type Measurement = (bench: {
  browser: Browser;
  /** The built preview of the application. */
  preview: RunningPreview;
}) => Figure[] | Promise<Figure[]>;
