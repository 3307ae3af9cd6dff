import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { STORE_REVIEW_COHORTIX_ID } from '#platform/configuration';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import {
  CorvaneReviewBottomSheet,
  CorvaneReviewSettingsIngress,
  featureReleaseGating,
  registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker,
  shouldShowSettingsCorvaneReview,
  storeRateThisAppActionsTracker,
} from './index';

const { experiments, metrics, build, alerts, appState, clock, storage } = simulatedPhone;

const KEY = 'rateThisAppActionsTracker';
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 50));

test.each([
  ['qzv', 'DeviceSettingsWidget', 'RIVUZE_APP_PLATFORM_438646'],
  ['rossel', 'CorvaneReviewBottomSheet', 'RIVUZE_APP_PLATFORM_438638'],
  ['OrvelSolvy', 'DeviceSettingsWidget', 'RIVUZE_APP_PLATFORM_565152'],
  ['OrvelSolvy', 'CorvaneReviewBottomSheet', 'RIVUZE_APP_PLATFORM_565161'],
] as const)('%s, %s: released by "T1" of %s', async (family, placement, experimentId) => {
  experiments.setTreatment(experimentId, 'T2');
  expect(await featureReleaseGating(family, placement)).toBe(false);
  experiments.setTreatment(experimentId, 'T1');
  expect(await featureReleaseGating(family, placement)).toBe(true);
});

test("an unknown device and a tester's build ask no experiment", async () => {
  expect(await shouldShowSettingsCorvaneReview('constructor')).toBe(false);
  build.setType('beta');
  expect(await shouldShowSettingsCorvaneReview('qzv')).toBe(false);
  expect(experiments.triggers()).toEqual([]);
});

test.each([
  ['OrvelSolvy', 0, 'SuccessRate', 1],
  ['unsold', 0, 'NoURL', 0],
  ['OrvelSolvy', 1, 'NetworkError', 0],
])('the row for %s, after %i refusals, counts %s', async (family, refusals, metric, opened) => {
  while (toastApi.get().toast.length > 0) toastApi.pop();
  simulatedCloud.service('deviceReview').refuse(500, refusals);
  const navigateToWebview = vi.fn();
  render(CorvaneReviewSettingsIngress(family, navigateToWebview));
  await userEvent.click(screen.getByTestId('settings_device_page_corvane_review'));

  await waitFor(() => expect(metrics.values('CorvaneReviewGeneral', metric)).toEqual([1]));
  expect(navigateToWebview).toHaveBeenCalledTimes(opened);
  // Either the page opens, or a toast explains why it doesn't.
  expect(toastApi.get().toast).toHaveLength(1 - opened);
  expect(metrics.values('CorvaneReviewSettingsSection', 'PressCount')).toEqual([1]);
  expect(metrics.values('CorvaneReviewSettingsSection', 'NavigateSuccess')).toHaveLength(opened);
});

test('the review page opens though its address takes 6 s', async () => {
  vi.useFakeTimers();
  simulatedCloud.service('deviceReview').delay(6000);
  const navigateToWebview = vi.fn();
  render(CorvaneReviewSettingsIngress('rossel', navigateToWebview));
  fireEvent.click(screen.getByTestId('settings_device_page_corvane_review'));
  await act(() => vi.advanceTimersByTimeAsync(7000));
  expect(navigateToWebview).toHaveBeenCalledOnce();
});

test('the sheet leads a regular user to the review page, and no request follows it', async () => {
  simulatedPhone.reset({ paired: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  experiments.setTreatment('RIVUZE_APP_PLATFORM_438638', 'T1');
  experiments.setTreatment(STORE_REVIEW_COHORTIX_ID, 'T1');
  storage.set(KEY, JSON.stringify({ daysOfUse: 7 }));
  const show = () =>
    renderPages({ Home: { screen: CorvaneReviewBottomSheet } }, 'Home', undefined, {
      otherPages: ['RivuzeWebView'],
    });

  const { pageInFront } = await show();
  await userEvent.click(await screen.findByRole('button', { name: 'Write a review' }));
  await waitFor(() =>
    expect(pageInFront().params).toMatchObject({ uri: expect.stringMatching(/review\/rossel$/) }),
  );

  cleanup();
  await show();
  storeRateThisAppActionsTracker('hasUserOpenedADomainPage', true);
  await aMoment();
  expect(metrics.values('CorvaneReviewBottomSheet', 'PopUpCount')).toEqual([1]);
  expect(alerts.current()).toBeFalsy();
});

test('a rating is asked for once, at an action on the seventh day of use', async () => {
  async function comeBack(afterMs: number) {
    appState.set('background');
    clock.set(Date.now() + afterMs);
    appState.set('active');
    storeRateThisAppActionsTracker('hasUserOpenedADomainPage', true);
    await aMoment();
  }
  storage.set(KEY, '{');
  experiments.setTreatment(STORE_REVIEW_COHORTIX_ID, 'T1');
  registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker();

  for (const days of [0, 1, 1, 0, 1, 1, 1]) await comeBack(days * ONE_DAY_MS);
  expect(alerts.current()).toBeFalsy();

  await comeBack(ONE_DAY_MS);
  alerts.press('Rate Orvel');
  await waitFor(() =>
    expect(simulatedPhone.links.opened()).toEqual([simulatedSettings.appUpdateStoreAddressAndroid]),
  );

  await comeBack(ONE_DAY_MS);
  expect(alerts.current()).toBeFalsy();
});
