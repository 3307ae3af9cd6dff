import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, beforeEach, describe, expect, test } from 'vitest';

import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud, simulatedInsights, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { attributesOf } from '../insights.fixtures';
import { insightsManifest } from '../manifest';
import { insightsPresentationManifest } from '../presentationManifest';
import { generateTitle } from './generateTitle';

const VIDEOS_PAGE = 'MyLabsBrowsePageWrapper';
const service = simulatedCloud.service('presentation');
const { metrics } = simulatedPhone;

// On a busy machine, the sections' code takes longer to load than a test waits for a section.
beforeAll(() => import('./sections/reportSections'), 60_000);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await rivuzePresentationClient.initialize([insightsPresentationManifest]);
});

const open = (page = 'InsightsWeeklyReportPage') =>
  renderPages({ ...insightsManifest.pages, ...insightsManifest.debugPages }, page, undefined, {
    otherPages: [VIDEOS_PAGE],
  });

const choose = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));

test.each([
  ['2025-06-15T23:59', 'JUN 2 - JUN 8'],
  ['2025-06-16T00:00', 'JUN 9 - JUN 15'],
  ['2026-01-05T12:00', 'DEC 29 - JAN 4'],
])('on %s the title is %s', (now, title) => {
  simulatedPhone.clock.set(now);
  expect(generateTitle()).toBe(title);
});

test('a full week shows its sections in their order, and is reported', async () => {
  const { container } = await open();
  await waitFor(() =>
    expect(container.textContent).toMatch(
      /You slept.*Keep an eye out.*REM sleep.*Also last week.*Deep sleep.*every Monday/,
    ),
  );

  expect(service.requests().at(-1)?.body).not.toContain('InsightsReportActivity');
  await waitFor(() =>
    expect(
      attributesOf('IMPRESSION')
        .map(({ objectType, objectValue }) => `${objectType} ${objectValue}`)
        .toSorted(),
    ).toEqual([
      'ACCORDION Deep sleep',
      'CHART Two week highlight',
      'SECTION Keep an Eye Out',
      'SECTION Two week highlight',
      'TOGGLE Sleep',
    ]),
  );
  expect(attributesOf('STATUS')).toMatchObject([{ itemType: 'Eligible', category: 'IWR_Sleep' }]);
  expect(metrics.values('GetWidgetsForSlot', 'SuccessRate')).toEqual([1]);
  expect(metrics.values('InsightsWeeklyReport.WeeklyReportSleepPageLoad', 'Latency')).toHaveLength(
    1,
  );
});

test('a contributing factor opens and closes', async () => {
  // Nothing got worse in the week before, so both figures are among the factors.
  simulatedPhone.clock.set('2025-06-16T09:00');
  await open();
  fireEvent.click(await screen.findByRole('button', { name: /^REM sleep/, expanded: false }));
  expect(screen.getByText('REM sleep belongs to a good week.')).toBeDefined();
  fireEvent.click(screen.getByRole('button', { name: /^Deep sleep/, expanded: true }));
  expect(screen.queryByText('Deep sleep belongs to a good week.')).toBeNull();

  await waitFor(() =>
    expect(attributesOf('INTERACTION')).toMatchObject([
      { objectValue: 'REM sleep', action: 'SHOW' },
      { objectValue: 'Deep sleep', action: 'HIDE' },
    ]),
  );
});

test("who comes back to an open report after Sunday's midnight finds the next week's", async () => {
  simulatedPhone.clock.set('2025-06-15T22:00');
  await open();
  await screen.findByText('Also last week');
  const requests = service.requests().length;

  act(() => simulatedPhone.appState.set('background'));
  simulatedPhone.clock.set('2025-06-16T08:00');
  act(() => simulatedPhone.appState.set('active'));
  await screen.findByRole('heading', { name: 'JUN 9 - JUN 15' });
  await screen.findByText('Also last week');
  expect(service.requests()).toHaveLength(requests + 1);
});

test('a week without data shows the note', async () => {
  simulatedInsights.setWeek('without data');
  await open();
  await screen.findByText('Not enough data yet');
  await waitFor(() => expect(attributesOf('STATUS')).toMatchObject([{ itemType: 'Not_Eligible' }]));
});

test('a broken section is missing, and the tab chosen last shows', async () => {
  simulatedInsights.setWeek('one section broken');
  await open();
  for (const name of ['Activity', 'Sleep', 'Activity']) choose(name);

  await screen.findByText('Intense activity');
  expect(screen.queryByText('Keep an eye out')).toBeNull();
  expect(screen.queryByText('Deep sleep')).toBeNull();
});

test('offline it says so, and can be tried again', async () => {
  simulatedPhone.network.goOffline();
  await open();
  const tryAgain = await screen.findByRole('button', { name: /try again/i });
  await waitFor(() => expect(metrics.values('NoInternetConnection', 'Count')).toEqual([1]));

  simulatedPhone.network.goOnline();
  fireEvent.click(tryAgain);
  await screen.findByText('Also last week');
});

test("the plan's report counts as the plan's", async () => {
  await open('FitnessPlanWeeklyReportPage');
  await screen.findByText('Strength');
  await waitFor(() =>
    expect(metrics.values('FitnessPlanWeeklyReportPageLoadCount', 'Count')).toEqual([1]),
  );
});

test("the developer's presets ask for the test pages", async () => {
  await open('FitnessPlanWeeklyReportDebugPage');
  await screen.findByText('Strength');
  fireEvent.click(screen.getByRole('radio', { name: 'Test Sleep' }));
  await screen.findByText('Deep sleep');
  expect(screen.queryByText('Strength')).toBeNull();
});

