import { simulatedState } from '#simulator/state';

/** A member of an account's household, with health data of their own. */
export interface Person {
  id: string;
  name: string;
  welvixEnrollmentStatus: 'ELIGIBLE' | 'ENROLLED' | 'INELIGIBLE_CHILD_ACTOR' | 'INELIGIBLE';
}

const personsByAccount = simulatedState<Record<string, readonly Person[]>>(
  'people.persons',
  () => ({
    maya: [{ id: 'person-maya', name: 'Maya', welvixEnrollmentStatus: 'ENROLLED' }],
    jonas: [{ id: 'person-jonas', name: 'Jonas', welvixEnrollmentStatus: 'ENROLLED' }],
  }),
);

export function personsOf(accountId: string): readonly Person[] {
  return personsByAccount.get()[accountId] ?? [];
}

export function addPerson(accountId: string, person: Person): void {
  personsByAccount.update((all) => ({ ...all, [accountId]: [...personsOf(accountId), person] }));
}

export function replacePerson(accountId: string, changed: Person): void {
  const persons = personsOf(accountId).map((person) =>
    person.id === changed.id ? changed : person,
  );
  personsByAccount.update((all) => ({ ...all, [accountId]: persons }));
}
