// Onboarding runs for the current person, or for somebody who was chosen but hasn't proved their
// identity yet. Until then, the choice is stored separately: home, session and PIN still belong to
// the current person.

import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { getStoredAccessory, removeAllStoredAccessoryData } from '#connectivity/accessory';
import { syncBeforePersonChange } from '#connectivity/sync';
import { reopenOnboarding } from '#onboarding/entry';
import {
  PcaPersonAuthentication,
  type Person,
  Persons,
  proveAsCurrentPerson,
  UserCancelledException,
} from '#platform/persons';
import { parseJson, useBehaviorSubject } from '#platform/utilities';

import { storedKey } from '../stored/storedKey';
import { logFailure } from '../telemetry';

const ChosenPerson = v.object({ id: v.string(), name: v.string() });
type ChosenPerson = Pick<Person, 'id' | 'name'>;

const stored = storedKey('oobe:chosenPerson');

/** The chosen person. Undefined until it was read, and null without a choice. */
const chosen = new BehaviorSubject<ChosenPerson | null | undefined>(undefined);

/** The chosen person, if they aren't the current one. */
export async function getChosenPerson(): Promise<ChosenPerson | null> {
  if (chosen.getValue() === undefined) {
    const text = await stored.read();
    // If somebody was chosen during the read, that is newer.
    if (chosen.getValue() === undefined) {
      chosen.next(text === null ? null : (parseJson(text, ChosenPerson) ?? null));
    }
  }
  const person = chosen.getValue();
  return person && person.id !== (await Persons.getCurrentPersonId()) ? person : null;
}

export const useChosenPersonId = () => useBehaviorSubject(chosen)[0]?.id;

export async function choosePerson({ id, name }: ChosenPerson): Promise<void> {
  chosen.next({ id, name });
  await stored.write(JSON.stringify({ id, name }));
}

export async function forgetChosenPerson(): Promise<void> {
  chosen.next(null);
  await stored.remove();
}

export async function getOnboardingPersonId(): Promise<string | null> {
  return (await getChosenPerson())?.id ?? Persons.getCurrentPersonId();
}

/**
 * Resets a finished set-up on a new phone, as the storage was copied from another one, including
 * its band.
 */
async function beginOnNewPhone(): Promise<void> {
  const band = await getStoredAccessory();
  if (band) await removeAllStoredAccessoryData(band);
  await reopenOnboarding();
}

/**
 * Prepares the band for a change of person. It stays paired, and the next person must not get the
 * data that it has recorded so far.
 */
async function handOverBand(personId: string): Promise<void> {
  const before = await Persons.getCurrentPersonId();
  if (before === null) await beginOnNewPhone();
  else if (before !== personId) await syncBeforePersonChange();
}

/**
 * Makes this the current person. Only call it when they have proved their identity, or can't do so.
 */
export async function makeCurrentPerson({ id, name }: ChosenPerson): Promise<void> {
  await handOverBand(id);
  await Promise.all([Persons.setCurrentPersonId(id), Persons.setCurrentPersonName(name)]);
  // If this fails, it does no harm, as the choice is now the current person.
  await forgetChosenPerson().catch(logFailure('Forgetting the choice of a person'));
}

/**
 * Opens the phone's PIN dialog for the person for whom onboarding runs. If the PIN is right, they
 * become the current person.
 */
export async function proveByPin(): Promise<void> {
  const person = await getChosenPerson();
  if (!person) return PcaPersonAuthentication.initiatePinEnrollment();

  // The band is handed over before the dialog opens, as that makes the person the current one for a
  // while, and the phone may read the band then.
  await handOverBand(person.id);
  // The person may have left onboarding meanwhile.
  if ((await getChosenPerson())?.id !== person.id) {
    throw new UserCancelledException('Somebody else was chosen.');
  }
  await proveAsCurrentPerson(person.id, PcaPersonAuthentication.initiatePinEnrollment);
  await makeCurrentPerson(person);
}
