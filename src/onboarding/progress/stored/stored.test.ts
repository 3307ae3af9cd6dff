/*
 * Tests the stored onboarding state against a simulated phone, through the same functions that the
 * app calls. Each start() plays a start of the app, so calling it twice in a test shows what
 * survives in the storage alone. Checks of the storage, the staged profile, the log and the
 * metrics reveal the effects that return values don't show.
 */
import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { log, metrics, steps, storage } = simulatedPhone;

/**
 * The store is set up before a test saves anything, because saving a profile also dispatches to
 * it. staged is a function, so that it reads the state at the time of the call.
 */
async function start() {
  const [progress, store] = await launch(() => Promise.all([import('..'), import('#core/store')]));
  store.initializeStatumFromManifests({ common: store.commonManifestStore });
  store.dispatch(store.commonInit());
  return { ...progress, staged: () => store.getState().common?.stagedOobe.profile };
}

/**
 * A missing key gives null instead of a parse error, so a check that is repeated can go on
 * waiting.
 */
const storedJson = (key: string): unknown => JSON.parse(storage.get(key) ?? 'null');

describe('the saved profile', () => {
  test('loses no field to a slow write, and is staged again after a restart', async () => {
    const before = await start();
    // Holds up the first write while the second is already called. Each write contains the whole
    // profile, so if the older one finished last, it would erase the weight. The weight of 0 also
    // shows that zero isn't taken for a missing value.
    const slow = steps.stopBefore('KeyValueStore.setItem oobeProfile');
    const writes = [
      before.saveOobeProfileField('height', 1.8),
      before.saveOobeProfileField('weight', 0),
    ];
    await slow.reached;
    slow.goOn();
    await Promise.all(writes);

    const after = await start();

    // The stored text has the answers too, but the profile's schema drops them.
    expect(await after.getOobeSavedProfile()).toEqual({ height: 1.8, weight: 0 });
    expect(after.staged()).toEqual({ height: 1.8, weight: 0 });
  });

  test('is replaced at once by a whole one', async () => {
    const progress = await start();
    await progress.saveOobeProfileField('height', 1.8);

    // Not awaited on purpose: the profile in memory is replaced before the write begins, so the
    // read below must already see it.
    void progress.saveOobeProfile({ height: 1.6, sex: 'Female' });

    expect(await progress.getOobeSavedProfile()).toEqual({ height: 1.6, sex: 'Female' });
  });

  test('comes back neither with the next field nor with a read that was under way', async () => {
    storage.set('oobeProfile', '{"height":1.8}');
    let progress = await start();
    // The read starts while nothing is in memory, and clearing sets the memory to null before the
    // text arrives. The read then sees that it's no longer undefined, and drops the old height.
    const read = progress.getOobeSavedProfile();
    await progress.clearOobeSavedProfile();
    expect(await read).toBeUndefined();

    progress = await start();
    await progress.saveOobeProfile({ height: 1.8, rosselWrist: 'Right' });
    await progress.clearOobeSavedProfile();
    // With nothing in memory, a save builds on the staged profile. Clearing has set its fields to
    // undefined, which JSON leaves out, so only the weight is stored.
    await progress.saveOobeProfileField('weight', 60);
    expect(storedJson('oobeProfile')).toEqual({ weight: 60, answers: { weight: 'given' } });
  });

  test('tells what was entered from what was known before, also after a restart', async () => {
    const before = await start();
    await before.saveOobeProfile({ height: 1.8, weight: 80, ethnicity: 'White' });
    await before.saveOobeProfileField('height', 1.85);
    // The height was given before, so passing its page again doesn't turn it into a suggestion.
    await before.saveOobeProfileField('height', 1.85, 'accepted');
    await before.saveOobeProfileField('weight', 80, 'accepted');
    await before.saveOobeProfileField('sex', 'Female', 'accepted');

    const after = await start();
    const known = { height: 1.8, weight: 79 };
    // The height counts because it was given, although the service has 1.8. The weight was only
    // accepted and the service has 79, so it's left out. The sex was accepted too, but the service
    // has none. The ethnicity has no answer at all.
    expect(await after.findEnteredProfile(known)).toEqual({ height: 1.85, sex: 'Female' });

    // Without stored answers, every field counts as given, even a height that equals the known
    // one.
    storage.set('oobeProfile', '{"height":1.8}');
    const updated = await start();
    expect(await updated.findEnteredProfile(known)).toEqual({ height: 1.8 });
  });

  test.each([
    ['{', undefined],
    ['"tall"', undefined],
    ['{"height":"tall"}', undefined],
    ['{"birthYear":1990,"birthMonth":2,"birthDay":31,"height":1.8,"sex":null}', { height: 1.8 }],
  ])('stored as %s reads as %j, with a log line', async (text, expected) => {
    storage.set('oobeProfile', text);
    const progress = await start();

    expect(await progress.getOobeSavedProfile()).toEqual(expected);
    // An unreadable profile isn't staged. In the last row, February 31 costs only the three
    // birthday fields, and the null sex becomes unset.
    expect(progress.staged()).toEqual(expected ?? {});
    expect(log.messages({ tag: 'OnboardingPlatform', level: 'warn' })).toHaveLength(1);
  });
});

