import type { Browser } from 'playwright-core';

import type { RunningPreview } from './withPreview.mts';

/** One line of the table. Times are told as ratios within one run: machines differ, ratios little. */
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
