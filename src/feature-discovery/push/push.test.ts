/*
 * Runs the push-preference update from end to end on a simulated phone and cloud, and checks what
 * the service holds, what the phone has stored and which metrics were counted. The phone is
 * prepared before each test, and a second person is added so that a test can switch person while
 * an update is under way. Troubles are set on the service or the phone, and fake timers carry
 * retries and time limits forward. Tests about order hold the update at a named step, change
 * something and then let it go on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { OrvelBandDeviceType } from '#connectivity/accessory';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { pushEndpoints, simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { preparePhone } from '../discovery.fixtures';
import { checkAndUpdatePushPreferences as update } from './checkAndUpdatePushPreferences';
import { getMapToken } from './getMapToken';
import {
  clearPreferencesInAsyncStorage,
  getPreferencesFromAsyncStorage,
} from './preferenceStorage';

/**
 * Taken once for the whole file, so a reset of the phone has to keep these same objects.
 */
const { remoteNotifications, metrics } = simulatedPhone;
const HOST = 'notification-preferences.simulated.test';
const service = simulatedCloud.service('notificationPreferences');

/**
 * Reads the cloud anew at each call. It's undefined while no endpoint is registered, and it looks
 * at the first endpoint only.
 */
const atService = () => pushEndpoints()[0]?.preferences;
/**
 * Builds just the part that the switch decides, so it's compared with `toMatchObject` or spread
 * into a full expectation.
 */
const wanting = (thingsToTry: boolean) => ({
  permissionAttributes: { inferredNotificationOptInCategories: { thingsToTry } },
});

/** Waits for the result: the failure's name, or "done". */
async function outcomeOf(pending: Promise<void>): Promise<string> {
  // Undefined means "not settled yet". Both outcomes are non-empty texts, and an error becomes
  // "Name: message", which the tests match from its start.
  let outcome: string | undefined;
  // Both handlers are attached before the clock moves, so a rejection during the advance counts as
  // handled.
  pending.then(
    () => (outcome = 'done'),
    (error: unknown) => (outcome = String(error)),
  );
  return vi.waitUntil(
    async () => {
      // Needs fake timers. A round moves the clock by 2000 ms, so a wait of 10 s takes five rounds
      // and hardly any real time.
      await vi.advanceTimersByTimeAsync(2000);
      return outcome;
    },
    { interval: 1 },
  );
}

const changeToTheo = () => Authentication.setCurrentPersonId('person-theo');

beforeEach(async () => {
  await preparePhone();
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});
// Without this, the next test would inherit a clock that stands still.
afterEach(() => vi.useRealTimers());

test('the first update registers the phone, and an unchanged one sends nothing', async () => {
  simulatedPhone.notifications.setStatus('NotDetermined');
  await update(null);
  // `toEqual` compares the whole object, so an additional field fails too. With nothing stored,
  // null ends as `thingsToTry: true`.
  expect(atService()).toEqual({
    ...wanting(true),
    endpointSettings: {
      globalOptOut: true,
      locale: 'en_US',
      timeZone: 'Europe/Berlin',
      lastKnownAttachedOrvelDevices: ['NO_DEVICE'],
    },
  });

  // The argument goes from null to true here, but the resulting preferences are equal, so the
  // count of requests must stay as it is.
  const sent = service.requests().length;
  await update(true);
  expect(service.requests()).toHaveLength(sent);

  // Only the permission changes, which turns `globalOptOut` from true to false and so makes the
  // update worth sending.
  simulatedPhone.notifications.setStatus('Authorized');
  await update(true);
  expect(atService()).toMatchObject({ endpointSettings: { globalOptOut: false } });
});

test('the band is named', async () => {
  await preparePhone({ paired: true });
  await update(null);

  // This is null if nothing was stored, and then the expectation fails, as undefined contains
  // nothing.
  const told = await getPreferencesFromAsyncStorage();
  expect(told?.preferences.endpointSettings.lastKnownAttachedOrvelDevices).toContain(
    OrvelBandDeviceType,
  );
});

test('switching off and on again at once ends as on', async () => {
  await update(true);
  // The second call wants what was stored before the first. If it compared itself with that state
  // too early, it would send nothing and the service would stay off.
  await Promise.all([update(false), update(true)]);

  expect(atService()).toMatchObject(wanting(true));
});

// `kind` is also the last part of the metric's name, and `reason` ends the error's message.
test.each([
  ['empty', () => remoteNotifications.setEndpointId(''), 'returned an empty string.'],
  ['null', () => remoteNotifications.setEndpointId(null), 'returned null or undefined.'],
  ['noMethod', () => remoteNotifications.setHasGetEndpointId(false), 'is undefined'],
])('an endpoint id that stays %s fails after six attempts', async (kind, prepare, reason) => {
  vi.useFakeTimers();
  prepare();

  expect(await outcomeOf(update(null))).toBe(
    `EndpointIdError: Unable to get endpoint id. getEndpointId ${reason}`,
  );
  // One error is counted per attempt, under the metric of its own kind.
  expect(metrics.values(`getEndpointIdError.${kind}`, 'Error')).toHaveLength(6);
});

