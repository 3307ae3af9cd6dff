/*
 * Runs the list service's client against a simulated cloud and phone, and checks what callers get
 * back as well as what the cloud then holds. One client serves all the tests, while the phone is
 * reset and the token cache emptied before each. Other devices are played by the assistant, which
 * changes the lists behind the client's back. Failures are set up first and then provoked by an
 * ordinary call, so that they pass through the client's own mapping of statuses and errors to
 * kinds.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { configureSDKModuleManager } from '../facade/configureSDKModuleManager';
import { getListService } from './getListService';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const { assistant, itemsOf, listsOf } = simulatedShoppingList;
const cloud = simulatedCloud.service('shoppingList');

/**
 * Looks the default list up at the time of the call. Without one it gives an empty string, so the
 * test fails at its expectation and not here.
 */
const shopping = () =>
  listsOf(MAYA).find(({ listInfo }) => listInfo.defaultList)?.listInfo.listId ?? '';
const textsOf = (personId: string) => itemsOf(personId).map(({ value }) => value);

configureSDKModuleManager();
/**
 * The configuration has to come first: the client takes its address, token getter and header
 * handler from it when it's made.
 */
const service = await getListService();

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  // The client outlives a test, and so may a kept token. With one left over, the tests that make
  // fetching a token fail would never get to fetch one.
  await Authentication.invalidateTokenCache();
});

describe('the lists', () => {
  test('come with their items, of which one that is broken leaves the others standing', async () => {
    assistant.add(MAYA, 'Milk', 'Eggs, 5', 'Bread');
    simulatedShoppingList.spoil(MAYA, 'Eggs, 5');

    const lists = await service.getListItems();

    // The map keeps the order of the lists, so its keys are compared as a sequence. The spoilt
    // item is missing from the second expectation without an error.
    expect([...lists.keys()]).toEqual(listsOf(MAYA).map(({ listInfo }) => listInfo.listId));
    expect(lists.get(shopping())?.listItems.map(({ value }) => value)).toEqual(['Milk', 'Bread']);
  });

  test('are shared by a link until that is deleted', async () => {
    const listId = shopping();
    const shared = await service.upsertShareableLink({ listId, action: 'UPDATE_SHARE_STATUS' });
    const shareId = String(shared.listMetadata[0]?.shareId);
    expect((await service.getShareableById(shareId)).listInfo.listId).toBe(listId);

    await service.upsertShareableLink({ listId, action: 'DELETE_LINK' });
    // The client gives this kind for the statuses 404 and 410.
    await expect(service.getShareableById(shareId)).rejects.toMatchObject({ kind: 'gone' });
  });
});

describe('a change', () => {
  test('that comes again is made once, and gets its first answer whatever has happened since', async () => {
    const listId = shopping();
    // The service makes the change but its answer gets lost, so the client can't tell this from a
    // change that never arrived. The same entry id lets the second attempt get the answer of the
    // first.
    cloud.loseAnswer(1);
    const add = () => service.addListItem('Milk', listId, 'entry-1');
    await expect(add()).rejects.toMatchObject({ kind: 'unreachable' });
    const milk = await add();
    expect(milk).toMatchObject({ value: 'Milk', version: 1, entryId: 'entry-1' });

    // Still carries version 1. When it's sent again the item is at version 3, after the tick and
    // the renaming, yet the known entry id gets the first answer and not a conflict.
    const tick = { ...milk, completed: true, entryId: 'entry-2' };
    const ticked = await service.updateListItem(tick);
    assistant.rename(MAYA, 'Milk', 'Oat milk');
    expect(await service.updateListItem(tick)).toEqual(ticked);
    expect(itemsOf(MAYA)).toMatchObject([{ value: 'Oat milk', completed: true, version: 3 }]);

    const deletion = { ...milk, version: 3, entryId: 'entry-3' };
    await service.deleteListItem(deletion);
    await service.deleteListItem(deletion);
    // The item has been deleted by now. The answer is still the one kept for "entry-1", and the
    // empty list below shows that nothing was added again.
    expect(await add()).toEqual(milk);
    expect(itemsOf(MAYA)).toEqual([]);
    // Seven calls were made: three to add, two to tick and two to delete. Each entry id counts as
    // one write, and the assistant's renaming isn't counted.
    expect(cloud.writes()).toBe(3);
  });

  test('of an older version is refused, and made with the present one', async () => {
    assistant.add(MAYA, 'Milk');
    const [milk] = itemsOf(MAYA);
    if (!milk) throw new Error('There is no milk.');
    // Raises the version in the cloud, so the copy taken above is now out of date.
    assistant.tick(MAYA, 'Milk');
    const rename = { listId: milk.listId, id: milk.id, value: 'Oat milk', entryId: 'entry-1' };

    await expect(
      service.updateListItem({ ...rename, version: milk.version }),
    ).rejects.toMatchObject({ kind: 'otherVersion' });
    const { version } = await service.getListItem(milk.listId, milk.id);
    // Uses the entry id of the refused attempt again: a refusal doesn't use it up. The item stays
    // ticked because the change names only the new value.
    expect(await service.updateListItem({ ...rename, version })).toMatchObject({
      value: 'Oat milk',
      completed: true,
    });
  });

  test("goes into its own person's list, whoever is current", async () => {
    addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    const listId = listsOf(THEO)[1]?.listInfo.listId ?? '';

    // The last argument makes the client take Theo's own token instead of the current person's.
    // Maya's list must stay empty, which shows that the change didn't go to whoever is signed in.
    await service.addListItem('Milk', listId, 'entry-1', THEO);

    expect([textsOf(THEO), textsOf(MAYA)]).toEqual([['Milk'], []]);
    const lists = await service.getListItems(undefined, THEO);
    expect(lists.get(listId)?.listItems).toMatchObject([{ value: 'Milk' }]);
  });
});

