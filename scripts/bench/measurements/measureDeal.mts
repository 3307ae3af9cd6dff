import { join } from 'node:path';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';
import { slowDown } from '../slowDown.mts';
import { withPreview } from '../withPreview.mts';

const DEALS = 21;

const withDealerAlone = {
  resolve: { alias: { '#app': join(projectRoot, 'src/home/page/dealer/bench.fixtures.ts') } },
};

export const measureDeal: Measurement = ({ browser }) =>
  withPreview(withDealerAlone, async ({ url }) => {
    const page = await browser.newPage();
    try {
      await page.goto(url);
      await page.waitForFunction('frames[0]?.timeDeal');
      await slowDown(page);

      const times = { few: [] as number[], many: [] as number[] };
      for (let deal = 0; deal < DEALS; deal++) {
        // Ten at a time: one small deal is shorter than a tick of the browser's clock.
        times.few.push(await page.evaluate<number>('frames[0].timeDeal(100, 10)'));
        times.many.push(await page.evaluate<number>('frames[0].timeDeal(1000, 1)'));
      }

      const [few, many] = [median(times.few), median(times.many)];
      return [
        {
          name: 'dealing 1,000 cards, over dealing 100',
          value: `${(many / few).toFixed(1)} (${many.toFixed(1)} / ${few.toFixed(1)} ms)`,
          goal: '15 or less, and under 50 ms',
        },
      ];
    } finally {
      await page.close();
    }
  });
