import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud, simulatedInsights } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { handleDataDeletion, isWithinDataDeletionPeriod } from './domain/dataDeletion';
import { getInsightsDataLoader } from './domain/getInsightsDataLoader';
import { getInsightsWidgets } from './domain/service/getInsightsWidgets';
import { insightsManifest, insightsPresentationManifest } from './manifest';

const service = simulatedCloud.service('insights');
const load = getInsightsDataLoader(getInsightsWidgets);

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('the sleep insight is asked for each time, and the others are kept', async () => {
  const sleep = { key: 'sleep', widgetStrategy: 'SLEEP' };
  const first = await load(sleep);
  simulatedInsights.changeSleep();
  expect(await load(sleep)).not.toEqual(first);
  expect(await load({ key: 'general' })).toBe(await load({ key: 'general' }));
});

test.each([
  ['UnhandledServiceError', () => service.refuse(503)],
  ['UnhandledClientError', () => service.refuse(302)],
  ['DeserializationError', () => service.answerNonsense()],
  ['ClientNetworkError', () => simulatedPhone.network.goOffline()],
  ['InsightLoadError', () => simulatedInsights.setAnswer({})],
])('a load fails with %s', async (name, cause) => {
  cause();
  await expect(load({ key: name })).rejects.toMatchObject({ name });
});

test('a deletion of data opens the waiting period', async () => {
  expect(await isWithinDataDeletionPeriod()).toBe(false);
  await handleDataDeletion();
  expect(await isWithinDataDeletionPeriod()).toBe(true);
});

test('a broken section is missing from the report, and the tab chosen last shows', async () => {
  simulatedInsights.setWeek('one section broken');
  await rivuzePresentationClient.initialize([insightsPresentationManifest]);
  await renderPages(insightsManifest.pages, 'InsightsWeeklyReportPage');
  for (const name of ['Activity', 'Sleep', 'Activity'])
    fireEvent.click(screen.getByRole('tab', { name }));

  fireEvent.click(await screen.findByText('Intense activity'));
  await screen.findByText('Intense activity went up on most days.');
  expect(screen.queryByText('Keep an eye out')).toBeNull();
  expect(screen.queryByText('Deep sleep')).toBeNull();
});
