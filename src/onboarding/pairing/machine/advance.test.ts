import { expect, test } from 'vitest';

import { advance } from './advance';
import { INITIAL_STATE, type PairingState } from './PairingState';
import { timersOf } from './timersOf';
import type { PairingEvent } from './vocabulary';

const ANDROID = { isIOS: false, isAppInFront: true };

const first = { identifier: '1', name: 'Orvel Band 1', transport: 'GATT' };
const second = { ...first, identifier: '2', name: 'Orvel Band 2' };

const after = (state: PairingState, ...events: PairingEvent[]) =>
  events.reduce((before, event) => advance(before, event, ANDROID).state, state);

const foundOne = after(
  INITIAL_STATE,
  { type: 'started', requiresReset: false },
  { type: 'bandFound', band: first },
);
const foundTwo = after(foundOne, { type: 'bandFound', band: second }, { type: 'listDelayPassed' });
const linking = after(
  foundTwo,
  { type: 'bandChosen', band: first },
  { type: 'bonded', band: first },
  { type: 'keysChanged', keys: 'HasKeys' },
);

test('a report that says nothing new changes nothing, so nothing is redrawn', () => {
  const { state, effects } = advance(foundTwo, { type: 'bandFound', band: { ...first } }, ANDROID);
  expect(state).toBe(foundTwo);
  expect(effects).toEqual([]);
});

test('a band with a new name keeps its place', () => {
  const renamed = { ...first, name: 'Mine' };
  expect(after(foundTwo, { type: 'bandFound', band: renamed }).availableAccessories).toEqual([
    renamed,
    second,
  ]);
});

test('a second band stops the automatic connection, and neither keeps the attempt alive', () => {
  expect(timersOf(foundOne, ANDROID)).toContain('shouldAutoConnectToRossel');
  expect(timersOf(foundTwo, ANDROID)).toEqual(['shouldShowCannotFindRossel']);
  expect(after(foundTwo, { type: 'timedOut' }).failure).toBe('notChosen');
});

test('a second tap bonds no second band', () => {
  const bonding = after(foundTwo, { type: 'bandChosen', band: first });
  expect(advance(bonding, { type: 'bandChosen', band: second }, ANDROID).effects).toEqual([]);
});

test('two failed links cause one retry, and one report of the several bands', () => {
  const once = advance(linking, { type: 'linkFailed' }, ANDROID);
  expect(once.effects).toContainEqual({ type: 'link', band: first });
  expect(once.effects).toContainEqual({ type: 'report', milestone: 'linkFailedAmongSeveral' });

  const twice = advance(once.state, { type: 'linkFailed' }, ANDROID);
  expect(twice.effects).toEqual([{ type: 'report', milestone: 'linkFailed' }]);
});

test('a recovery has no time limit once the session is back, nor under another page', () => {
  const recovering = after(linking, { type: 'sessionFailed' }, { type: 'bonded', band: first });
  expect(timersOf(recovering, ANDROID)).toEqual(['createSessionTimeOut']);
  expect(timersOf(after(recovering, { type: 'covered' }), ANDROID)).toEqual([]);
  expect(timersOf(after(recovering, { type: 'sessionConnected' }), ANDROID)).toEqual([
    'silentSession',
  ]);
});

test.each<PairingEvent>([{ type: 'sessionFailed' }, { type: 'moreHelpAsked' }, { type: 'closed' }])(
  'a linked band is neither bonded again nor let go of after $type',
  (event) => {
    expect(advance(after(linking, { type: 'linked' }), event, ANDROID).effects).toEqual([]);
  },
);
