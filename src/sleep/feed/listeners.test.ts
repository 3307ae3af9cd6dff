import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { recordDeviceOobeInformation } from '#home/device-onboarding';
import { createRelativeTimeDay } from '#platform/relative-time';
import { sleep } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, forgetPerson, gatherCards } from '#simulator/testing';

import { sleepSummaries, SleepSummaryDataSilo } from '../data/summary';
import { resetWithTreatments } from '../data/summary/summary.fixtures';
import * as feed from './home/listener';
import * as hub from './hub/listener';

const { devices, gates } = simulatedPhone;

const registerFeed = (treatment?: string) =>
  gatherCards(
    feed.registerPresentableData({
      ...feedRequest,
      resolvedTreatmentData: { DeviceBasedHomepageExperience: treatment },
    }),
  );

async function load(
  listener: typeof feed | typeof hub,
  name: string,
  request = feedRequest,
): Promise<string[]> {
  const card = { key: `pct://sleep/${name}`, slotType: '', component: () => null };
  return (await gatherCards(listener.loadPresentableData(request, card))).map(({ key }) => key);
}

beforeEach(async () => {
  resetWithTreatments();
  await forgetPerson();
  initializeDeviceInformationHandler(deviceInformationHandler);
  await sleepSummaries.forget();
});

test.each([
  ['C', [400, 800, 900, 1000]],
  ['T1', [10, 20, 30, 40]],
  ['no answer', [400, 800, 900, 1000]],
])('with the priority at %s the tiles rank %j', async (treatment, priorities) => {
  gates.setTreatment('HomeFeedDomainPriority', treatment);
  if (treatment === 'no answer') simulatedCloud.service('gating').silence();

  vi.useFakeTimers();
  const late = vi.advanceTimersByTimeAsync(10_000).then(() => []);
  const cards = await Promise.race([registerFeed('T1'), late]);
  expect(cards.map(({ slotType }) => slotType)).toEqual([
    'education',
    ...Array(4).fill('metric'),
    'feed',
  ]);
  expect(cards.map(({ slotLayoutMetadata }) => slotLayoutMetadata?.priority)).toEqual([
    undefined,
    ...priorities,
    400,
  ]);
});

test('who has no device-based home gets none of it', async () => {
  expect(await registerFeed('C')).toEqual([]);
});

test('lessons come with their treatment', async () => {
  gates.setTreatment('ShouldShowSleepEducationCards', 'C');
  expect(await load(feed, 'educationCard')).toEqual([]);

  resetWithTreatments();
  gates.setTreatment('ShouldShowSleepEducationCards', 'T1');
  expect(await load(feed, 'educationCard')).toEqual(
    [1, 2, 3, 4].map((index) => `pct://sleep/educationCard/${index}`),
  );
});

test('while nothing is known of the night the card fails; a stale summary brings it at once', async () => {
  const relativeTime = createRelativeTimeDay(DateTime.now());
  const hasty = { ...feedRequest, aboveTheFoldTimeoutMs: 600 };
  await expect(load(feed, 'sleepCard', hasty)).rejects.toThrow('Nothing is known');

  await SleepSummaryDataSilo.refresh({ relativeTime });
  await SleepSummaryDataSilo.invalidate({ relativeTime });
  expect(await load(feed, 'sleepCard')).toEqual(['pct://sleep/sleepCard']);
});

test('without a sync the card waits for the service, which may be slow', async () => {
  const card = load(feed, 'sleepCard');
  await sleep(1000);
  await SleepSummaryDataSilo.refresh({ relativeTime: createRelativeTimeDay(DateTime.now()) });
  expect(await card).toEqual(['pct://sleep/sleepCard']);
});

test.each([
  ['since today', 0, []],
  ['since yesterday', 1, ['pct://sleep/sleepCard']],
  ['no longer', 1, []],
])('a night without sleep, for whoever has a band %s: %j', async (since, days, expected) => {
  if (since === 'no longer') simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  simulatedHealthData.hideHistory('person-maya');
  await recordDeviceOobeInformation('rossel', DateTime.now().minus({ days }));
  await SleepSummaryDataSilo.refresh({ relativeTime: createRelativeTimeDay(DateTime.now()) });
  expect(await load(feed, 'sleepCard')).toEqual(expected);
});

test.each([
  ['its card', 'a band', () => simulatedPhone.band.pair(), ['pct://sleep/hubCard']],
  ['its card', 'the bedside device', () => devices.add(), ['pct://sleep/hubCard']],
  ['none', 'neither', () => {}, []],
])('beside its row, the hub has %s with %s', async (_, _device, add, card) => {
  simulatedPhone.reset({ signedIn: true });
  add();
  expect(await load(hub, 'hubIngress')).toEqual(['pct://sleep/hubIngress']);
  expect(await load(hub, 'hubCard')).toEqual(card);
});