describe('a failure', () => {
  const add = (value = 'Milk') => service.addListItem(value, shopping(), 'entry-1');

  // The message follows from the kind: a refused token and a missing connection have their own,
  // and the rest share one. 503 has no entry of its own in the client's table and becomes
  // "unavailable" as a status from 500 up, while 504 is listed as "unreachable". The refusals of
  // 401 and 403 have no limit here, so the second attempt with a fresh token fails as well.
  test.each([
    ['unauthorized', 'AUTHENTICATION_FAILURE', () => cloud.refuse(401)],
    ['unauthorized', 'AUTHENTICATION_FAILURE', () => cloud.refuse(403)],
    ['gone', 'UNKNOWN_FAILURE', () => cloud.refuse(410)],
    ['unavailable', 'UNKNOWN_FAILURE', () => cloud.refuse(503)],
    ['unavailable', 'UNKNOWN_FAILURE', () => cloud.refuse(429)],
    ['unreachable', 'NETWORK_FAILURE', () => cloud.refuse(504)],
    ['unreachable', 'NETWORK_FAILURE', () => cloud.answerNonsense()],
    ['unreachable', 'NETWORK_FAILURE', () => cloud.breakOff()],
    ['unreachable', 'NETWORK_FAILURE', () => simulatedPhone.steps.refuse('addListItem')],
    ['unreachable', 'NETWORK_FAILURE', () => simulatedPhone.network.goOffline()],
  ])('is "%s", with the message %s', async (kind, message, misbehave) => {
    misbehave();
    await expect(add()).rejects.toMatchObject({ name: 'ListServiceError', kind, message });
  });

  test('is that of the text when the service refuses it', async () => {
    await expect(add(`Two ${simulatedShoppingList.refusedWord}`)).rejects.toMatchObject({
      kind: 'refused',
    });
    expect(textsOf(MAYA)).toEqual([]);
  });

  test('comes after half a minute without an answer, of the service or of the phone', async () => {
    vi.useFakeTimers();
    const failed = vi.fn<(error: unknown) => void>();
    cloud.silence();
    // Not awaited, since the promise can't settle before the fake clock is moved on.
    add().catch(failed);
    // One millisecond short of the limit nothing may have failed; the next one makes it 30,000.
    await vi.advanceTimersByTimeAsync(29_999);
    expect(failed).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(failed).toHaveBeenCalledWith(expect.objectContaining({ kind: 'unreachable' }));

    cloud.recover();
    // The first attempt has left a token in the cache. Without emptying it the client wouldn't ask
    // the phone, and its silence would go unnoticed. The limit covers fetching the token too.
    await Authentication.invalidateTokenCache();
    simulatedPhone.steps.silence('Authentication.getAccessToken');
    add().catch(failed);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(failed).toHaveBeenCalledTimes(2);
    expect(failed).toHaveBeenLastCalledWith(expect.objectContaining({ kind: 'unreachable' }));
    vi.useRealTimers();
  });

  test('for an old token is none: a fresh one is fetched', async () => {
    // Refuses just one request. The client then drops the kept token and sends the change a second
    // time.
    cloud.refuse(403, 1);
    expect(await add()).toMatchObject({ value: 'Milk' });
  });

  test('to get a token says whether the network is to blame', async () => {
    simulatedPhone.steps.refuse('Authentication.getAccessToken');
    await expect(add()).rejects.toMatchObject({ kind: 'unauthorized' });
    // The phone refuses the token as before. Only the missing network turns the same failure from
    // "unauthorized" into "unreachable".
    simulatedPhone.network.goOffline();
    await expect(add()).rejects.toMatchObject({ kind: 'unreachable' });
  });
});
