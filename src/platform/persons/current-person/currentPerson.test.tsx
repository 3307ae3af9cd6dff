import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { NativeAuthentication } from '#native';
import { Authentication } from '#platform/authentication';
import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson, personsOf, replacePerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { Persons, usePerson, UserIdUpdateException } from '../index';

const { appState, clock, steps, network } = simulatedPhone;
const LIST_PERSONS = 'persons.simulated.test/persons';

function showName() {
  const { result } = renderHook(usePerson);
  return () => result.current[0].name;
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // This changes the person, so that no earlier test's name is left.
  await Authentication.clearCurrentPersonId();
  await Authentication.setCurrentPersonId('person-maya');
});

test('finds the current person in the registry, or nobody', async () => {
  expect(await Persons.getCurrentPerson()).toMatchObject({ name: 'Maya' });
  await Authentication.clearCurrentPersonId();
  expect(await Persons.getCurrentPerson()).toBeNull();
});

test.each([
  { slips: 1, events: ['false'], outcome: undefined },
  { slips: 2, events: ['false', 'true'], outcome: UserIdUpdateException },
])('reads an id back that slips $slips times', async ({ slips, events, outcome }) => {
  const nextSet = () => steps.stopAfter('Authentication.setCurrentPersonId');
  let stop = nextSet();
  const change = Persons.setCurrentPersonId('person-theo').catch((error: Error) => error);
  for (let slip = 1; slip <= slips; slip++) {
    await stop.reached;
    await NativeAuthentication.clearCurrentPersonId();
    const reached = stop;
    if (slip < slips) stop = nextSet();
    reached.goOn();
  }

  expect((await change)?.constructor).toBe(outcome);
  await vi.waitFor(() => {
    const logged = simulatedPhone.analytics.events('pc__set_person_id_incons_response');
    expect(logged.map(({ attributes }) => attributes.isRetry)).toEqual(events);
  });
});

test.each(['id', 'name'])(
  'keeps a name that is set together with the id, %s first',
  async (first) => {
    const setId = () => Persons.setCurrentPersonId('person-theo');
    const setName = () => Persons.setCurrentPersonName('Theo');
    await Promise.all(first === 'id' ? [setId(), setName()] : [setName(), setId()]);
    expect(await Persons.getCurrentPersonName()).toBe('Theo');
  },
);

test("doesn't give a person the name of one who failed to become current", async () => {
  await Persons.setCurrentPersonName('Maya');
  await Promise.allSettled([
    Persons.setCurrentPersonId('person-jonas'),
    Persons.setCurrentPersonName('Jonas'),
  ]);
  expect(await Persons.getCurrentPersonName()).toBe('Maya');
});

test('a name is known at the next start, before anybody has asked the registry', async () => {
  await Persons.setCurrentPersonName('May');
  await vi.waitFor(() => expect(simulatedPhone.storage.get('personRecord:name')).toContain('May'));

  const next = await launch(() => import('../index'));
  expect(await next.Persons.getCurrentPersonName()).toBe('May');
});

test('tells every callback of a name, also after one that throws', async () => {
  const heard: string[] = [];
  onTestFinished(
    Persons.subscribeToPersonNameChange(() => {
      throw new Error('Out of ink');
    }),
  );
  const stop = Persons.subscribeToPersonNameChange((name) => heard.push(name));
  await Persons.setCurrentPersonName('May');
  stop();
  await Persons.setCurrentPersonName('Maya');

  expect(heard).toEqual(['May']);
  expect(simulatedPhone.log.messages({ tag: 'PersonsCloudLogs' })[0]).toContain('Out of ink');
});

test('screens share one look-up of a missing name, and follow it from then on', async () => {
  const [name, otherName] = [showName(), showName()];
  expect(name()).toBeNull();
  await waitFor(() => expect([name(), otherName()]).toEqual(['Maya', 'Maya']));
  expect(simulatedCloud.service('persons').requests()).toHaveLength(1);

  await act(() => Persons.setCurrentPersonName('May'));
  expect(name()).toBe('May');
});

test("a screen forgets the name at a change of person, and loads the next one's", async () => {
  await Persons.setCurrentPersonName('Maya');
  const name = showName();
  const stop = steps.stopBefore(LIST_PERSONS);
  await act(() => Persons.setCurrentPersonId('person-theo'));
  expect(name()).toBeNull();

  await stop.reached;
  stop.goOn();
  await waitFor(() => expect(name()).toBe('Theo'));
});

test.each([
  ['a change of person', () => Authentication.clearCurrentPersonId(), null],
  ['a newer name', () => Persons.setCurrentPersonName('May'), 'May'],
])('drops a look-up that %s has overtaken', async (_, overtake, expected) => {
  const stop = steps.stopAfter(LIST_PERSONS);
  const name = showName();
  await stop.reached;
  await act(overtake);
  stop.goOn();
  await act(() => Persons.getRegisteredPersons());

  expect(name()).toBe(expected);
});

test("without a network a screen gets the stored name, and later the registry's", async () => {
  await Persons.setCurrentPersonName('May');
  await vi.waitFor(() => expect(simulatedPhone.storage.get('personRecord:name')).toContain('May'));
  network.goOffline();
  await Persons.setCurrentPersonId('person-theo');
  const name = showName();
  await waitFor(() => expect(simulatedPhone.log.messages({ level: 'warn' })).toHaveLength(1));
  expect(name()).toBeNull();

  await act(() => Persons.setCurrentPersonId('person-maya'));
  await waitFor(() => expect(name()).toBe('May'));
  await waitFor(() => expect(simulatedPhone.log.messages({ level: 'warn' })).toHaveLength(2));

  network.goOnline();
  await waitFor(() => expect(name()).toBe('Maya'));
});

test('a screen gets the name when the network is back', async () => {
  network.goOffline();
  const name = showName();
  await waitFor(() => expect(simulatedPhone.log.messages({ level: 'warn' })).toHaveLength(1));

  network.goOnline();
  await waitFor(() => expect(name()).toBe('Maya'));
});

test('a name that another phone has changed comes when the person is back after an hour', async () => {
  const nameOf = showName();
  await waitFor(() => expect(nameOf()).toBe('Maya'));
  const [maya] = personsOf('maya');
  if (maya) replacePerson('maya', { ...maya, name: 'Mila' });

  act(() => appState.set('background'));
  clock.jump(ONE_HOUR_MS);
  act(() => appState.set('active'));
  await waitFor(() => expect(nameOf()).toBe('Mila'));
});
