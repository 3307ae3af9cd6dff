/*
 * Runs the banner together with its stored record and its requests, against a simulated phone,
 * clock and delivery service. Before each test the phone is reset with a person signed in, the
 * banner is rendered and one status update runs. The tests then change the service, clock or
 * storage, usually call loadFeed so that the phone notices, and compare the banner's whole text.
 * The simulators are shared by all tests, so the reset has to come before the render.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedDataDelivery } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import {
  DdsError,
  DsarBanner,
  dsarBannerStatus,
  ensureDataDownloadRequested,
  forgetDataDownload,
} from '../index';
import { ddsRequestId } from './downloadRequests';

const { clock, storage, steps } = simulatedPhone;
const service = simulatedCloud.service('dataDelivery');

const recordKeyOf = (person: string) => `onlyCopy:account.MAYA:person-${person}:dataDownload`;

/**
 * The expected text is compared with textContent, which joins header, body and button without a
 * space. That's why there's none between these parts.
 */
const PREPARING =
  "We're preparing your data" +
  'It may take up to 24 hours for your data to be available for download. ' +
  "We'll let you know when it's ready.";
const READY =
  'Your data is ready' +
  'The data you requested is ready for download. It will be available for 7 days.' +
  'DOWNLOAD NOW';

const ask = () => act(ensureDataDownloadRequested);
const loadFeed = () => act(dsarBannerStatus.updateDsarBannerStatus);
const dismiss = () => fireEvent.click(screen.getByRole('button', { name: 'Dismiss' }));

/**
 * Undefined means that no banner is drawn. The banner's component is imported lazily, so without
 * settling the imports first, a check for no banner could pass merely because it hasn't loaded
 * yet.
 */
async function expectBanner(text: string | undefined) {
  await act(() => vi.dynamicImportSettled());
  await waitFor(() => expect(screen.queryByTestId('dsar-banner')?.textContent).toBe(text));
}

/**
 * Completing changes only the service. The phone learns of it in loadFeed, which also stores the
 * current day as readyOn.
 */
async function becomeReady() {
  simulatedDataDelivery.complete();
  await loadFeed();
  await expectBanner(READY);
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  render(<DsarBanner />);
  await loadFeed();
});

describe('the banner', () => {
  test('says "preparing", then "ready", and goes at the seventh midnight', async () => {
    await expectBanner(undefined);
    await ask();
    await expectBanner(PREPARING);

    await becomeReady();
    fireEvent.click(screen.getByRole('button', { name: 'DOWNLOAD NOW' }));
    expect(simulatedPhone.inAppBrowser.url()).toMatch(/^https:.*\?requestId=request-1$/);

    // Ready on 13 June plus 7 days gives 20 June, 00:00. One minute before that the banner still
    // shows, one minute after it's gone and the record is deleted.
    clock.set('2025-06-19T23:59');
    await loadFeed();
    await expectBanner(READY);

    // The service keeps the copy for some hours longer.
    clock.set('2025-06-20T00:01');
    await loadFeed();
    await expectBanner(undefined);
    expect(storage.get(recordKeyOf('maya'))).toBeNull();
  });

  test('once dismissed, stays away until there is news', async () => {
    await ask();
    await expectBanner(PREPARING);
    dismiss();
    await loadFeed();
    await expectBanner(undefined);

    // Dismissing "preparing" doesn't silence "ready": the flag is dropped when readyOn is first
    // set. A dismissal after that is kept.
    await becomeReady();
    dismiss();
    await loadFeed();
    await expectBanner(undefined);

    // If the request has no id, there's nothing to download.
    const key = recordKeyOf('maya');
    // Without its id the record is no longer final, so the next update asks the service again. As
    // readyOn is already set, the dismissal must survive that answer.
    storage.set(key, storage.get(key)?.replace('request-1', '') ?? '');
    await loadFeed();
    await expectBanner(undefined);
  });

  test('keeps news that arrives while the old one is being dismissed', async () => {
    await ask();
    await expectBanner(PREPARING);
    simulatedDataDelivery.complete();

    // Changes run in turn, so the dismissal of "preparing" waits for this update. By then the
    // stored stage is "ready", which differs from the dismissed one, and nothing is written.
    const update = dsarBannerStatus.updateDsarBannerStatus();
    dismiss();
    await act(() => update);
    await loadFeed();

    await expectBanner(READY);
  });

  test('is never shown to another person, even by an answer that was under way', async () => {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await ask();
    await expectBanner(PREPARING);
    simulatedDataDelivery.complete();
    // Holds the status check midway while the person changes. When it goes on, the person check in
    // refresh throws before anything is written, so neither person's record is touched.
    const stop = steps.stopAfter('data-delivery.simulated.test/requests');
    const update = dsarBannerStatus.updateDsarBannerStatus();
    await stop.reached;

    await act(() => Authentication.setCurrentPersonId('person-theo'));
    expect(screen.queryByTestId('dsar-banner')).toBeNull();
    stop.goOn();
    await act(() => update);

    await expectBanner(undefined);
    expect(storage.get(recordKeyOf('theo'))).toBeNull();

    await act(() => Authentication.setCurrentPersonId('person-maya'));
    await loadFeed();
    await expectBanner(READY);
  });

  test.each([
    [
      'is still being prepared',
      { dsarRequestStatus: 'InProgress', isBannerLoading: 'TRUE' },
      PREPARING,
    ],
    ['is ready', {}, READY],
    ['was ready ten days ago', { completedDate: 'Tue Jun 03 2025' }, undefined],
    ['was dismissed', { isBannerReady: 'FALSE' }, undefined],
    ['was switched off', { isBannerEnabled: 'FALSE' }, undefined],
    ["is another person's", { dsarPersonId: 'person-theo' }, undefined],
  ])('knows what an earlier release has kept of a copy that %s', async (_, differing, text) => {
    // With the service refusing, the text can only come from the values stored under the former
    // keys.
    service.refuse(503);
    const former = {
      dsarPersonId: 'person-maya',
      isBannerEnabled: 'TRUE',
      isBannerLoading: 'FALSE',
      isBannerReady: 'TRUE',
      dsarRequestStatus: 'Completed',
      dsarRequestId: 'request-1',
      completedDate: 'Fri Jun 13 2025',
      ...differing,
    };
    for (const [key, value] of Object.entries(former)) storage.set(key, value);

    await loadFeed();
    await expectBanner(text);
  });

  test('stays as it is while the service fails, and goes with a request that is no more', async () => {
    await ask();
    service.refuse(503, 2);
    await loadFeed();
    await expectBanner(PREPARING);

    // This record has no readyOn, so it can't expire on the phone. It's removed because the
    // service now answers that no request exists.
    clock.jump(9 * ONE_DAY_MS);
    await loadFeed();
    await expectBanner(undefined);
  });

  test('leaves nothing behind when it is forgotten', async () => {
    await ask();
    await becomeReady();
    // A former key is added because removal has to clear both forms: once the record is gone,
    // reading falls back to the former keys.
    storage.set('dsarPersonId', 'person-maya');

    await act(forgetDataDownload);

    await expectBanner(undefined);
    expect(JSON.stringify(storage.entries())).not.toMatch(/dsar|dds|dataDownload/);
  });
});

