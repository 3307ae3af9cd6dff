/*
 * Checks the landing page's lists by the labels of their buttons, in order, so a missing, extra or
 * misplaced row fails. Summaries come from the day and week fixtures, and small helpers wrap them
 * in the part under test. Further tests cover who may see the bedroom, when the light graph and
 * its help appear, and which page a row opens.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { createRelativeTimeWindow } from '#platform/relative-time';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import {
  SleepLandingEnvironmentalDataSection,
  SleepLandingEnvironmentSummaryRow,
  SleepLandingEnvironmentSummaryRowTooltip,
  SleepLandingQualityDataSection,
} from '.';
import type { SleepSummarySchema, TimeInterval } from '../../../data/summary';
import { available } from '../../../data/summary/schema/values';
import { dayWith, weekWith } from '../../../data/summary/summary.fixtures';
import {
  translateSchemaDayToDataProps,
  translateSchemaNonDayToDataProps,
} from '../../period/translateSummary';

const DATE = '2025-06-13';
/**
 * Twenty minutes of light that fall within NIGHT, which lasts from 23:00 to 7:00. The graph test
 * looks for its start, 1:00.
 */
const LIGHT = { startTime: '2025-06-13T01:00+02:00', endTime: '2025-06-13T01:20+02:00' };
const NIGHT = { startTime: '2025-06-12T23:00+02:00', endTime: '2025-06-13T07:00+02:00' };
const ROOM = { RoomTemperature: 21, RoomHumidity: 45, AmbientLightLevel: 3, LightDisturbances: 1 };

/**
 * The graph needs both halves: the stages give the night its span, and the light intervals are
 * what is drawn in it.
 */
const dayWithLights = (intervals: TimeInterval[]) =>
  dayWith(
    DATE,
    { RoomTemperature: 21, RoomHumidity: 45 },
    {
      sleepArchitecture: {
        isSimplifiedSession: false,
        intervals: [{ stage: 'Light', ...NIGHT }],
        blips: [],
      },
      sleepEnvironmentalArchitecture: { LightDisturbanceIntervals: available({ intervals }) },
    },
  );

/**
 * Takes the same translation from summary to props as the page's data, so the statuses, Omit among
 * them, are not made up by hand.
 */
const quality = (summary: SleepSummarySchema) => (
  <SleepLandingQualityDataSection
    timeWindow={createRelativeTimeWindow(summary.relativeTime)}
    amountValues={
      (summary.type === 'D'
        ? translateSchemaDayToDataProps(summary, null)
        : translateSchemaNonDayToDataProps(summary)
      ).amountValues
    }
  />
);
const room = (summary: SleepSummarySchema) => (
  <SleepLandingEnvironmentalDataSection
    timeWindow={createRelativeTimeWindow(summary.relativeTime)}
    biometricFeatures={summary.data.biometrics}
  />
);
/**
 * Renders the row and its help together from one summary, as the two should come and go together.
 */
const glance = (summary: SleepSummarySchema) => (
  <>
    <SleepLandingEnvironmentSummaryRow schema={summary} setRequestDismiss={vi.fn()} />
    <SleepLandingEnvironmentSummaryRowTooltip schema={summary} />
  </>
);

/**
 * T1 shows the bedroom's data and C hides it.
 */
const canSeeRoom = (treatment: 'C' | 'T1') =>
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', treatment);

// The treatment is set after the reset, so the reset can't undo it. A test that needs the other
// one sets it again before it renders.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  canSeeRoom('T1');
});

const readButtons = () =>
  screen.queryAllByRole('button').map((row) => row.getAttribute('aria-label')?.trim());

