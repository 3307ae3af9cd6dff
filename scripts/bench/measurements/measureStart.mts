import { join } from 'node:path';

import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';
import { startToFirstScreen } from '../startToFirstScreen.mts';
import { withPreview } from '../withPreview.mts';

const STARTS = 7;

const withEmptyApplication = {
  resolve: { alias: { '#app': join(import.meta.dirname, '../emptyApplication.tsx') } },
};

export const measureStart: Measurement = ({ browser, preview }) =>
  withPreview(withEmptyApplication, async (emptyPreview) => {
    const applicationTimes: number[] = [];
    const emptyTimes: number[] = [];
    // In turns, so that whatever else the machine does slows both alike.
    for (let start = 0; start < STARTS; start++) {
      applicationTimes.push((await startToFirstScreen(browser, preview.url)).milliseconds);
      emptyTimes.push((await startToFirstScreen(browser, emptyPreview.url)).milliseconds);
    }

    const [application, empty] = [median(applicationTimes), median(emptyTimes)];
    return [
      {
        name: 'start to the first screen, over an empty page',
        value: `${(application / empty).toFixed(2)} (${application.toFixed(0)} / ${empty.toFixed(0)} ms)`,
        goal: '1.5 or less',
      },
    ];
  });