describe('a section by itself', () => {
  const own = (name: string, version: number, fields: object) => ({
    namespace: 'Insights',
    name,
    version,
    ...fields,
  });
  const icon = own('IconAsset', 1, { uri: '' });
  const metric = (...values: unknown[]) =>
    own('MetricValue', 1, {
      valueUnitPairs: values.map((value) => own('ValueUnitPair', 1, { value, unit: '%' })),
    });
  const sleep = own('ReportDomain', 1, { stringValue: 'Sleep', intValue: 1 });
  const figures = {
    engagementMetadata: {},
    domain: sleep,
    currentMetric: metric(88),
    compareMetric: metric(78),
  };

  const warning = (version: number, fields = {}) =>
    own('KeepAnEyeOutTwoMetricWidget', version, {
      ...figures,
      slotGroupHeader: own('SlotGroupHeader', 1, { title: 'Keep an eye out', icon }),
      ...fields,
    });

  const highlight = (version: number, fields = {}) =>
    own('ReportHighlightWidget', version, {
      ...figures,
      varianceMetric: metric(10),
      varianceMetricIcon: icon,
      verticalAxisMetricValueRange: own('MetricValueRange', 1, {
        min: metric(0),
        max: metric(100),
        incrementSize: 50,
      }),
      ...fields,
    });

  function show(...widgets: object[]) {
    const pageId = 'PfpAssessmentSummary';
    simulatedPresentation.place({ pageId, slotName: 'InsightsReportPrimary' }, widgets);
    simulatedPresentation.place({ pageId, slotName: 'InsightsReportSecondary_1' }, []);
    simulatedPresentation.place({ pageId, slotName: 'InsightsReportSecondary_2' }, []);
    return open('FitnessPlanWeeklyReportPage');
  }

  const topic = { type: 'Topic', value: 'STAYING_ASLEEP_LONGER' };
  const activity = own('ReportDomain', 1, { stringValue: 'Activity', intValue: 0 });

  test.each([
    ['version 1', warning(1), 0],
    ['activity', warning(5, { domain: activity }), 0],
    ['sleep', warning(5), 1],
    [
      'an unknown topic',
      warning(5, { sleepNavigationFilter: { ...topic, value: 'constructor' } }),
      1,
    ],
    ['a filter that is none', warning(5, { sleepNavigationFilter: 7 }), 1],
  ])('has its links to videos: %s', async (_case, widget, links) => {
    await show(widget);
    await screen.findByText('Keep an eye out');
    expect(screen.queryAllByRole('link')).toHaveLength(links);
  });

  test.each([
    [/better sleep experience/, []],
    [/staying asleep longer/, [topic]],
  ])('leads by %s to videos', async (name, sleepSingleFilters) => {
    const { pageInFront } = await show(warning(5, { sleepNavigationFilter: topic }));
    fireEvent.click(await screen.findByRole('link', { name }));
    await waitFor(() =>
      expect(pageInFront()).toEqual({
        name: VIDEOS_PAGE,
        params: { sleepSingleFilters },
      }),
    );
  });

  test.each([
    [1, '050100%'],
    [4, '0%50%100%'],
  ])('as a highlight of version %i has the ticks %s', async (version, ticks) => {
    await show(highlight(version));
    const chart = await screen.findByTestId('highlightVisualizationChartTestId-Sleep');
    expect(chart.textContent?.replaceAll(/\s/g, '')).toContain(`${ticks}78%88%`);
  });

  test('goes by the fields of its metrics and icons, whatever the service calls them', async () => {
    const figure = (value: number) => ({ ...own('Figure', 9, { value, unit: 'nights' }) });
    await show(
      warning(1, {
        currentMetric: figure(4),
        compareMetric: figure(6),
        slotGroupHeader: own('SlotGroupHeader', 1, {
          title: 'Keep an eye out',
          icon: own('?', 1, {}),
        }),
      }),
    );
    await screen.findByText('Keep an eye out');
    expect(document.body.textContent).toMatch(/4\s*nights.*6\s*nights/);
  });

  test.each([
    ['no value', metric(null)],
    ['no number', metric('many')],
    ['two parts', metric(7, 20)],
  ])(
    'whose bar has %s is an error, and not a week without a report',
    async (_case, currentMetric) => {
      await show(highlight(4, { currentMetric }));
      expect(await screen.findByRole('button', { name: /try again/i })).toBeDefined();
    },
  );

  test('may be a tip, or an intervention that opens its page', async () => {
    const navigateAction = {
      namespace: 'Core',
      name: 'NavigateToPageAction',
      version: 3,
      text: '',
      navigateOptions: {},
      navigateToPage: 'MyLabsBrowsePageWrapper',
    };
    const { pageInFront } = await show(
      own('InsightsTipWidget', 3, { engagementMetadata: {}, tipText: 'Warm up first.' }),
      {
        ...own('InterventionWidget', 1, { text: 'Wind down', navigateAction }),
        namespace: 'Interventions',
      },
    );
    await screen.findByText('Warm up first.');
    fireEvent.click(await screen.findByText('Wind down'));
    await waitFor(() => expect(pageInFront().name).toBe('MyLabsBrowsePageWrapper'));
  });

  test('that is not sent leaves a word that there is no report', async () => {
    await show();
    expect(await screen.findByText('No report yet')).toBeDefined();
  });
});
