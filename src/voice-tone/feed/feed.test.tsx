import { act, render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { dispatch, getActionCreators, RivuzeStoreProvider } from '#core/store';
import type { LoadedCard } from '#home/contract';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, forgetPerson, gatherCards, renderPages } from '#simulator/testing';

import {
  getDOUCardFirstShownTimestamp,
  setDOUCardFirstShownTimestamp,
  setIsLastKnownMicStatusEnabled,
  setLastVisitedToneIngressTimestamp,
} from '../data/band';
import { hearConversation } from '../data/sessions/hearConversation.fixtures';
import { VbmSummaryDataSilo } from '../data/summaries';
import { DailySummaryDataProvider } from '../data/summaries/DailySummaryDataProvider';
import { tellUIUpdateListeners } from '../data/summaries/uiUpdates';
import { verrinManifest } from '../manifest';
import { verrinDomainActionCreators as actions } from '../store';
import { startToneStore } from '../toneStore.fixtures';
import DOUFeedCard from './home/cards/DOUFeedCard';
import * as feed from './home/listener';
import VerrinHomePageTile from './home/tile/VerrinHomePageTile';
import { HubToneCardWithAccessory } from './hub/HubToneCards';
import * as hub from './hub/listener';
import { onToneIngressFromFeed } from './ingress';

const { bandWithScreen, gates, log, network, voice } = simulatedPhone;
const { addToneDay } = simulatedHealthData;
const MAYA = 'person-maya';

async function load({ registerPresentableData, loadPresentableData }: typeof feed | typeof hub) {
  const cards = await gatherCards(registerPresentableData());
  const loads = cards.map((card) =>
    gatherCards<LoadedCard>(loadPresentableData(feedRequest, card)),
  );
  return (await Promise.all(loads)).flat().map(({ key }) => key.replace('pct://tone/', ''));
}

const kinds = async () => [...new Set((await load(feed)).map((key) => key.split('/')[0]))];

function resetPhone(options: Parameters<typeof simulatedPhone.reset>[0]) {
  simulatedPhone.reset(options);
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
}

beforeEach(async () => {
  resetPhone({ paired: true });
  await forgetPerson();
  startToneStore();
  VbmSummaryDataSilo.clearCache();
});