describe('a request', () => {
  test('that exists is not made twice: its banner returns, with the old date', async () => {
    await ask();
    const receipt = storage.get(ddsRequestId);
    expect(receipt).toMatch(/^request-1,\d{13}$/);
    await becomeReady();
    dismiss();
    // Asking on 15 June finds the existing request, so readyOn stays at 13 June and only the
    // dismissal is cleared. The banner therefore ends on 20 June, not on 22 June.
    clock.jump(2 * ONE_DAY_MS);

    await ask();
    await loadFeed();

    await expectBanner(READY);
    expect(simulatedDataDelivery.requests()).toHaveLength(1);
    expect(storage.get(ddsRequestId)).toBe(receipt);
    clock.set('2025-06-20T00:01');
    await loadFeed();
    await expectBanner(undefined);
  });

  test("does not inherit an earlier one's expiry", async () => {
    await ask();
    await becomeReady();
    // On 21 June the old request is past its end. If the new one kept readyOn from 13 June, the
    // next update would delete it at once, so it has to start without a date.
    clock.jump(8 * ONE_DAY_MS);

    await ask();
    await loadFeed();
    await expectBanner(PREPARING);

    await becomeReady();
  });

  test('waits for a slow service, which it asks once', async () => {
    vi.useFakeTimers();
    // The check and the request take 6 seconds each, 12 in all, which fits in the 13 seconds
    // advanced below.
    service.delay(6000);
    const request = ensureDataDownloadRequested();
    await act(() => vi.advanceTimersByTimeAsync(13_000));
    await request;
    expect(service.requests().map(({ method }) => method)).toEqual(['GET', 'POST']);
  });

  test('gets over a failure that passes', async () => {
    // Stopping after the status check makes the single refusal hit the request that follows, not
    // the check.
    const stop = steps.stopAfter('data-delivery.simulated.test/requests');
    const request = ensureDataDownloadRequested();
    await stop.reached;
    service.refuse(503, 1);
    stop.goOn();
    await request;
    expect(simulatedDataDelivery.requests()).toHaveLength(1);
  });

  test('that is refused raises no banner, and needs no more than the status 200', async () => {
    const stop = steps.stopAfter('data-delivery.simulated.test/requests');
    // The rejection is turned into a value at once, so it's already handled while the test is
    // still waiting for the stop.
    const failure = ensureDataDownloadRequested().catch((error: unknown) => error);
    await stop.reached;
    service.refuse(500);
    stop.goOn();

    expect(await failure).toBeInstanceOf(DdsError);
    expect(await failure).toMatchObject({ statusCode: 500 });
    await expectBanner(undefined);

    service.recover();
    // A request counts as made by its status code alone. If the answer has no id, just the receipt
    // is skipped.
    unpromised.set('left out');
    await ensureDataDownloadRequested();
    await loadFeed();
    await expectBanner(PREPARING);
  });
});
