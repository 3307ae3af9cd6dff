import * as v from 'valibot';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication, PersonChangedError } from '#platform/authentication';
import { defineQuery } from '#platform/health-data';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import {
  ClientSideAPIExecutionTimeoutError,
  DataSource,
  DeletionScope,
  isDeletionInProgress,
  MorvaClient,
  NetworkDisconnectedError,
} from './index';

const client = MorvaClient.getInstance();
const service = simulatedCloud.service('healthData');
const stored = (personId = 'person-maya') => simulatedHealthData.privacySettingsOf(personId);
const optIn = () => client.createOrUpdatePrivacySettings('optInForSayra', true);
const usePin = () => client.createOrUpdatePrivacySettings('usePinForSayra', true);

const deletion = {
  deletionScope: DeletionScope.VBM_SESSIONS,
  initiationTime: '2025-06-13T13:00:00.000Z',
};
const startDeletion = () =>
  client.startDataDeletionExecution({ ...deletion, dataSource: DataSource.RIVUZE });

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.invalidateTokenCache();
});

describe('settings', () => {
  test('one change keeps the others as the service has them now', async () => {
    expect(await client.getPrivacySettings()).toEqual({});
    const elsewhere = { vbcOptInCloudStorage: false, optInForSayra: true };
    simulatedHealthData.setPrivacySettings('person-maya', elsewhere);

    const expected = { ...elsewhere, usePinForSayra: true };
    expect(await usePin()).toEqual(expected);
    expect(stored()).toEqual(expected);
    expect(await client.getPrivacySettings()).toEqual(expected);
  });

  test('changes made at once all arrive, also behind one that fails', async () => {
    service.refuse(400, 1);
    const outcomes = await Promise.allSettled([
      client.createOrUpdatePrivacySettings('optInForSayraPinTimeOut', true),
      client.createOrUpdateFullPrivacySettings({ vbcOptInCloudStorage: true }),
      optIn(),
      usePin(),
    ]);

    expect(outcomes[0].status).toBe('rejected');
    expect(stored()).toEqual({
      vbcOptInCloudStorage: true,
      optInForSayra: true,
      usePinForSayra: true,
    });
  });

  test('a change whose answers are slow is stored', async () => {
    vi.useFakeTimers();
    service.delay(25_000);
    const slow = optIn();
    await vi.advanceTimersByTimeAsync(50_000);
    expect(await slow).toEqual({ optInForSayra: true });
  });

  test('a write that ran out of time does not land on a later one', async () => {
    vi.useFakeTimers();
    service.delay(35_000);
    const slow = client.createOrUpdateFullPrivacySettings({}).catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await slow).toBeInstanceOf(ClientSideAPIExecutionTimeoutError);

    service.recover();
    await Promise.all([optIn(), vi.advanceTimersByTimeAsync(9000)]);
    expect(stored()).toEqual({ optInForSayra: true });
  });

  test('changes that wait when the person changes do not become the next one’s', async () => {
    const stop = simulatedPhone.steps.stopAfter('GetPrivacySettings');
    const outcomes = Promise.allSettled([optIn(), usePin()]);
    await stop.reached;
    await Authentication.setCurrentPersonId('person-theo');
    stop.goOn();

    const dropped = { reason: expect.any(PersonChangedError) };
    expect(await outcomes).toMatchObject([dropped, dropped]);
    expect(stored('person-theo')).toBeUndefined();
  });
});

describe('deletions', () => {
  test('a started one is listed, and is through a minute later', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    await startDeletion();
    expect(await client.getDataDeletionExecutions('person-maya')).toEqual({ edges: [deletion] });

    vi.setSystemTime(Date.now() + 60_000);
    expect(await client.getDeletionStatuses('person-maya')).toEqual({
      edges: [{ status: 'SUCCESS' }],
    });
    const statusQuery = defineQuery({
      document: 'query Status { getDataDeletionStatus { status } }',
      answer: v.object({ getDataDeletionStatus: v.object({ status: v.string() }) }),
    });
    expect(await client.getDataDeletionStatus(statusQuery)).toEqual({ status: 'SUCCESS' });
  });

  test.each([
    ['SUBMITTED', true],
    ['IN_PROGRESS', true],
    ['FAIL', true],
    ['SUCCESS', false],
    ['NO_DATA', false],
  ] as const)('%s, of a person who is not current, is in progress: %s', async (status, is) => {
    simulatedHealthData.addDeletion('person-theo', 'ALL_DATA', status);
    unpromised.set('null');
    const { edges } = await client.getDeletionStatuses('person-theo');
    expect(edges.map(isDeletionInProgress)).toEqual([is]);
    expect(await client.getDataDeletionExecutions('person-theo')).toEqual({ edges: [] });
  });

  test('that nobody can read are no sign that none is in progress', async () => {
    const data = { getDataDeletionExecutions: { edges: [{ status: 3 }] } };
    simulatedHealthData.answerNextWith('GetDeletionStatuses', { data });
    await expect(client.getDeletionStatuses('person-theo')).rejects.toThrow('malformed');
  });
});

describe('failures', () => {
  test.each([
    ['reading', () => client.getPrivacySettings()],
    ['writing', optIn],
    ['deleting', startDeletion],
    ['listing', () => client.getDeletionStatuses('person-theo')],
  ])('offline, %s says so', async (_, operation) => {
    await client.getPrivacySettings();
    simulatedPhone.network.goOffline();
    await expect(operation()).rejects.toBeInstanceOf(NetworkDisconnectedError);
  });

  test.each([
    [{ errors: [{ message: 'Not now' }] }, 'Not now'],
    [{ data: null }, 'Unexpected empty result from mutateMorva query'],
  ])('the answer %j is an unknown error with its message', async (body, message) => {
    simulatedHealthData.answerNextWith('StartDataDeletionExecution', body);
    await expect(startDeletion()).rejects.toMatchObject({
      name: 'UnknownApiClientError',
      message: expect.stringContaining(message),
    });
    expect(service.requests()).toHaveLength(1);
    expect(simulatedPhone.log.messages({ level: 'warn', tag: 'Privacy.MorvaClient' })).toEqual([
      expect.stringContaining("from MorvaClient 'startDataDeletionExecution' operation"),
    ]);
  });

  test('a network status that cannot be read does not hide the failure', async () => {
    simulatedPhone.steps.refuse('Network.getStatus');
    service.refuse(500);
    await expect(client.getPrivacySettings()).rejects.toThrow('status code 500');
  });
});