// The last two columns are the expected outcome and whether preferences are stored afterwards. A
// 400 ends as "done" but stores nothing, so the phone doesn't remember something the service has
// declined.
test.each([
  ['fails once', () => service.refuse(503, 1), /^done/, true],
  ['keeps failing', () => service.refuse(503), /^RetryableHttpError/, false],
  ['declines', () => service.refuse(400), /^done/, false],
  ['answers nonsense', () => service.answerNonsense(), /^DeserializationError/, false],
  ['is silent', () => service.silence(), /^TimeoutError/, false],
])('a service that %s', async (trouble, prepare, outcome, isStored) => {
  vi.useFakeTimers();
  prepare();

  expect(await outcomeOf(update(false))).toMatch(outcome);
  expect((await getPreferencesFromAsyncStorage()) !== null).toBe(isStored);
  // The metric belongs to the overall limit, so failures that do get an answer must not count it.
  expect(metrics.values('updatePreferences', 'OverallTimeout')).toHaveLength(
    trouble === 'is silent' ? 1 : 0,
  );
});

test('clearing cancels an update that waits for its endpoint', async () => {
  vi.useFakeTimers();
  remoteNotifications.setEndpointId(null);
  const waiting = update(false);
  // Ten seconds in, the update must still be between its attempts, or there would be nothing to
  // cancel.
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS / 6);

  await clearPreferencesInAsyncStorage();
  // The id arrives after the clearing, so an update that wasn't cancelled would now find it and
  // send.
  remoteNotifications.setEndpointId('late');

  expect(await outcomeOf(waiting)).toBe('done');
  expect(service.requests()).toEqual([]);
  expect(await getPreferencesFromAsyncStorage()).toBeNull();
});

test('what was told is remembered for whom it was told, and for which address', async () => {
  await update(true);
  await changeToTheo();
  // The wish and the endpoint are the same as before, and only the person differs, yet it must be
  // sent again.
  await update(true);
  // The arrays must have equal length, so this also shows that the endpoint has moved to the new
  // person and wasn't doubled.
  expect(pushEndpoints()).toMatchObject([{ personId: 'person-theo', preferences: wanting(true) }]);

  remoteNotifications.setEndpointId('renewed');
  await update(true);
  expect(pushEndpoints()[1]).toMatchObject({ id: 'renewed', preferences: wanting(true) });
});

test('a registration that is repeated takes no phone from the next person', async () => {
  const stop = simulatedPhone.steps.stopBefore(`${HOST}/endpoints/simulated-endpoint`);
  // Turns the rejection into a value, so it's handled while the test waits for other things and
  // `Promise.all` doesn't fail on it.
  const mayas = update(true).catch((error: unknown) => error);
  await stop.reached;
  service.refuse(503, 1);
  stop.goOn();
  // The second request is the repeated one. Timers are real here, so it must come within vitest's
  // default limit of one second.
  await vi.waitUntil(() => service.requests().length === 2);
  await changeToTheo();
  await Promise.all([mayas, update(true)]);

  expect(await mayas).toBeInstanceOf(PersonChangedError);
  expect(pushEndpoints()).toMatchObject([{ personId: 'person-theo', preferences: wanting(true) }]);
});

test('a wish that may have arrived, though no answer came, can be taken back', async () => {
  await update(true);
  vi.useFakeTimers();
  // The service takes the wish but the reply is lost, so the phone sees a failure although the
  // service is already off.
  service.loseAnswer();
  expect(await outcomeOf(update(false))).not.toBe('done');
  expect(atService()).toMatchObject(wanting(false));

  service.recover();
  // This equals the last confirmed preferences. Comparing with those alone would skip it and leave
  // the service off.
  await update(true);
  expect(atService()).toMatchObject(wanting(true));
});

test("a person's wishes never go out with the next one's token", async () => {
  // Holds the update between its start and its token, which is where a change of person could mix
  // the two.
  const stop = simulatedPhone.steps.stopBefore('Authentication.getAccessToken');
  const underWay = update(false).catch((error: unknown) => error);
  await stop.reached;
  await changeToTheo();
  stop.goOn();

  expect(await underWay).toBeInstanceOf(PersonChangedError);
  expect(service.requests()).toEqual([]);
});

test('an answer that comes after clearing is not stored', async () => {
  await update(true);
  // The service has handled the request, but the update hasn't gone on to store the result yet.
  const stop = simulatedPhone.steps.stopAfter(`${HOST}/endpoints/simulated-endpoint/preferences`);
  const underWay = update(false);
  await stop.reached;

  await clearPreferencesInAsyncStorage();
  stop.goOn();
  await underWay;
  expect(await getPreferencesFromAsyncStorage()).toBeNull();
});

test('without a token the failure has its own name', async () => {
  simulatedPhone.reset();

  await expect(getMapToken()).rejects.toMatchObject({
    name: 'MapTokenError',
    message: expect.stringMatching(/^Failed to get access token with error /),
  });
});
