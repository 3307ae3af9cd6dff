/*
 * Times three kinds of start and divides each by the start of an almost empty application on the
 * same libraries, so that the figures depend less on the machine. It also lists the requests of a
 * daily start. Two previews are used: the shared one, and one made here with `#app` replaced.
 */
import { join } from 'node:path';

import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';
import { type DailyStart, startOfEachDay } from '../startOfEachDay.mts';
import { startToFirstScreen } from '../startToFirstScreen.mts';
import { withPreview } from '../withPreview.mts';

/**
 * An odd number, so that the median is a measured time and one slow start hardly matters.
 */
const STARTS = 7;
/**
 * How much slower than an empty page each start may be. The empty page is only the frame, after the
 * preview around it has loaded.
 */
const MOST_OVER_EMPTY = { first: 1.6, nextDay: 0.7, daily: 2 };

const withEmptyApplication = {
  resolve: { alias: { '#app': join(import.meta.dirname, '../emptyApplication.tsx') } },
};

/** Lists the requests in the order in which they were first sent. */
function listRequests(requests: readonly string[]) {
  // A set keeps the order of first insertion. For a, b, a it lists a with '2 times', then b
  // without a count.
  return [...new Set(requests)].map((name) => {
    const count = requests.filter((other) => other === name).length;
    return { name: `  ${name}`, value: count > 1 ? `${count} times` : '' };
  });
}

export const measureStart: Measurement = ({ browser, preview }) =>
  withPreview(withEmptyApplication, async (emptyPreview) => {
    const times = { empty: [] as number[], first: [] as number[] };
    const dailyStarts: DailyStart[] = [];
    // The measurements take turns, so that other load on the machine slows all alike.
    for (let start = 0; start < STARTS; start++) {
      times.empty.push((await startToFirstScreen(browser, emptyPreview.url)).milliseconds);
      times.first.push((await startToFirstScreen(browser, preview.url)).milliseconds);
      dailyStarts.push(await startOfEachDay(browser, preview.url));
    }

    const empty = median(times.empty);
    // With an empty start of 500 ms, a first start of 700 ms gives 1.40 and passes the limit of
    // 1.6, while the return on the next day may take 350 ms at most.
    const overEmpty = (milliseconds: number[], most: number) => {
      const time = median(milliseconds);
      return {
        value: `${(time / empty).toFixed(2)} (${time.toFixed(0)} / ${empty.toFixed(0)} ms)`,
        goal: `${most} or less`,
        isOverGoal: time / empty > most,
      };
    };
    // Takes the daily start with the most requests, so one that asks too much isn't hidden by the
    // others. Of 8, 9 and 8 requests, the 9 are listed.
    const [requests = []] = dailyStarts
      .map((start) => start.requests)
      .sort((a, b) => b.length - a.length);

    return [
      {
        name: 'start to the first screen, over an empty page',
        ...overEmpty(times.first, MOST_OVER_EMPTY.first),
      },
      {
        name: 'return on the next day to its figures, over the same',
        ...overEmpty(
          dailyStarts.map(({ millisecondsToNextDay }) => millisecondsToNextDay),
          MOST_OVER_EMPTY.nextDay,
        ),
      },
      {
        name: 'start of each day to figures and card, over the same',
        ...overEmpty(
          dailyStarts.map(({ milliseconds }) => milliseconds),
          MOST_OVER_EMPTY.daily,
        ),
      },
      {
        name: 'requests until then',
        value: String(requests.length),
        goal: '10 or less, each once',
        isOverGoal: requests.length > 10 || new Set(requests).size < requests.length,
      },
      ...listRequests(requests),
    ];
  });
