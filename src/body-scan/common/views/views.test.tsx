import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { initializeStatumFromManifests } from '#core/store';
import { pfpManifest } from '#manifest/fitness-plan';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { fatFreeMassIndex, manualWeightEntry } from '../../features';
import { rivuzeVbcManifest } from '../../manifest';
import {
  canSkipTwirlDisclaimer,
  ImpressionsTracker,
  Privacy,
  ProfileRestrictionModal,
  useShouldShowPrivacy,
  useVbcSwitches,
  VbcSecondaryMetric,
  VbcTitleHeader,
} from './index';

const { analytics, build, experiments, gates } = simulatedPhone;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
});

test('a page shows what the person has, and nothing before that is known', async () => {
  experiments.setTreatment(manualWeightEntry.featureName, 'T1');
  experiments.setTreatment(fatFreeMassIndex.featureName, 'C');
  const { result } = renderHook(useVbcSwitches);
  expect(result.current).toBeUndefined();
  await waitFor(() =>
    expect(result.current).toMatchObject({ mweFeatureEnabled: true, isFfmiEnabled: false }),
  );
});

test('whoever has no plan waits for no answer about one', async () => {
  initializeStatumFromManifests({ pfpDomain: pfpManifest });
  simulatedCloud.service('recommendations').silence();
  experiments.setTreatment(fatFreeMassIndex.featureName, 'T1');
  const { result } = renderHook(useVbcSwitches);
  await waitFor(() => expect(result.current?.isFfmiEnabled).toBe(true));
});

test('a store build shows the privacy section to everybody, and others to testers', async () => {
  const shown = renderHook(useShouldShowPrivacy).result;
  await waitFor(() => expect(shown.current).toBe(false));

  build.setType('store');
  simulatedCloud.service('gating').refuse(503);
  const shownInStore = renderHook(useShouldShowPrivacy).result;
  await waitFor(() => expect(shownInStore.current).toBe(true));
});

test('only alpha testers have to accept the disclaimer', async () => {
  expect(await canSkipTwirlDisclaimer()).toBe(true);
  gates.grant({ programs: ['Alpha'] });
  featureGateHandler.clearFeatureMap();
  expect(await canSkipTwirlDisclaimer()).toBe(false);
});

test('the privacy section leads to the questions, once their address is known', async () => {
  const Page = () => <Privacy mweFeatureEnabled />;
  const { pageInFront } = await renderPages(
    { ...rivuzeVbcManifest.pages, Page: { screen: Page } },
    'Page',
  );
  expect(screen.getByText(/weight that you enter by hand/)).toBeDefined();

  const link = screen.getByTestId('MorePrivacy');
  await waitFor(() => expect(link.getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(link);
  await waitFor(() => expect(pageInFront().name).toBe('RivuzeVbcCorvaneWebView'));
  expect(pageInFront().params).toMatchObject({ uri: 'https://pages.simulated.test/privacy' });
});

test("the header's cross goes one page back", async () => {
  const Page = () => <VbcTitleHeader title="Get ready" />;
  const { pageNames } = await renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    beneath: ['Feed', 'Hub'],
  });
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(pageNames()).toEqual(['Feed', 'Hub']));
});

const metric = { prefixUnit: false, valueUnitPairs: [{ value: '23.4', unit: '%' }] } as const;

test('a metric is a link only where it leads on', () => {
  const onPress = vi.fn<() => void>();
  const { rerender } = render(
    <VbcSecondaryMetric
      metricLabel="Body fat"
      numberLockupFormatProps={{ ...metric, valueUnitPairs: [...metric.valueUnitPairs] }}
      onPress={onPress}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Body fat' }));
  expect(onPress).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByTestId('vbc-secondary-metric-value'));
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(
    <VbcSecondaryMetric
      metricLabel="Body fat"
      numberLockupFormatProps={{ ...metric, valueUnitPairs: [...metric.valueUnitPairs] }}
    />,
  );
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('Body fat')).toBeDefined();
});

test('a restriction is reported only while its sheet shows', async () => {
  const sheet = (visible: boolean) => (
    <ProfileRestrictionModal visible={visible} onDismiss={() => {}} profileRestrictionType="age" />
  );
  const { rerender } = render(sheet(false));
  rerender(sheet(true));
  expect(await screen.findByText('Body scan is for adults')).toBeDefined();
  await waitFor(() =>
    expect(analytics.events('vbc_profile_restriction')).toMatchObject([
      { attributes: { restrictionType: 'age' } },
    ]),
  );
});

test('content is reported once when its end has come into view, and again after a change', async () => {
  vi.useFakeTimers();
  let bottom = 900;
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(
    () => new DOMRect(0, bottom - 950, 390, 950),
  );
  const tracker = (text: string) => (
    <ImpressionsTracker componentName="accuracy">
      <Text>{text}</Text>
    </ImpressionsTracker>
  );
  const reported = () => analytics.events('page_impression').length;
  const pass = () => act(() => vi.advanceTimersByTimeAsync(2000));

  const { rerender, unmount } = render(tracker('first'));
  await pass();
  expect(reported()).toBe(0);
  bottom = 800;
  await pass();
  expect(reported()).toBe(1);

  rerender(tracker('second'));
  await pass();
  expect(reported()).toBe(2);

  rerender(tracker('third'));
  unmount();
  await pass();
  expect(reported()).toBe(2);
});
