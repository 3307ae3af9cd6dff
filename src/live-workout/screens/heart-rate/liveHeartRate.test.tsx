/*
 * Runs the live page and the developer page against a simulated phone and band, under fake timers.
 * Samples travel from the band as connectivity events through the live fitness processing to the
 * page, while the band's status and presence are set directly in the store. The tests then read
 * what a screen reader would find, and the analytics and metrics that the phone has collected.
 * Time moves only when a test advances it, so the exact waits matter.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { processLiveFitnessData } from '#connectivity/live-fitness';
import { back, navigateByName } from '#core/navigation';
import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { addConnectivityEventListener, type DeviceInformation } from '#native';
import { range } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import LiveHeartRateDebugPage from '../developer/LiveHeartRateDebugPage';
import LiveHeartRateLivePage from './LiveHeartRateLivePage';

const { analytics, band, metrics } = simulatedPhone;

/**
 * The async variant also lets promises settle between timers, and act applies the React updates
 * they cause before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Matches both '150 beats per minute' and 'No heart rate'. A search by role skips hidden elements,
 * so undefined means that the whole layer is hidden, not that the pulse is missing.
 */
const heartRate = () =>
  screen.queryByRole('group', { name: /heart rate|beats per minute/ })?.getAttribute('aria-label');
const waiting = () => screen.queryByRole('progressbar', { name: 'Waiting for your heart rate' });
/**
 * The error text stays mounted, and a search by text finds it even when hidden. The nearest hidden
 * ancestor tells the difference: null means that the message is showing.
 */
const trouble = () => screen.getByText(/We can't read your heart rate/).closest('[aria-hidden]');

/**
 * Changes only the presence in the store. The tests use band.wear instead to stop the samples
 * while the store still holds the old presence.
 */
function wear(devicePresence: DeviceInformation['devicePresence']) {
  dispatch(commonAccessorySetDeviceInformation({ ...band.deviceInformation(), devicePresence }));
}

/**
 * The store is kept so that what a test dispatched before opening still holds. 'Other' gives the
 * tests a page to navigate to.
 */
async function openPage(ingressIdentifier?: string) {
  const pages = { LiveHeartRateLivePage: { screen: LiveHeartRateLivePage } };
  await renderPages(
    pages,
    'LiveHeartRateLivePage',
    { ingressIdentifier },
    { keepsStore: true, otherPages: ['Other'] },
  );
  // By then, the page's layers have changed, and the first sample has arrived.
  await pass(1500);
}

// Fake timers come first, so that everything started afterwards uses them. The store must be
// initialized before the dispatches that put a connected band on the wrist.
beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  dispatch(commonAccessorySetStatus('Connected'));
  wear('ACTIVE');
  band.setHeartRate(150);
  onTestFinished(
    addConnectivityEventListener(({ payloadType, payloadValue }) => {
      // Without this link, the band's events would never reach the page's listener in these tests.
      // Adding the listener returns its own removal, which runs when the test ends.
      if (payloadType === 'LiveFitnessDataEvent') processLiveFitnessData(payloadValue);
    }),
  );
});