describe('the shared data', () => {
  test('takes what transitions hand in, and is back after a restart', async () => {
    const before = await start();
    const complete = vi.fn();
    const { onTransition } = before.createTransition('Choice', complete);
    onTransition({ chosen: { device: 'rossel', tries: 1 } });
    onTransition({ changed: { device: 'qzv' } });
    // onTransition doesn't return the promise of its save, so the test has to wait for the second
    // write. That one overwrites the device and keeps the tries.
    await vi.waitFor(() =>
      expect(storedJson('SharedOobeData')).toEqual({ device: 'qzv', tries: 1 }),
    );
    expect(complete.mock.calls).toEqual([['Choice'], ['Choice']]);
    expect(metrics.values('platformOobeTransition', 'TransitionFrom.Choice.chosen')).toEqual([1]);

    const after = await start();
    // Taken before loading, to show that loading fills this same object and that forgetting the
    // run empties it in place.
    const data = after.createObtainer().getData();
    await after.loadOobeData();
    expect(data).toEqual({ device: 'qzv', tries: 1 });

    await after.forgetOobeRun();
    expect([data, storage.get('SharedOobeData')]).toEqual([{}, null]);
  });

  test("keeps a group's other fields, also while the storage fails", async () => {
    const { createOOBEContextDataChange: change, updateOOBEData, createObtainer } = await start();
    await updateOOBEData([change('pairingDeviceInformation', 'serialNumber', 'S1')]);

    storage.setFailing(true);
    // This resolves although the write fails. The failure only shows in the metric, which goes
    // from 1 to 0.
    await updateOOBEData([change('pairingDeviceInformation', 'deviceType', 'T1')]);

    expect(createObtainer().getData()).toEqual({
      pairingDeviceInformation: { serialNumber: 'S1', deviceType: 'T1' },
    });
    expect(metrics.values('saveOobeDataToStowage', 'SuccessRate')).toEqual([1, 0]);
  });

  // The three texts fail in different ways: no JSON, an array, which has a check of its own, and a
  // number.
  test.each(['{', '[1]', '7'])('stored as %s counts as empty', async (text) => {
    storage.set('SharedOobeData', text);
    const progress = await start();

    await progress.loadOobeData();

    expect(progress.createObtainer().getData()).toEqual({});
    expect(metrics.values('deserializeOobeData', 'SuccessRate')).toEqual([0]);
  });
});

// The name is stored as plain text and never parsed, so a brace is merely one more unknown name.
test.each([
  ['qzv', 'qzv'],
  ['orvel_device_3', 'orvel_device_3'],
  ['unknown', 'rossel'],
  ['{', 'rossel'],
])('a chosen device stored as %s reads as %s', async (text, expected) => {
  storage.set('OOBEChosenDeviceName', text);

  expect(await (await start()).getChosenDeviceName()).toBe(expected);
});