describe('the feed', () => {
  test("is offered five kinds of cards, and leaves the first invitation to home's tile", async () => {
    const cards = await gatherCards(feed.registerPresentableData());
    expect(cards.map(({ key, slotType }) => `${slotType} ${key}`)).toEqual([
      'feed pct://tone/conversationCard',
      'feed pct://tone/notableMomentCard',
      'feed pct://tone/douCard',
      'ftue pct://tone/ftueCard',
      'education pct://tone/educationCard',
    ]);
    expect(await load(feed)).toEqual([]);
  });

  test("has today's conversations and moments, and a lesson, for who is enrolled", async () => {
    voice.enrol();
    addToneDay(MAYA, '2025-06-13', { sessionSubtype: 'VbmLive' });
    const keys = await load(feed);
    expect(keys.filter((key) => key.startsWith('conversationCard/'))).toHaveLength(4);
    expect(await kinds()).toEqual(['conversationCard', 'notableMomentCard', 'educationCard']);

    dispatch(actions.setShouldFlushCache(true));
    expect(await load(feed)).toEqual([]);
  });

  test('is silent without its feature', async () => {
    voice.enrol();
    expect(await kinds()).toEqual(['educationCard']);
    gates.setTreatment('VerrinHomeFeedCards', 'C');
    featureGateHandler.clearFeatureMap();
    expect(await load(feed)).toEqual([]);
  });

  test('asks for no day of somebody who has never been heard', async () => {
    dispatch(actions.setHasHistoricalData(false));
    simulatedCloud.service('healthData').refuse(503, 20);
    expect(await load(feed)).toEqual([]);
  });

  test('leaves its cards as they are when the service fails', async () => {
    voice.enrol();
    simulatedCloud.service('healthData').refuse(503, 20);
    await expect(load(feed)).rejects.toThrow('503');
  });

  test.each([
    { visit: 15, shown: null, isOn: true, expected: true },
    { visit: 13, shown: null, isOn: true, expected: false },
    { visit: null, shown: null, isOn: true, expected: false },
    { visit: 15, shown: 6, isOn: true, expected: true },
    { visit: 15, shown: 8, isOn: true, expected: false },
    { visit: 15, shown: null, isOn: false, expected: false },
  ])('speaks of the battery: %j', async ({ visit, shown, isOn, expected }) => {
    const daysAgo = (days: number) => DateTime.utc().minus({ days }).toISO();
    voice.enrol();
    await setIsLastKnownMicStatusEnabled(isOn);
    if (visit !== null) await setLastVisitedToneIngressTimestamp(daysAgo(visit));
    if (shown !== null) await setDOUCardFirstShownTimestamp(daysAgo(shown));
    expect((await load(feed)).includes('douCard')).toBe(expected);
  });

  test('a battery card begins its week when it is due, not when it is still there after a visit', async () => {
    voice.enrol();
    await setIsLastKnownMicStatusEnabled(true);
    await load(feed);
    const see = async (lastVisit: DateTime<true>) => {
      await setLastVisitedToneIngressTimestamp(lastVisit.toISO());
      onTestFinished(render(<DOUFeedCard cardKey="douCard" />).unmount);
    };
    await see(DateTime.utc());
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(await getDOUCardFirstShownTimestamp()).toBeNull();
    await see(DateTime.utc().minus({ days: 15 }));
    await expect.poll(getDOUCardFirstShownTimestamp).not.toBeNull();
  });
});

describe('the hub has', () => {
  test.each([
    ['a card and a row for whose band listens', true, null, true, ['hubCard', 'hubIngress']],
    ['a row for who records with the phone', true, true, false, ['hubIngress']],
    ['a row for who is new', false, false, true, ['hubIngress']],
    ['a grey row for who has only past results', false, true, true, ['hubInactiveIngress']],
  ])('%s', async (_, isEnrolled, hasHistory, hasMicrophone, expected) => {
    if (!hasMicrophone) {
      resetPhone({ onboarded: true });
      bandWithScreen.pair();
    }
    dispatch(actions.setEnrollmentStatus(isEnrolled));
    dispatch(actions.setHasHistoricalData(hasHistory));
    expect(await load(hub)).toEqual(expected);
  });
});

/** Draws a card with the days that tile, card and page share, as the application does. */
function renderWithDays(card: ReactNode) {
  const { unmount, container } = render(
    <DailySummaryDataProvider>{card}</DailySummaryDataProvider>,
    { wrapper: RivuzeStoreProvider },
  );
  onTestFinished(unmount);
  return container;
}

describe("the hub's card", () => {
  const open = async () => {
    const card = renderWithDays(<HubToneCardWithAccessory />);
    await act(() => vi.advanceTimersByTimeAsync(1000));
    return card;
  };

  beforeEach(() => {
    vi.useFakeTimers();
    return () => void vi.useRealTimers();
  });

  test('tells without a network what the phone has heard', async () => {
    await hearConversation({ minutes: 5, moods: ['happy'] });
    network.goOffline();
    expect((await open()).textContent).toContain('Happy100 %');
  });

  test('asks again by itself once the service has refused', async () => {
    const service = simulatedCloud.service('healthData');
    service.refuse(503);
    const card = await open();
    await act(() => vi.advanceTimersByTimeAsync(ONE_MINUTE_MS / 2));
    expect(card.textContent).toContain('Moments--');
    service.refuse(503, 0);
    await act(() => vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS));
    expect(card.textContent).toContain('Moments0');
  });

  test('counts no moments until somebody knows them, and never shows shares of silence', async () => {
    simulatedCloud.service('healthData').delay(5000);
    const card = await open();
    expect(card.textContent).toContain('Happy--');
    expect(card.textContent).not.toMatch(/\d/);
    await act(() => vi.advanceTimersByTimeAsync(5000));
    expect(card.textContent).toMatch(/Happy--.*Moments0/i);
  });
});

