import * as v from 'valibot';
import { beforeEach, describe, expect, test } from 'vitest';

import { initializeLifecycleManager } from '#core/lifecycle';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { Authentication } from '../Authentication';
import { signInHousehold } from '../household.fixtures';
import {
  createPersonRecord,
  removeOnlyCopies,
  removePersonRecords,
  UnreadableRecordError,
} from './createPersonRecord';

const { authentication, steps, storage } = simulatedPhone;
const { clearCurrentPersonId, setCurrentPersonId } = Authentication;

const cache = createPersonRecord('name', v.string());
const plan = createPersonRecord('plan', v.string(), { isOnlyCopy: true });

const signIn = (accountId: string) => {
  authentication.answerAutomatically({ accountId });
  return Authentication.logIn();
};

beforeEach(async () => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeLifecycleManager([]);
  // An earlier test may have left another account signed in.
  await signIn('maya');
  await signInHousehold();
});

test("each person reads their own, and another's takes the place of a cache alone", async () => {
  await Promise.all([cache.write('Maya'), plan.write("Maya's")]);
  await setCurrentPersonId('person-theo');
  expect([await cache.read(), await plan.read()]).toEqual([null, null]);
  await Promise.all([cache.write('Theo'), plan.write("Theo's")]);

  await setCurrentPersonId('person-maya');
  expect([await cache.read(), await plan.read()]).toEqual([null, "Maya's"]);
});

test("what is read as the person changes isn't given to the next one", async () => {
  await plan.write("Maya's");
  const stop = steps.stopAfter('KeyValueStore.getItem');
  const reading = plan.read().catch(() => 'refused');
  await stop.reached;
  await setCurrentPersonId('person-theo');
  stop.goOn();
  expect(await reading).toBe('refused');
});

test("an only copy outlasts the sign-out, and another account's turn", async () => {
  await Promise.all([cache.write('Maya'), plan.write("Maya's")]);
  await removePersonRecords();
  authentication.endSession();
  await signIn('maya');
  expect([await cache.read(), await plan.read()]).toEqual([null, "Maya's"]);

  authentication.endSession();
  await signIn('jonas');
  await setCurrentPersonId('person-jonas');
  expect(await plan.read()).toBeNull();
  authentication.endSession();
  await signIn('maya');
  await setCurrentPersonId('person-maya');
  expect(await plan.read()).toBe("Maya's");
});

test("a deletion of all data takes the person's only copies, and nobody else's", async () => {
  await plan.write("Maya's");
  await setCurrentPersonId('person-theo');
  await plan.write("Theo's");

  await removeOnlyCopies();

  expect(await plan.read()).toBeNull();
  await setCurrentPersonId('person-maya');
  expect(await plan.read()).toBe("Maya's");
});

test.each([
  ['a failing storage', async () => steps.refuse('KeyValueStore.setItem')],
  ['nobody current', clearCurrentPersonId],
])(
  'with %s a cache does without, and an only copy says that nothing was kept',
  async (_, cause) => {
    await cause();

    await expect(cache.write('Maya')).resolves.toBeUndefined();
    await expect(plan.write("Maya's")).rejects.toBeInstanceOf(Error);
  },
);

test("an only copy that can't be read isn't taken for none", async () => {
  await plan.write("Maya's");
  steps.refuse('KeyValueStore.getItem');

  await expect(plan.read()).rejects.toBeDefined();
  expect(await cache.read()).toBeNull();
});

test('what must never seem to be missing says so when its text is broken', async () => {
  const allergies = createPersonRecord('allergies', v.string(), {
    isOnlyCopy: true,
    rejectsUnreadable: true,
  });
  expect(await allergies.read()).toBeNull();
  await Promise.all([allergies.write('nuts'), plan.write("Maya's")]);
  for (const key of Object.keys(storage.entries())) storage.set(key, '{"personId":');

  await expect(allergies.read()).rejects.toBeInstanceOf(UnreadableRecordError);
  expect(await plan.read()).toBeNull();
});

describe('what an earlier release has kept under a bare name', () => {
  const shown = createPersonRecord('shown', v.string(), {
    isOnlyCopy: true,
    former: { key: 'oldShown', meaning: 'yes' },
  });

  beforeEach(() => {
    storage.set('name', 'Maya');
    storage.set('plan', '"Maya\'s"');
    storage.set('oldShown', 'TRUE');
  });
  const readAll = () => Promise.all([cache.read(), plan.read(), shown.read()]);

  test('is for who was current then, once', async () => {
    expect(await cache.read()).toBe('Maya');
    await setCurrentPersonId('person-theo');
    expect(await readAll()).toEqual([null, null, null]);

    await setCurrentPersonId('person-maya');
    expect(await readAll()).toEqual(['Maya', "Maya's", 'yes']);
    expect(Object.keys(storage.entries())).not.toContain('plan');
    await plan.write('new');
    expect(await plan.read()).toBe('new');
  });

  test('goes with the record', async () => {
    await plan.write('new');
    await Promise.all([cache.remove(), plan.remove(), shown.remove()]);
    expect(await readAll()).toEqual([null, null, null]);
  });

  test('stays where it is until a full phone has room', async () => {
    steps.refuse('KeyValueStore.setItem');
    expect(await plan.read()).toBe("Maya's");
    steps.recover('KeyValueStore.setItem');
    expect(await plan.read()).toBe("Maya's");
    expect(storage.get('plan')).toBeNull();
  });

  test.each([
    ['is nobody’s after a sign-in, as it may be anybody’s', () => signIn('maya')],
    [
      'is nobody’s after another account',
      async () => {
        await cache.read();
        await removePersonRecords();
        authentication.endSession();
        await signIn('jonas');
        expect(JSON.stringify(storage.entries())).not.toContain('person-maya');
        authentication.endSession();
        await signIn('maya');
      },
    ],
    [
      'goes with a deletion of all data',
      async () => {
        await cache.read();
        await removeOnlyCopies();
        await removePersonRecords();
      },
    ],
  ])('%s', async (_, act) => {
    storage.set('lab-result-viewed', '["a"]');
    await act();
    // Old values are also deleted if their domain has never read them.
    expect(storage.get('lab-result-viewed')).toBeNull();
    await setCurrentPersonId('person-maya');
    expect(await readAll()).toEqual([null, null, null]);
    expect(Object.keys(storage.entries())).not.toContain('plan');
  });
});
