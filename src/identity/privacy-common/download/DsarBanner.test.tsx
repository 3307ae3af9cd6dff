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

const { clock, storage, steps } = simulatedPhone;
const service = simulatedCloud.service('dataDelivery');

const recordOf = (person: string) =>
  storage.get(`onlyCopy:account.MAYA:person-${person}:dataDownload`) ?? '';

const PREPARING = "We're preparing your data";
const READY = 'Your data is ready';

const ask = () => act(ensureDataDownloadRequested);
const loadFeed = () => act(dsarBannerStatus.updateDsarBannerStatus);
const dismiss = () => fireEvent.click(screen.getByRole('button', { name: 'Dismiss' }));

async function expectBanner(header: string | undefined) {
  await act(() => vi.dynamicImportSettled());
  await waitFor(() =>
    expect(screen.queryByText(/preparing your data|data is ready/)?.textContent).toBe(header),
  );
}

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
    expect(recordOf('maya')).toContain('Fri Jun 13 2025');
    fireEvent.click(screen.getByRole('button', { name: 'DOWNLOAD NOW' }));
    expect(simulatedPhone.inAppBrowser.url()).toMatch(/^https:.*\?requestId=request-1$/);

    clock.set('2025-06-19T23:59');
    await loadFeed();
    await expectBanner(READY);

    // The service has the copy for some hours more: it must not be written back.
    clock.set('2025-06-20T00:01');
    await loadFeed();
    await loadFeed();
    await expectBanner(undefined);
    expect(recordOf('maya')).not.toContain('dsarRequestStatus');
  });

  test('once dismissed, stays away until there is news', async () => {
    await ask();
    await expectBanner(PREPARING);
    dismiss();
    await loadFeed();
    await expectBanner(undefined);

    await becomeReady();
    dismiss();
    await loadFeed();
    await expectBanner(undefined);
  });

  test('keeps news that arrives while the old one is being dismissed', async () => {
    await ask();
    await expectBanner(PREPARING);
    simulatedDataDelivery.complete();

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
    const stop = steps.stopAfter('data-delivery.simulated.test/requests');
    const update = dsarBannerStatus.updateDsarBannerStatus();
    await stop.reached;

    await act(() => Authentication.setCurrentPersonId('person-theo'));
    expect(screen.queryByTestId('dsar-banner')).toBeNull();
    stop.goOn();
    await act(() => update);

    await expectBanner(undefined);
    expect(recordOf('theo')).toBe('');

    await act(() => Authentication.setCurrentPersonId('person-maya'));
    await loadFeed();
    await expectBanner(READY);
  });

  test('tells of a copy of another phone for as long as the service has it', async () => {
    await ask();
    await becomeReady();
    clock.set('2025-06-19T15:00');
    await act(forgetDataDownload);
    await loadFeed();
    await expectBanner(READY);

    clock.set('2025-06-21T15:00');
    await loadFeed();
    await expectBanner(undefined);
  });

  test('hears a day later of what was asked for on another phone', async () => {
    const before = recordOf('maya');
    await ask();
    storage.set('onlyCopy:account.MAYA:person-maya:dataDownload', before);
    clock.jump(ONE_DAY_MS);
    await becomeReady();
  });

  test('of an earlier release is taken over by its owner', async () => {
    simulatedPhone.reset({ signedIn: true });
    const former = {
      dsarPersonId: 'person-maya',
      isBannerEnabled: 'TRUE',
      isBannerLoading: 'FALSE',
      isBannerReady: 'TRUE',
      dsarRequestStatus: 'Completed',
      dsarRequestId: 'request-1',
      completedDate: 'Fri Jun 13 2025',
    };
    for (const [key, text] of Object.entries(former)) storage.set(key, text);
    await loadFeed();
    await expectBanner(READY);
    expect(storage.get('dsarRequestId')).toBeNull();
  });

  test('stays as it is while the service fails, and goes with a request that is no more', async () => {
    await ask();
    service.refuse(503, 1);
    await loadFeed();
    await expectBanner(PREPARING);

    clock.jump(9 * ONE_DAY_MS);
    await loadFeed();
    await expectBanner(undefined);
  });

  test('leaves nothing behind when it is forgotten', async () => {
    await ask();
    await becomeReady();

    await act(forgetDataDownload);

    await expectBanner(undefined);
    expect(JSON.stringify(storage.entries())).not.toMatch(/dsar|dds|completedDate/);
  });
});

describe('a request', () => {
  test('that exists is not made twice: its banner returns, with the old date', async () => {
    await ask();
    const readReceipt = () => /request-1,\d+/.exec(recordOf('maya'))?.[0];
    const receipt = readReceipt();
    expect(receipt).toBeDefined();
    await becomeReady();
    dismiss();
    clock.jump(2 * ONE_DAY_MS);

    await ask();
    await loadFeed();

    await expectBanner(READY);
    expect(readReceipt()).toBe(receipt);
    expect(recordOf('maya')).toContain('Fri Jun 13 2025');
  });

  test("does not inherit an earlier one's expiry", async () => {
    await ask();
    await becomeReady();
    clock.jump(8 * ONE_DAY_MS);

    await ask();
    await loadFeed();
    await expectBanner(PREPARING);

    await becomeReady();
    expect(recordOf('maya')).toContain('Sat Jun 21 2025');
  });

  test('waits for a slow service, which it asks once', async () => {
    vi.useFakeTimers();
    service.delay(6000);
    const request = ensureDataDownloadRequested();
    await act(() => vi.advanceTimersByTimeAsync(13_000));
    await request;
    // After the banner's own question.
    expect(service.requests().map(({ method }) => method)).toEqual(['GET', 'GET', 'POST']);
  });

  test('that is refused raises no banner, and needs no more than the status 200', async () => {
    const stop = steps.stopAfter('data-delivery.simulated.test/requests');
    const failure = ensureDataDownloadRequested().catch((error: unknown) => error);
    await stop.reached;
    service.refuse(500);
    stop.goOn();

    expect(await failure).toBeInstanceOf(DdsError);
    expect(await failure).toMatchObject({ statusCode: 500 });
    await expectBanner(undefined);

    service.recover();
    unpromised.set('left out');
    await ensureDataDownloadRequested();
    await loadFeed();
    await expectBanner(PREPARING);
  });
});
