import type { Report, Rules, Upcoming } from '../BandEvent';
import { isMeasuring, pulseAt } from '../BandState';
import { encodeLiveSamples } from '../encodeLiveSamples';

const STREAM_SECONDS = 60;

const nextSecond = (): Upcoming => ({ type: 'secondPassed', afterMs: 1000 });

export const liveDataRules = {
  /** Starting again adds categories and renews the minute, and doesn't disturb the beat. */
  startLiveData: ({ live }, { categories }) => ({
    set: {
      live: {
        categories: [...new Set([...(live?.categories ?? []), ...categories])],
        secondsLeft: STREAM_SECONDS,
        secondsRun: live?.secondsRun ?? 0,
      },
    },
    schedule: live ? {} : { live: nextSecond() },
  }),

  stopLiveData({ live }, { categories }) {
    const left = live?.categories.filter((category) => !categories.includes(category)) ?? [];
    if (live && left.length > 0) return { set: { live: { ...live, categories: left } } };
    return { set: { live: null }, schedule: { live: undefined } };
  },

  secondPassed(band, _, { now }) {
    const { live } = band;
    if (!live) return {};

    const secondsRun = live.secondsRun + 1;
    const secondsLeft = live.secondsLeft - 1;
    const sample: Report = {
      payloadType: 'LiveFitnessDataEvent',
      payloadValue: encodeLiveSamples(now, live.categories, {
        heartRate: pulseAt(band, now),
        steps: secondsRun,
        calories: 0.6,
      }),
    };
    return {
      set: { live: { ...live, secondsRun, secondsLeft } },
      schedule: { live: nextSecond() },
      report: isMeasuring(band) ? [sample] : [],
      next: secondsLeft === 0 ? [{ type: 'liveDataEnded' }] : [],
    };
  },

  liveDataEnded: ({ live }) =>
    live
      ? {
          set: { live: null },
          schedule: { live: undefined },
          report: [{ payloadType: 'StopLiveFitnessDataEvent', payloadValue: live.categories }],
        }
      : {},
} satisfies Partial<Rules>;