test("the hub's card shows a microphone only where the band listens for its wearer", () => {
  const common = getActionCreators();
  dispatch(common.commonAccessorySetStatus('Connected'));
  dispatch(common.commonAccessorySetAudioCapturePossible(0));
  dispatch(actions.setEnrollmentStatus(true));
  const { unmount } = render(<HubToneCardWithAccessory />, { wrapper: RivuzeStoreProvider });
  onTestFinished(unmount);
  expect(screen.queryByTestId('tone_icon')).not.toBeNull();
  act(() => dispatch(actions.setDeviceAudioCaptureIntended(false)));
  expect(screen.queryByTestId('tone_icon')).toBeNull();
});

test.each([
  [false, true, 'VBMReEnrollmentPage', { enrollmentStatus: false, hasVbmSessions: true }],
  [false, null, 'VBMLandingPage', { dayToPreload: null }],
  [true, true, 'VBMLandingPage', { dayToPreload: null }],
] as const)(
  'enrolled %j with history %j, a card leads to %s',
  async (status, has, name, params) => {
    const { pageInFront } = await renderPages(
      verrinManifest.pages,
      'VBMBandBatteryPage',
      undefined,
      {
        keepsStore: true,
      },
    );
    dispatch(actions.setEnrollmentStatus(status));
    dispatch(actions.setHasHistoricalData(has));
    act(onToneIngressFromFeed);
    await expect.poll(pageInFront).toEqual({ name, params });
  },
);

describe('the tile', () => {
  const pass = (ms = 1000) => act(() => vi.advanceTimersByTimeAsync(ms));
  const tell = () => act(() => tellUIUpdateListeners(DateTime.utc().toISO()));
  const requests = () => simulatedCloud.service('healthData').requests().length;

  async function show() {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    renderWithDays(<VerrinHomePageTile />);
    await pass();
  }

  test('tells of today, of the next day after midnight, and asks anew when told to', async () => {
    addToneDay(MAYA, '2025-06-13');
    dispatch(actions.setEnrollmentStatus(true));
    await show();
    const figures = () => screen.getByTestId('tile-metadata-container').textContent;
    expect(figures()).toMatch(/Notable moments\d.*Latest\d+:\d\d [AP]M/);

    const before = requests();
    await pass(6000);
    tell();
    await pass(10);
    expect(requests()).toBe(before);
    expect(log.messages().join()).toContain('It is too early to refresh the tone tile');
    await pass(1000);
    tell();
    await pass(10);
    expect(requests()).toBe(before + 1);

    await pass(10 * 3_600_000);
    tell();
    await pass();
    expect(figures()).toMatch(/Notable moments--.*Latest--/);
  });

  test('asks again by itself, if the service has not told at the start', async () => {
    dispatch(actions.setEnrollmentStatus(false));
    await show();
    expect(screen.queryByTestId('vbmHomePageTile')).toBeNull();
    await pass(2 * ONE_MINUTE_MS);
    screen.getByTestId('vbm-tile-learn-more');
  });

  test.each([
    [null, 'vbm-tile-learn-more', 0],
    [false, 'vbm-tile-learn-more', 1],
    [true, 'vbm-tile-start-update', 1],
  ])('with history %j has %s %i times for who is not enrolled', async (has, testID, count) => {
    dispatch(actions.setEnrollmentStatus(false));
    dispatch(actions.setHasHistoricalData(has));
    await show();
    expect(screen.queryAllByTestId(testID)).toHaveLength(count);
    // There is no empty card either.
    expect(screen.queryAllByTestId('vbmHomePageTile')).toHaveLength(count);
  });
});
