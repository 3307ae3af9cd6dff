import { act, renderHook, waitFor } from '@testing-library/react';
import { use } from 'react';
import { expect, test, vi } from 'vitest';

import type { FeatureNotification } from '#platform/configuration';
import { ANSWER_LIMIT_MS, FetchConsts, timeout } from '#platform/utilities';
import { gatesOf } from '#simulator/cloud';
import { registerDevice } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { launchGates, launchWithoutHandler, service, signInAs, type App } from './gates.fixtures';

const { gates, network, steps, clock } = simulatedPhone;

async function treatmentOf(app: App, name: string) {
  const { treatmentData } = await app.getFeatureTreatments({ features: [{ name }] });
  return treatmentData[name];
}

function listen(app: App, featureName: string) {
  const heard: (string | undefined)[] = [];
  const handler = ({ treatment }: FeatureNotification) => void heard.push(treatment);
  app.addFeatureNotificationHandler(featureName, handler);
  return { heard, stop: () => app.removeFeatureNotificationHandler(featureName, handler) };
}

test('answers the features asked for that have a treatment, in one request for all', async () => {
  const app = await launchGates();
  gates.setTreatment('Tiles', 'T2');
  gates.setTreatment('Withdrawn', null);
  const features = ['Tiles', 'Withdrawn', 'Unknown', 'constructor'].map((name) => ({ name }));

  const [answer] = await Promise.all([
    app.getFeatureTreatments({ features }),
    app.isForQAProgram(),
  ]);
  await treatmentOf(app, 'Tiles');

  expect(answer).toEqual({ treatmentData: { Tiles: 'T2' } });
  expect(service.requests()).toHaveLength(1);
});

test.each([
  ['offline', () => network.goOffline()],
  ['refusing', () => service.refuse(503)],
  ['answering nonsense', () => service.answerNonsense()],
  ['silent', () => service.silence()],
])('%s: a refresh rejects, and a question gets the last answer', async (_, breakIt) => {
  const app = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  vi.useFakeTimers();
  async function outcomeOf(call: Promise<unknown>) {
    const outcome = call.catch((error: Error) => error.name);
    const late = vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS).then(() => 'late');
    return Promise.race([outcome, late]);
  }

  breakIt();
  expect(await outcomeOf(treatmentOf(app, 'Tiles'))).toBeUndefined();

  service.recover();
  network.goOnline();
  await app.refreshFeatureTreatments('all');

  breakIt();
  expect(await outcomeOf(app.refreshFeatureTreatments('all'))).toBe('GatingServiceError');
  expect(await outcomeOf(treatmentOf(app, 'Tiles'))).toBe('T1');
});

test('who has no answer yet waits for a slow one', async () => {
  const app = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  vi.useFakeTimers();
  service.delay(ANSWER_LIMIT_MS - 1000);

  const asked = treatmentOf(app, 'Tiles');
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);
  expect(await asked).toBe('T1');
});

test('who knows the last answer has it at once, and the new one as soon as it comes', async () => {
  const first = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  await treatmentOf(first, 'Tiles');
  await vi.waitFor(() =>
    expect(simulatedPhone.storage.get('personRecord:assignments')).toBeTruthy(),
  );

  vi.useFakeTimers();
  service.delay(6000);
  gates.setTreatment('Tiles', 'T2');
  const app = await launchGates({ onSamePhone: true });
  const { heard } = listen(app, 'Tiles');
  app.initFeatureUpdated();
  expect([await treatmentOf(app, 'Tiles'), heard]).toEqual(['T1', ['T1']]);

  await vi.advanceTimersByTimeAsync(6000);
  expect([await treatmentOf(app, 'Tiles'), heard]).toEqual(['T2', ['T1', 'T2']]);

  network.goOffline();
  network.goOnline();
  expect(await treatmentOf(app, 'Tiles')).toBe('T2');
});

test('after a push the new answer is waited for, until one question had to do without it', async () => {
  const app = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  app.initFeatureUpdated();
  expect(await treatmentOf(app, 'Tiles')).toBe('T1');

  vi.useFakeTimers();
  service.delay(3000);
  gates.setTreatment('Tiles', 'T2');
  const asked = treatmentOf(app, 'Tiles');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await asked).toBe('T2');

  service.silence();
  gates.setTreatment('Tiles', 'T3');
  const askedInVain = timeout(treatmentOf(app, 'Tiles'), FetchConsts.DEFAULT_TIMEOUT);
  await vi.advanceTimersByTimeAsync(FetchConsts.DEFAULT_TIMEOUT);
  expect([await askedInVain, await treatmentOf(app, 'Tiles')]).toEqual(['T2', 'T2']);
});

test('a refused token is replaced, once', async () => {
  const app = await launchGates();
  service.refuse(403);
  await expect(app.refreshFeatureTreatments('all')).rejects.toThrow('403');

  const tokens = service.requests().map(({ headers }) => headers.authorization);
  expect(tokens).toHaveLength(2);
  expect(tokens[0]).not.toBe(tokens[1]);
});

