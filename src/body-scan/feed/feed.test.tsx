import { render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import type { LoadedCard } from '#home/contract';
import { removePersonRecords } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { getKnownProfile } from '../common';
import {
  fetchMostRecentScans,
  getVbcScans,
  personHistory,
  recentScanTime,
  storeManualWeightEntry,
} from '../history';
import { MAYA, newEntry, startHistory } from '../history/history.fixtures';
import { rivuzeVbcManifest } from '../manifest';
import { forceRefreshScansForFeed } from './feedData';
import * as home from './home/listener';
import { fetchTakeScanReminderProps } from './home/reminder/fetchTakeScanReminderProps';
import { TakeScanReminder } from './home/reminder/TakeScanReminder';
import * as hub from './hub/listener';
import { navigateToVbcFromHomePage } from './navigateToVbcFromHomePage';

const { clock, log } = simulatedPhone;
const { profileOf, setProfile } = simulatedHealthData;
const healthData = simulatedCloud.service('healthData');

async function load({ registerPresentableData, loadPresentableData }: typeof home | typeof hub) {
  const cards = await gatherCards(registerPresentableData());
  const loads = cards.map((card) =>
    gatherCards<LoadedCard>(loadPresentableData(feedRequest, card)),
  );
  return (await Promise.all(loads)).flat();
}

const addScan = (daysAgo: number) => {
  const at = DateTime.now().minus({ days: daysAgo }).toUTC().toISO();
  simulatedHealthData.addBodyScans(MAYA, 1, at);
  return at;
};

/** Gives the feed's cards without those that say the same to everybody. */
async function loadNews(): Promise<string[]> {
  const keys = (await load(home)).map(({ key }) => key.replace('pct://body/', ''));
  return keys.filter((key) => !/education|accuracy/.test(key));
}

async function fetchReminder() {
  await fetchMostRecentScans();
  return fetchTakeScanReminderProps(getVbcScans(), async () => undefined);
}

const NEW_METRICS = ['newMetrics/BFRanges', 'newMetrics/WHR', 'newMetrics/BMI'];

beforeEach(async () => {
  await startHistory();
});

describe('on home', () => {
  test.each([
    [26, undefined],
    [27, 'Your next scan is due in 3 days'],
    [29, 'Your next scan is due tomorrow'],
    [30, 'Maya, it is time for your next scan'],
    [33, 'Maya, it is time for your next scan'],
    [34, undefined],
  ])('%i days after a scan the reminder says %j', async (days, title) => {
    const { Persons } = await import('#platform/persons');
    await Persons.setCurrentPersonName('Maya');
    addScan(days);

    const reminder = await fetchReminder();
    if (reminder) render(<TakeScanReminder {...reminder} />);
    expect(reminder !== undefined).toBe(title !== undefined);
    if (title) screen.getByText(title);
  });

  test.each([
    ['2025-06-10T12:00', '2025-05', 'last month'],
    ['2025-06-11T12:00', '2025-06', 'this month'],
  ])('at %s the reminder asks for the points of %s', async (now, month, words) => {
    clock.set(now);
    addScan(28);
    simulatedHealthData.answerNextWith('ActivitySummaryMonthQuery', {
      data: {
        activitySummary: {
          __typename: 'MonthlyActivitySummary',
          activityCompositeScore: { __typename: 'Aggregate', average: 1234.9 },
        },
      },
    });

    const reminder = await fetchReminder();
    if (reminder) render(<TakeScanReminder {...reminder} />);
    expect(screen.getByText(/activity points/).textContent).toContain('1,234 ');
    expect(screen.getByText(/activity points/).textContent).toContain(words);
    expect(JSON.stringify(healthData.requests())).toContain(month);
  });

  test('the cards of home and of the hub ask for the profile once between them', async () => {
    await load(home);
    await load(hub);
    await load(home);
    const asked = healthData.requests().map((request) => JSON.stringify(request));
    expect(asked.filter((text) => text.includes('QueryProfileInfoForSettings'))).toHaveLength(1);
  });

  test('who has no record is invited, and the first scan is celebrated for a day', async () => {
    expect(await loadNews()).toEqual(['ftueCard']);

    await recentScanTime.write(addScan(0) ?? '');
    await fetchMostRecentScans();
    expect(await loadNews()).toEqual(['firstScanCongratulations', ...NEW_METRICS]);

    clock.set('2025-06-14T18:00');
    expect(await loadNews()).toEqual(NEW_METRICS);
  });

  test('who has weighed themselves daily since their scan is known for it on a new phone', async () => {
    addScan(20);
    for (let day = 0; day < 11; day++) await storeManualWeightEntry(newEntry(`day ${day}`));
    await removePersonRecords();
    personHistory.clear();
    expect(await loadNews()).toEqual(NEW_METRICS);
  });

  test('nobody under age is invited, nor reminded of an earlier scan', async () => {
    setProfile(MAYA, { ...profileOf(MAYA), birthYear: 2011 });
    const keysOf = async () => (await load(hub)).map(({ key }) => key);
    // A lesson or a weight doesn't bring an invitation either.
    expect([await load(home), await keysOf()]).toEqual([[], ['pct://body/hubIngress']]);
    await storeManualWeightEntry(newEntry('by-hand'));
    expect([await load(home), await keysOf()]).toEqual([[], ['pct://body/hubIngress']]);

    addScan(30);
    await fetchMostRecentScans();
    expect(await loadNews()).toEqual(NEW_METRICS);
  });

  test('while nobody knows the scans, no card claims to, and one question serves all', async () => {
    await getKnownProfile();
    // Both pages load again what has failed.
    for (const page of [home, hub]) {
      healthData.refuse(503, 3);
      await expect(load(page)).rejects.toThrow('503');
    }
    expect(await loadNews()).toEqual(['ftueCard']);

    const asked = () =>
      JSON.stringify(healthData.requests()).split('query VbcRecordHistory').length;
    const before = asked();
    await Promise.all([load(home), load(hub)]);
    expect(asked()).toBe(before);
  });

  test('a refresh that takes too long leaves what is known', async () => {
    addScan(1);
    await fetchMostRecentScans();
    healthData.delay(500);
    await forceRefreshScansForFeed(10);
    expect(log.messages({ level: 'error' }).join()).toContain(
      'Failed to retrieve latest scans from the network due to Timed out',
    );
  });
});

describe('the way in', () => {
  const enter = async () => {
    const { pageInFront } = await renderPages(
      rivuzeVbcManifest.pages,
      'VbcRemindersPage',
      undefined,
      {
        keepsStore: true,
      },
    );
    navigateToVbcFromHomePage();
    await expect.poll(() => pageInFront().name).not.toBe('VbcRemindersPage');
    return [pageInFront().name, toastApi.get().toast.at(-1)?.toastID];
  };

  beforeEach(() => {
    while (toastApi.get().toast.length > 0) toastApi.pop();
  });

  test('leads to the first scan when the history is empty', async () => {
    await fetchMostRecentScans();
    expect(await enter()).toEqual(['StartupFlowNavigationWrapper', undefined]);
  });

  test('says that the scans are still unknown', async () => {
    expect(await enter()).toEqual(['VBCResultPageNavigationWrapper', 'failedToFetchScans']);
  });

  test('leads to the latest result, also when that is a weight by hand', async () => {
    await storeManualWeightEntry(newEntry('by-hand'));
    await fetchMostRecentScans();
    expect(await enter()).toEqual(['VBCResultPageNavigationWrapper', undefined]);
  });
});
