import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { Gender } from '#platform/health-data';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { storeManualWeightEntry, storeVisualBodyComposition } from '../../history';
import { MAYA, newEntry, newScan, startHistory } from '../../history/history.fixtures';
import { rivuzeVbcManifest } from '../../manifest';
import { About } from './bodyFatSections';

const { analytics } = simulatedPhone;

const open = (name: string, params = {}) =>
  renderPages(rivuzeVbcManifest.pages, name, params, { slices: { vbcDomain: rivuzeVbcManifest } });
const openMetric = (chartType?: string) => open('MetricDetailPageNavigationWrapper', { chartType });
const openBodyFat = () => open('BodyFatScoreDetailPageNavigationWrapper');

const reported = () =>
  analytics.events('PageInteraction').map(({ attributes }) => attributes.event_name);

beforeEach(startHistory);

describe('the page of a metric', () => {
  test.each([
    ['BMI', /^Body mass index/, 'vbc_metric_page_bmi', /a BMI between 17.9 and 52\./],
    [
      'FFMI',
      /^Fat-free/,
      'vbc_metric_page_ffmi',
      /height\. Among females .* between 12 and 23.8\./,
    ],
    ['MMP', /^Muscle mass/, 'vbc_metric_page_mmp', /muscle\. Among .* between 20.5% and 43.5%\./],
    ['WAIST AND HIP', /^Waist/, 'vbc_metric_page_waist_hip_ratio', /between 0.71 and 1.02\./],
    ['waist and hip', /^Waist/, 'vbc_metric_page_waist_hip_ratio', /aged 30 to 39/],
  ])(
    '%s shows the newest value, its history and its meaning',
    async (chartType, name, event, text) => {
      simulatedHealthData.addBodyScans(MAYA, 2);
      await openMetric(chartType);
      expect((await screen.findByTestId('weightText')).textContent).toMatch(/^\d+\.\d/);
      expect(screen.getByRole('img', { name })).toBeDefined();
      expect(screen.getByText(text)).toBeDefined();
      expect(screen.getByText(/isn't a medical device/)).toBeDefined();
      expect(reported()).toEqual([event]);
    },
  );

  test('has a value after a weight by hand only if it is the body mass index', async () => {
    await storeManualWeightEntry(newEntry('entry'));
    const { unmount } = await openMetric('BMI');
    expect((await screen.findByTestId('weightText')).textContent).toBe('21.8');
    expect(screen.getByText('Last entry')).toBeDefined();
    unmount();

    const { pageInFront } = await openMetric('MMP');
    expect((await screen.findByTestId('noDataText')).textContent).toBe('-- %');
    fireEvent.click(screen.getByTestId('emptyBodyFatChart'));
    await waitFor(() => expect(pageInFront().name).toBe('TwirlCaptureNavigationWrapper'));
  });

  test('says where others lie without a network, too', async () => {
    simulatedHealthData.addBodyScans(MAYA, 1);
    simulatedPhone.steps.refuse('QueryProfileInfoForSettings');
    await openMetric('BMI');
    expect(await screen.findByText(/a BMI between/)).toBeDefined();
  });

  test("says nothing of others to who hasn't entered their age", async () => {
    simulatedHealthData.setProfile(MAYA, { sex: 'Female' });
    simulatedHealthData.addBodyScans(MAYA, 1);
    await openMetric('FFMI');
    expect(await screen.findByText(/compares all that is not fat/)).toBeDefined();
    await waitFor(() => expect(screen.queryByText(/Among/)).toBeNull());
  });
});

describe('the page about body fat', () => {
  const person = newScan('').userMetadata;

  test.each([
    ["the scan's", { ...person, sex: 'Male', ageInYears: 55 }, /Among males aged 50 to 59/],
    ["without an age in it the profile's", { ...person, ageInYears: 0 }, /females aged 30 to 39/],
  ] as const)('reads the result by age and sex: %s', async (_, userMetadata, text) => {
    await storeVisualBodyComposition({ ...newScan('scan'), userMetadata });
    await openBodyFat();
    expect(await screen.findByText(text)).toBeDefined();
    expect(screen.getByTestId('weightText').textContent).toBe('23.5 %');
  });

  test('invites to a scan who has none, and still tells of people like them', async () => {
    await openBodyFat();
    expect(await screen.findByTestId('emptyBodyFatChart')).toBeDefined();
    expect(screen.getByText(/females aged 30 to 39/)).toBeDefined();
  });
});

test.each([
  [34, 'weigh between 99 and 315 lb. 13% to 29% is recommended.'],
  [17, undefined],
])('people aged %i weigh whole pounds, if they are in a band', (ageInYears, ending) => {
  render(<About ageInYears={ageInYears} gender={Gender.Female} />);
  expect(screen.getByText('People like you')).toBeDefined();
  expect(screen.queryByText(/Among/)?.textContent.endsWith(ending ?? '')).toBe(ending && true);
});
