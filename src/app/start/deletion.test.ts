import { screen, waitFor } from '@testing-library/react';
import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { findHome, startWith } from '../app.fixtures';

const waiting = () =>
  Object.keys(simulatedPhone.storage.entries()).filter((key) => key.startsWith('outbox:'));

/**
 * The application is killed after the cloud has deleted its data. On the phone, some of Maya's data
 * still wait.
 */
beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  const { createOutbox, withoutUploads } = await launch(async () => ({
    ...(await import('#platform/outbox')),
    ...(await import('#platform/uploads')),
  }));
  await createOutbox({ name: 'weights', content: v.number() }).add(82);
  await withoutUploads('All', async () => {});
});

test('what a killed deletion has left on the phone is gone before home shows, offline too', async () => {
  expect(waiting()).toHaveLength(1);
  simulatedPhone.network.goOffline();
  let finish = () => {};
  const onAppDataDeletionRequested = () => new Promise<void>((resolve) => (finish = resolve));
  await startWith({ ulvetManifest: { onAppDataDeletionRequested } });
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(screen.queryByRole('tab')).toBeNull();
  finish();
  await findHome();
});

test('it goes when its person is back, and nobody else loses anything', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await (await import('#platform/authentication')).Authentication.setCurrentPersonId('person-theo');
  const onAppDataDeletionRequested = vi.fn<() => Promise<void>>();
  await startWith({ ulvetManifest: { onAppDataDeletionRequested } });
  await findHome();
  expect(waiting()).toHaveLength(1);
  expect(onAppDataDeletionRequested).not.toHaveBeenCalled();

  await (await import('#platform/authentication')).Authentication.setCurrentPersonId('person-maya');
  await waitFor(() => expect(waiting()).toEqual([]));
});
