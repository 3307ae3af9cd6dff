import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { Authentication } from '../Authentication';
import { personOf, signInHousehold } from '../household.fixtures';
import { createPersonCheck, PersonChangedError } from './createPersonCheck';
import { AnswerDroppedError, createPersonMemory } from './createPersonMemory';
import { subscribeToPersonChange } from './personChange';

const { authentication, steps } = simulatedPhone;
const { clearCurrentPersonId, getAccessToken, getCurrentPersonId, setCurrentPersonId } =
  Authentication;

function mayGoOn(ensureSamePerson: () => void): boolean {
  try {
    ensureSamePerson();
    return true;
  } catch (error) {
    if (error instanceof PersonChangedError) return false;
    throw error;
  }
}

beforeEach(signInHousehold);

const listQuestions = () => steps.list().filter((step) => step.endsWith('.getCurrentPersonId'));

test('the phone is asked once who is current, however many want to know', async () => {
  await Promise.all([getCurrentPersonId(), getCurrentPersonId()]);
  expect(await getCurrentPersonId()).toBe('person-maya');
  expect(listQuestions()).toHaveLength(1);
});

test.each([
  ['a change', () => setCurrentPersonId('person-theo'), 'person-theo'],
  ['a refused change', () => setCurrentPersonId('person-jonas').catch(() => {}), 'person-maya'],
  ['the end of the session', async () => authentication.endSession(), null],
])('no answer from before %s outlasts it', async (_, change, current) => {
  const slow = steps.stopAfter('Authentication.getCurrentPersonId');
  const askedBefore = getCurrentPersonId();
  await slow.reached;
  await change();
  slow.goOn();

  expect(await askedBefore).toBe('person-maya');
  steps.clear();
  expect(await getCurrentPersonId()).toBe(current);
  expect(listQuestions()).toHaveLength(1);
});

describe('a change of person', () => {
  test("reaches every listener, and what they ask for is the new person's", async () => {
    await getAccessToken();
    let token = Promise.resolve('');
    onTestFinished(
      subscribeToPersonChange(() => {
        throw new Error('A faulty listener');
      }),
    );
    onTestFinished(subscribeToPersonChange(() => void (token = getAccessToken())));

    await setCurrentPersonId('person-theo');

    expect(await personOf(token)).toBe('person-theo');
  });

  test.each([
    ['the same person again', () => setCurrentPersonId('person-maya'), 0],
    ['a refused change', () => setCurrentPersonId('person-jonas').catch(() => {}), 0],
    ['nobody', clearCurrentPersonId, 1],
    [
      'there and back at once',
      () => Promise.all([setCurrentPersonId('person-theo'), setCurrentPersonId('person-maya')]),
      2,
    ],
  ])('%s empties the token cache, and tells of real changes only', async (_name, change, told) => {
    const listener = vi.fn<() => void>();
    onTestFinished(subscribeToPersonChange(listener));
    const token = await getAccessToken();

    await change();

    expect(listener).toHaveBeenCalledTimes(told);
    expect(await getAccessToken()).not.toBe(token);
  });
});

test.each([
  ['ends as soon as the phone may name the next one', 'person-theo', [false, false]],
  ['rests while a change is tried in vain', 'person-jonas', [false, true]],
  ['goes on when the same person is chosen again', 'person-maya', [true, true]],
])("a person's work %s", async (_, personId, outcome) => {
  const ensureSamePerson = createPersonCheck();
  const stop = steps.stopBefore('Authentication.setCurrentPersonId');
  const changed = setCurrentPersonId(personId).catch(() => {});
  await stop.reached;
  const meanwhile = mayGoOn(ensureSamePerson);
  stop.goOn();
  await changed;

  expect([meanwhile, mayGoOn(ensureSamePerson)]).toEqual(outcome);
});

describe("a person's memory", () => {
  const append = (answer: string, notes: string[]) => [...notes, answer];

  test('keeps what is set and what is loaded', async () => {
    const memory = createPersonMemory<string[]>(() => []);

    const loaded = memory.load(async () => 'loaded', append);
    memory.set(['set']);

    expect(await loaded).toBe('loaded');
    expect(memory.get()).toEqual(['set', 'loaded']);
  });

  test.each(['a change of person', 'clearing'])('%s empties it and drops answers', async (way) => {
    const memory = createPersonMemory<string[]>(() => []);
    const seenWhenEmptied: string[][] = [];
    onTestFinished(memory.onEmptied(() => seenWhenEmptied.push(memory.get())));
    memory.set(["Maya's"]);

    const loaded = memory.load(async () => {
      if (way === 'clearing') memory.clear();
      else await setCurrentPersonId('person-theo');
      return "Maya's, too";
    }, append);

    await expect(loaded).rejects.toBeInstanceOf(AnswerDroppedError);
    expect(seenWhenEmptied).toEqual([[]]);
    expect(memory.get()).toEqual([]);
  });
});