// Each case pairs a part with all its button labels. A value of 0 must read as "0" and a missing
// one as "No data". Skin temperature is a difference, so 1 becomes +1.8 °F without the offset of
// 32, while a room at 21 becomes 69.8 °F.
test.each<[string, ReactElement, string[]]>([
  [
    'how calm a night was, without a skin temperature',
    quality(dayWith(DATE, { SleepOnsetLatency: 65 * ONE_MINUTE_MS, SleepAwakenings: 0 })),
    [
      'Time to fall asleep, 1 hour and 5 minutes',
      'Time awake, No data',
      'Awakenings, 0',
      'Efficiency, No data',
    ],
  ],
  [
    'how calm a week was',
    quality(weekWith(DATE, { SleepAwakenings: 3, SleepEfficiency: 91, SkinTemperature: 1 })),
    [
      'Time to fall asleep, average, No data',
      'Time awake, average, No data',
      'Awakenings, average, 3',
      'Efficiency, average, 91 %',
      'Skin temperature, highest, +1.8 °F, above usual',
    ],
  ],
  [
    'how warm the skin was, against what is usual',
    quality(weekWith(DATE, { SkinTemperature: 0.02 })),
    [
      'Time to fall asleep, average, No data',
      'Time awake, average, No data',
      'Awakenings, average, No data',
      'Efficiency, average, No data',
      'Skin temperature, highest, 0.0 °F, as usual',
    ],
  ],
  [
    'the bedroom',
    room(dayWith(DATE, ROOM)),
    ['Temperature, 69.8 °F', 'Light level, 3 lux', 'Light disturbances, 1', 'Humidity, 45 %'],
  ],
  [
    'the bedroom at a glance',
    glance(dayWith(DATE, ROOM)),
    ['Room temperature, 69.8 °F', 'Room humidity, 45 %', 'Light level, 3 lux'],
  ],
])('%s', async (_, part, names) => {
  // The async act lets updates that follow the first render finish before the labels are read.
  await act(async () => render(part));
  expect(readButtons()).toEqual(names);
});

// The second case has readings and a light interval, so only the treatment can be what hides them.
test.each([
  ['of which nothing is known', 'T1', dayWith(DATE)],
  ['that the person may not see', 'C', dayWithLights([LIGHT])],
] as const)('of a bedroom %s nothing shows', async (_, treatment, summary) => {
  canSeeRoom(treatment);
  const { container } = await act(async () =>
    render(
      <>
        {room(summary)}
        {glance(summary)}
      </>,
    ),
  );
  // Looks at the text of both parts at once, so a heading or help left behind would fail as well.
  expect(container.textContent).toBe('');
});

test.each([
  ['a light was on', [LIGHT], 1],
  ['it was dark', [], 0],
])('a night in which %s has its graph', async (_, intervals, count) => {
  await act(async () => render(glance(dayWithLights(intervals))));

  // The image and the help share one count, which ties them to each other: one of each with a
  // light, none in the dark.
  expect(screen.queryAllByRole('img', { name: /Light on: 1:00/ })).toHaveLength(count);
  expect(screen.queryAllByText(/^Move a finger/)).toHaveLength(count);
});

// The week without any awakenings shows that a row with no data still opens its page. Humidity is
// opened from both the list and the row, which name it differently but lead to the same page.
test.each([
  ['Awakenings', quality(weekWith(DATE)), 'awakenings'],
  ['Humidity', room(weekWith(DATE, ROOM)), 'roomHumidity'],
  ['Room humidity', glance(weekWith(DATE, ROOM)), 'roomHumidity'],
])('"%s" opens its page on the same week', async (name, part, biometric) => {
  const { pageInFront } = await renderPages({ Part: { screen: () => part } }, 'Part', undefined, {
    otherPages: ['SleepBiometricDetailPage'],
  });
  // Matches only the start of the label, as a suffix and a value follow the name.
  fireEvent.click(await screen.findByRole('button', { name: new RegExp(`^${name}`) }));

  // The granularity has to be passed along, or the page would not open on the week that was in
  // view.
  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: 'SleepBiometricDetailPage',
      params: {
        biometric,
        initialTimeGranularity: 'W',
        initialReferenceTime: expect.stringContaining('2025-06-12'),
      },
    }),
  );
});