test('a refresh brings the treatments of the band that has just been linked', async () => {
  const app = await launchGates();
  expect(await treatmentOf(app, 'OOBEOTADeviceSpecificContent')).toBe('C');

  registerDevice({
    accountId: 'maya',
    namespace: 'B7QK4M2XW9TPLN',
    identifier: 'ORV1',
    deviceSoftwareVersion: '120',
  });
  await app.refreshFeatureTreatments('all');

  expect(await treatmentOf(app, 'OOBEOTADeviceSpecificContent')).toBe('T2');
  expect(await treatmentOf(app, 'BandSpecificOOBEWorkflows')).toBe('T1');
});

test('a handler hears the first treatment and each change, until it is removed', async () => {
  const app = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  app.addFeatureNotificationHandler('Tiles', () => {
    throw new Error('A handler with a fault');
  });
  const early = listen(app, 'Tiles');
  app.initFeatureUpdated();
  await vi.waitFor(() => expect(early.heard).toEqual(['T1']));

  const late = listen(app, 'Tiles');
  await app.refreshFeatureTreatments(['Tiles']);
  gates.setTreatment('Tiles', 'T2');
  await vi.waitFor(() => expect(early.heard).toEqual(['T1', 'T2']));

  early.stop();
  gates.setTreatment('Tiles', null);
  await vi.waitFor(() => expect(late.heard).toEqual(['T1', 'T2', undefined]));
  expect(early.heard).toEqual(['T1', 'T2']);
});

test('catches up after a failed start, a time offline and a long time away', async () => {
  const app = await launchGates();
  vi.useFakeTimers();
  gates.setTreatment('Tiles', 'T1');
  const { heard } = listen(app, 'Tiles');

  service.refuse(503, 1);
  app.initFeatureUpdated();
  await vi.advanceTimersByTimeAsync(61_000);
  await vi.waitFor(() => expect(heard).toEqual(['T1']));

  network.goOffline();
  gates.setTreatment('Tiles', 'T2');
  network.goOnline();
  await vi.waitFor(() => expect(heard).toEqual(['T1', 'T2']));

  simulatedPhone.appState.set('background');
  clock.jump(31 * 60_000);
  simulatedPhone.appState.set('active');
  await vi.waitFor(() => expect(service.requests()).toHaveLength(4));
});

test("an answer that was on its way isn't given to the next account", async () => {
  const app = await launchGates();
  gatesOf('maya').setTreatment('Tiles', 'T1');
  gatesOf('jonas').setTreatment('Tiles', 'T2');
  const { heard } = listen(app, 'Tiles');
  const stop = steps.stopAfter('gating.simulated.test/assignments');
  const asked = treatmentOf(app, 'Tiles');
  await stop.reached;

  await signInAs(app, 'jonas');
  stop.goOn();

  expect(await asked).toBe('T2');
  expect(heard).toEqual(['T2']);
});

test('signed out, nothing has a treatment and the service is left alone', async () => {
  const app = await launchGates();
  simulatedPhone.reset();
  expect(await treatmentOf(app, 'DeviceBasedHomepageExperience')).toBeUndefined();
  expect(service.requests()).toEqual([]);

  simulatedPhone.authentication.signIn();
  expect(await treatmentOf(app, 'DeviceBasedHomepageExperience')).toBe('T1');
});

test('the context waits for the handler, follows pushes, and forgets an account', async () => {
  const app = await launchWithoutHandler();
  gates.setTreatment('Tiles', 'T1');
  const { result } = renderHook(() => use(app.FeatureGateContext).treatmentData, {
    wrapper: app.FeatureGateContextProvider,
  });
  expect(result.current).toEqual({});

  act(() => app.initializeFeatureGateHandler(app.featureGateHandler));
  app.initFeatureUpdated();
  await waitFor(() => expect(result.current.Tiles).toBe('T1'));
  gates.setTreatment('Tiles', 'T2');
  await waitFor(() => expect(result.current.Tiles).toBe('T2'));

  const stop = steps.stopBefore('gating.simulated.test/assignments');
  await act(() => signInAs(app, 'jonas'));
  expect(result.current).toEqual({});
  await stop.reached;
  stop.goOn();
  await waitFor(() =>
    expect(result.current).toMatchObject({ Tiles: undefined, DeviceBasedHomepageExperience: 'T1' }),
  );
});

test('a start without network has the answers of the last run, for that person only', async () => {
  const first = await launchGates();
  gates.setTreatment('Tiles', 'T1');
  gates.grant({ programs: ['QA'] });
  await treatmentOf(first, 'Tiles');
  await vi.waitFor(() =>
    expect(simulatedPhone.storage.get('personRecord:assignments')).toBeTruthy(),
  );

  network.goOffline();
  const app = await launchGates({ onSamePhone: true });
  const { heard } = listen(app, 'Tiles');
  expect(await treatmentOf(app, 'Tiles')).toBe('T1');
  expect(await app.isForQAProgram()).toBe(true);
  expect(heard).toEqual(['T1']);

  simulatedPhone.authentication.signIn('jonas');
  const others = await launchGates({ onSamePhone: true });
  expect([await treatmentOf(others, 'Tiles'), await others.isForQAProgram()]).toEqual([
    undefined,
    false,
  ]);
});
