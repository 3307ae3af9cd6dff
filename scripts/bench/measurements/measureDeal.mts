/*
 * Times how long the dealer takes for 1,000 cards, on a slowed page. The preview is built with the
 * dealer's fixture in place of the application, so no other work of the application is in the
 * figure.
 */
import { join } from 'node:path';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';
import { onPage, waitFor } from '../onPage.mts';
import { slowDown } from '../slowDown.mts';
import { withPreview } from '../withPreview.mts';

/**
 * An odd number, so that the median is one of the measured times: the 11th of 21.
 */
const DEALS = 21;
const MOST_MS = 50;

const withDealerAlone = {
  resolve: { alias: { '#app': join(projectRoot, 'src/home/page/dealer/bench.fixtures.ts') } },
};

export const measureDeal: Measurement = ({ browser }) =>
  withPreview(withDealerAlone, ({ url }) =>
    onPage(browser, {}, async (page) => {
      await page.goto(url);
      await waitFor(page, 'frames[0]?.timeDeal', 'its dealer');
      // Slowed only after loading, because just the deals are timed.
      await slowDown(page);

      const times: number[] = [];
      for (let deal = 0; deal < DEALS; deal++) {
        times.push(await page.evaluate<number>('frames[0].timeDeal(1000)'));
      }
      const time = median(times);
      return [
        {
          name: 'dealing 1,000 cards',
          value: `${time.toFixed(0)} ms`,
          goal: `${MOST_MS} ms or less`,
          isOverGoal: time > MOST_MS,
        },
      ];
    }),
  );
