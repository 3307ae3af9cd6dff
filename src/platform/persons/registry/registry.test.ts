import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ANSWER_LIMIT_MS, TimeoutError } from '#platform/utilities';
import { MAX_PERSONS, simulatedCloud } from '#simulator/cloud';
import { addPerson, personsOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import {
  ClientNetworkError,
  DuplicateNameException,
  InvalidInputException,
  MaxUserException,
  Persons,
  UnhandledBadRequest,
  UnhandledError,
  UnhandledServiceError,
} from '../index';

const service = simulatedCloud.service('persons');

const household = async () =>
  (await Persons.getRegisteredPersons()).map((p) => `${p.name} ${p.welvixEnrollmentStatus}`);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('creates, renames, unenrols and enrols a person', async () => {
  const { id } = await Persons.createPerson('Theo');
  await Persons.renamePerson(id, 'THEO');
  await Persons.unenrollPerson(id);
  expect(await household()).toEqual(['Maya ENROLLED', 'THEO ELIGIBLE']);

  await Persons.enrollPerson(id);
  expect(await household()).toEqual(['Maya ENROLLED', 'THEO ENROLLED']);
});

test.each([
  ['a taken name', () => Persons.createPerson('MAYA'), DuplicateNameException],
  ['renaming to one', () => Persons.renamePerson('person-maya', 'kim'), DuplicateNameException],
  ['an empty name', () => Persons.createPerson(''), InvalidInputException],
  ['enrolling a child', () => Persons.enrollPerson('a/child?'), InvalidInputException],
  ["another account's person", () => Persons.unenrollPerson('person-jonas'), UnhandledBadRequest],
])('is refused %s', async (_, ask, Refusal) => {
  addPerson('maya', {
    id: 'a/child?',
    name: 'Kim',
    welvixEnrollmentStatus: 'INELIGIBLE_CHILD_ACTOR',
  });
  await expect(ask()).rejects.toBeInstanceOf(Refusal);
});

test('is refused a person beyond the limit', async () => {
  for (let count = 1; count < MAX_PERSONS; count++) await Persons.createPerson(`Guest ${count}`);
  await expect(Persons.createPerson('Theo')).rejects.toBeInstanceOf(MaxUserException);
});

test.each([
  ['no network', () => simulatedPhone.network.goOffline(), ClientNetworkError],
  ['silence', () => service.silence(), TimeoutError],
  ['a 503', () => service.refuse(503), UnhandledServiceError],
  ['a lasting 403', () => service.refuse(403), UnhandledBadRequest],
  ['nonsense', () => service.answerNonsense(), UnhandledServiceError],
  ['no account', () => simulatedPhone.reset(), UnhandledError],
])('names %s', async (_, causeTrouble, Failure) => {
  vi.useFakeTimers();
  causeTrouble();
  const outcome = Persons.getRegisteredPersons().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);

  expect(await outcome).toBeInstanceOf(Failure);
  expect(simulatedPhone.log.messages().join()).not.toContain('simulated-token');
});

test('creates a person once, though the first answer is lost', async () => {
  service.loseAnswer(1);
  const theo = await Persons.createPerson('Theo');
  expect(personsOf('maya').slice(1)).toEqual([theo]);
});

test('fetches a new token when the kept one is refused', async () => {
  service.refuse(403, 1);
  expect(await household()).toEqual(['Maya ENROLLED']);
  expect(new Set(service.requests().map(({ headers }) => headers.authorization)).size).toBe(2);
});

test('leaves out a person without a name, and says so', async () => {
  addPerson('maya', { id: 'nameless', name: '', welvixEnrollmentStatus: 'ENROLLED' });
  expect(await household()).toEqual(['Maya ENROLLED']);
  expect(simulatedPhone.log.messages({ tag: 'PersonsCloudLogs' })).toHaveLength(1);
});
