/*
 * Provokes failures on a simulated phone, network and media service, and checks which message
 * describeFailure gives for each. A row of the first table pairs a cause of trouble with work that
 * then fails, and the caught error is what gets described. The second table skips the simulation
 * and passes bare objects with a code.
 */
import { beforeEach, expect, test } from 'vitest';

import { KeyValueStore, nativeFetch } from '#native';
import { downloadFile, openDirectory, writeFile } from '#native/files';
import {
  fetchWithTimeoutAndRetry,
  initRivuzeNetwork,
  RetryableError,
  timeout,
} from '#platform/utilities';
import { mediaAddresses, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { describeFailure } from '#ui/strings';

const { files, network, storage } = simulatedPhone;
const PICTURE = mediaAddresses.picture('walk');
const host = simulatedCloud.service('mediaHost');

beforeEach(() => {
  initRivuzeNetwork();
  // The network's monitor continues between tests, and only reports changes.
  network.goOffline();
  // Has to end online: while the internet is unreachable, a refused service would read as "You're
  // offline", because that kind stands before the service's.
  network.goOnline();
});

async function store() {
  const directory = await openDirectory('photos');
  // The wrapper's own message and code match no kind of failure, so the row passes only if the
  // cause is read too.
  await writeFile(`${directory}/front`, 'AAAA').catch((error: unknown) => {
    // Clients wrap the original error like this.
    throw new RetryableError('The photo is not there', 'CLIENT_ERROR', error);
  });
}

const ask = () => fetchWithTimeoutAndRetry({ url: PICTURE, maxAttempts: 0 });

// A row holds its label, the expected opening, the trouble and the work. The phone that is both
// full and offline shows that the order of the kinds decides.
test.each([
  ['a full phone', /^Your phone is full/, () => files.setFreeSpace(0), store],
  [
    'a full phone that is offline too',
    /^Your phone is full/,
    () => [files.setFreeSpace(0), network.goOffline()],
    store,
  ],
  [
    'a storage that takes nothing more',
    /^Your phone is full/,
    () => storage.setFailing(true),
    () => KeyValueStore.setItem('name', 'Noor'),
  ],
  [
    'a full database',
    /^Your phone is full/,
    () => {},
    () => Promise.reject(new Error('database or disk is full (code 13 SQLITE_FULL)')),
  ],
  ['a missing network', /^You're offline/, network.goOffline, () => nativeFetch(PICTURE)],
  ['a service that refuses', /^We can't do this/, () => host.refuse(403), ask],
  [
    'a download that is refused',
    /^We can't do this/,
    () => host.refuse(503),
    async () => downloadFile(PICTURE, `${await openDirectory('photos')}/walk`),
  ],
  [
    'a service that is silent',
    /^We can't do this/,
    () => {},
    () => timeout(new Promise(() => {}), 1),
  ],
  ['another failure', /^Something went wrong/, () => {}, async () => JSON.parse('{')],
])('%s is named', async (_, text, causeTrouble, work) => {
  causeTrouble();
  // Turns the rejection into a value. A synchronous throw from `work` would escape this, so the
  // row with `JSON.parse` uses an async function.
  const error: unknown = await Promise.resolve(work()).then(
    () => undefined,
    (reason: unknown) => reason,
  );
  expect(describeFailure(error)).toMatch(text);
});

// The text about permissions mentions the settings only later on, so its pattern has no `^`.
test.each([
  ['IN_USE', /^Another app is using the camera/],
  ['NO_PERMISSION', /settings/],
  ['STORAGE', /^Your phone is full/],
])('the camera tells "%s" by a code alone', (code, text) => {
  expect(describeFailure({ code })).toMatch(text);
});
