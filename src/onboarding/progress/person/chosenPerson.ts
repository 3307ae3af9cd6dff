// Onboarding is for the current person, or else for somebody who was chosen and has yet to prove who
// they are. Until then the choice stands apart: the current person keeps home, session and PIN.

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

/** Undefined until it is read, and null without a choice. */
const chosen = new BehaviorSubject<ChosenPerson | null | undefined>(undefined);

/** Who was chosen and isn't the current person. */
export async function getChosenPerson(): Promise<ChosenPerson | null> {
  if (chosen.getValue() === undefined) {
    const text = await stored.read();
    // A choice that was made meanwhile is newer.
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

/** What the storage tells of a finished set-up came with it from another phone, as did its band. */
async function beginOnNewPhone(): Promise<void> {
  const band = await getStoredAccessory();
  if (band) await removeAllStoredAccessoryData(band);
  await reopenOnboarding();
}

/** The band stays paired, and the next person must not get what it has recorded until now. */
async function handOverBand(personId: string): Promise<void> {
  const before = await Persons.getCurrentPersonId();
  if (before === null) await beginOnNewPhone();
  else if (before !== personId) await syncBeforePersonChange();
}

/** For somebody who has proved who they are, or can't be asked to. */
export async function makeCurrentPerson({ id, name }: ChosenPerson): Promise<void> {
  await handOverBand(id);
  await Promise.all([Persons.setCurrentPersonId(id), Persons.setCurrentPersonName(name)]);
  // One that stays in the storage names the current person, and so means nothing.
  await forgetChosenPerson().catch(logFailure('Forgetting the choice of a person'));
}

/** Opens the phone's PIN dialog for whom onboarding is for. The right PIN makes them current. */
export async function proveByPin(): Promise<void> {
  const person = await getChosenPerson();
  if (!person) return PcaPersonAuthentication.initiatePinEnrollment();

  // They are current while the dialog is open, and the phone may read the band then.
  await handOverBand(person.id);
  // Who has left onboarding meanwhile isn't asked any more.
  if ((await getChosenPerson())?.id !== person.id) {
    throw new UserCancelledException('Somebody else was chosen.');
  }
  await proveAsCurrentPerson(person.id, PcaPersonAuthentication.initiatePinEnrollment);
  await makeCurrentPerson(person);
}
