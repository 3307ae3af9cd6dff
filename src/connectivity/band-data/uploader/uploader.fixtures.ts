import { vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { band, clock } = simulatedPhone;

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * Prepares a phone on which Maya's band has recorded the last hour of her night. There is data for
 * all seven mutations.
 */
export function preparePhone(): void {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  clock.set('2025-06-13T06:30');
  band.pair();
  clock.set('2025-06-13T07:30');
}

/** Waits until all traces have ended, for a minute at most. */
export async function letTracesEnd(): Promise<void> {
  const isUnderWay = () => band.traces().some(({ phase }) => phase !== 'ended');
  await pass(250);
  for (let turn = 0; turn < 240 && isUnderWay(); turn += 1) await pass(250);
}

/** Starts the application with the uploader alone. */
export async function startUploader() {
  const app = await launch(async () => ({
    ...(await import('#native')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/uploads')),
    ...(await import('#connectivity/band-data')),
  }));
  const { NativeSyncOrchestrator, Authentication, startBandDataUpload } = app;
  startBandDataUpload();

  function requestSync() {
    NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST').catch(() => {});
  }

  async function sync() {
    requestSync();
    await letTracesEnd();
  }

  return {
    requestSync,
    sync,
    startBandDataUpload,
    deleteRefused: app.deleteRefused,
    ensureNothingRefused: app.ensureNothingRefused,
    withoutUploads: app.withoutUploads,
    become: Authentication.setCurrentPersonId,
  };
}

export const lastStatus = () => band.traces().at(-1)?.latestEvent?.overallStatus;

/** The band's records at the service. */
export const storedOf = (personId = 'person-maya') =>
  simulatedHealthData.recordsOf(personId).filter(({ dataSource }) => dataSource.type === 'Rossel');

/** The records without the fields that differ from one sync to another. */
export const contentsOf = (personId?: string) =>
  storedOf(personId).map((record) => ({ ...record, timesWritten: 0, workflowInvocationTime: '' }));

export const typesSentAgain = () => [
  ...new Set(storedOf().flatMap(({ type, timesWritten }) => (timesWritten > 1 ? type : []))),
];