describe('a heart rate', () => {
  test('is gone five seconds after the last sample, and back with the next', async () => {
    await openPage();
    expect(heartRate()).toBe('150 beats per minute, high intensity');

    // Samples stop, but the store still says Connected. After 4 seconds the last one is within its
    // five, and after 6 it's too old, which is counted once.
    band.wear(false);
    await pass(4000);
    expect(heartRate()).toBe('150 beats per minute, high intensity');
    await pass(2000);
    expect(heartRate()).toBe('No heart rate');
    expect(metrics.values('dataStale', 'Count')).toEqual([1]);

    band.wear(true);
    band.setHeartRate(80);
    await pass(1500);
    expect(heartRate()).toBe('80 beats per minute, low intensity');
  });

  test('proves a band connected whose state is not known yet, as long as it is fresh', async () => {
    // An unknown presence leaves the state at loading, and only a fresh sample raises it to
    // connected. Once that sample is too old, the page waits again. Nothing is counted as stale,
    // as the store never said that the band could measure.
    wear('UNKNOWN');
    await openPage();
    expect(heartRate()).toBe('150 beats per minute, high intensity');
    expect(waiting()).toBeNull();

    band.wear(false);
    await pass(6000);
    expect(waiting()).not.toBeNull();
    expect(metrics.values('dataStale', 'Count')).toEqual([]);
  });

  test('gives way to what to do once the band has left the wrist', async () => {
    await openPage();
    expect(trouble()?.getAttribute('aria-hidden')).toBe('true');

    // No time passes after this, so the checks show that the layers' hidden flags change at once
    // and don't wait for the fades.
    act(() => wear('INACTIVE'));
    expect(trouble()).toBeNull();
    expect(heartRate()).toBeUndefined();
  });

  test('is asked for only while the page is in front', async () => {
    await openPage();
    expect(band.state().live).not.toBeNull();

    await act(async () => navigateByName('Other'));
    await pass(500);
    expect(band.state().live).toBeNull();

    await act(async () => back());
    await pass(500);
    expect(band.state().live).not.toBeNull();
  });
});

describe('a visit', () => {
  // Pairs each action with its reason code, or with its duration where there is no code, as for
  // 'Leave'.
  const workflow = () =>
    analytics
      .events('WORKFLOW')
      .map(({ attributes, metrics: { duration } }) => [
        attributes.action,
        attributes.reasonCode ?? duration,
      ]);

  test('that began without a heart rate says so at each change', async () => {
    // The visit starts in the error state, so its first heart rate counts under the latency name
    // with an initial error and not under the usual one.
    wear('INACTIVE');
    await openPage('LiveHeartRateIngressActivityCarousel');
    act(() => wear('ACTIVE'));
    await pass(1500);
    // Leaving ends the visit after 3000 ms: 1500 spent in openPage and 1500 after the band was put
    // on. The 100 ms that follow aren't part of it.
    await act(async () => navigateByName('Other'));
    await pass(100);

    expect(workflow()).toEqual([
      ['Disconnect', '{"devicePresence":0,"accessoryStatus":1}'],
      ['Disconnect', '{"devicePresence":1,"accessoryStatus":1}'],
      ['Leave', 3000],
    ]);
    expect(analytics.events('INTERACTION')).toMatchObject([
      { attributes: { ingress: 'activity_carousel' }, metrics: { wristPresence: 0 } },
    ]);
    const latencies = (name: string) => metrics.values(`LiveHeartRate.${name}`, 'Latency');
    expect(latencies('firstHeartRateFromComponentWithInitialError')).toHaveLength(1);
    expect(latencies('firstHeartRateFromComponent')).toEqual([]);
  });

  test('notes how the help was closed', async () => {
    await openPage();
    // The second of waiting lets the sheet open or close before the next button is looked up.
    const press = (name: string) => {
      fireEvent.click(screen.getByRole('button', { name }));
      return pass(1000);
    };
    await press('About live heart rate');
    await press('Got it');
    await press('About live heart rate');
    await press('Close');

    // Interactions without an object name, such as the one for the visit itself, are dropped here.
    const pressed = analytics
      .events('INTERACTION')
      .flatMap(({ attributes }) => attributes.objectName ?? []);
    expect(pressed).toEqual(['InfoIconWhite', 'Got it', 'InfoIconWhite', 'X']);
  });
});

test('the developer page keeps the ten latest readings', async () => {
  await renderPages({ Debug: { screen: LiveHeartRateDebugPage } }, 'Debug', undefined, {
    keepsStore: true,
  });
  fireEvent.click(screen.getByRole('tab', { name: 'Data' }));
  // Sets twelve pulses, 60 to 71, one second apart, which is more than the list may hold. The
  // newest must be the last row.
  for (const heartRateNow of range(60, 72)) {
    band.setHeartRate(heartRateNow);
    await pass(1000);
  }

  const rows = screen.getAllByRole('listitem').map((row) => row.textContent);
  expect(rows).toHaveLength(10);
  expect(rows.at(-1)).toContain('71 bpm');
});
