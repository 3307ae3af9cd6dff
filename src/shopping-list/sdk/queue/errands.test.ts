import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { configureSDKModuleManager } from '../facade/configureSDKModuleManager';
import { runErrand, sendErrands } from './errands';

const service = simulatedCloud.service('shoppingList');

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  configureSDKModuleManager();
});

test('an errand that is refused while nobody waits for it is sent again', async () => {
  const kind = 'subscription';
  simulatedPhone.network.goOffline();
  await runErrand({ kind, storeId: 'shop-mitte', isSubscribed: true });
  simulatedPhone.network.goOnline();
  service.refuse(400, 1);
  await sendErrands();
  expect(service.writes()).toBe(0);
  await sendErrands();
  expect(service.writes()).toBe(1);

  service.refuse(400, 1);
  await expect(runErrand({ kind, storeId: 'shop-mitte', isSubscribed: false })).rejects.toThrow(
    'UNKNOWN_FAILURE',
  );
  await sendErrands();
  expect(service.writes()).toBe(1);
});

test('an errand whose answer can never be read holds up no other', async () => {
  simulatedPhone.network.goOffline();
  await runErrand({ kind: 'metadata', listId: 'person-maya-to-do', listMetadata: [] });
  await runErrand({ kind: 'subscription', storeId: 'shop-mitte', isSubscribed: true });

  simulatedPhone.network.goOnline();
  service.answerNonsense(1);
  await sendErrands();
  expect(service.requests().map(({ url }) => new URL(url).pathname)).toEqual([
    '/lists/api/lists/person-maya-to-do/metadata',
    '/lists/api/stores/shop-mitte/subscription',
  ]);
});
