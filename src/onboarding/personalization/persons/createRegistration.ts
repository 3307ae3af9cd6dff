import { choosePerson } from '#onboarding/progress';
import { sendAppDomainLogEvent } from '#platform/analytics';
import type { Person } from '#platform/persons';

import { withLatency } from '../metrics';
import { personalizationController as controller } from './personalizationController';
import type { PersonChoice } from './PersonChoice';
import type { DeletionCheckResult, PersonalizationModalType } from './results';

/**
 * Brings the chosen person into the account and the health programme, and has onboarding go on for
 * them. They become current once they have proved who they are.
 */
export function createRegistration(
  choice: PersonChoice | undefined,
  showModal: (modalType: PersonalizationModalType) => void,
) {
  let deletionCheck: Promise<DeletionCheckResult> | undefined;
  /** Kept for another try: the service would call a second creation a duplicate. */
  let accepted: Person | undefined;
  let isWanted = true;

  /** Only a no is kept. After a failure or a refusal the service is asked, and answers, anew. */
  async function isEnrollmentBlocked(person: Person): Promise<boolean> {
    deletionCheck ??= controller.hasDeletionInProgress(person);
    const result = await deletionCheck;
    if (result.resultType === 'NoDeletionInProgress') return false;

    deletionCheck = undefined;
    if (result.resultType === 'ShowModal') showModal(result.modalType);
    return true;
  }

  async function createPerson(name: string, persons: readonly Person[]) {
    sendAppDomainLogEvent('pg_pcs__create_profile');
    const result = await controller.createPerson(name, persons);
    if (result.resultType === 'ShowModal') showModal(result.modalType);
    return result.resultType === 'CreatePersonSuccessful' ? result.person : undefined;
  }

  async function enrollPerson(person: Person) {
    sendAppDomainLogEvent('pg_pcs__enroll_profile');
    const check = () => isEnrollmentBlocked(person);
    if (await withLatency('EnrollPersonEnrollmentBlockedCheck', check)) return undefined;

    const result = await controller.enrollPerson(person);
    if (result.resultType === 'ShowModal') showModal(result.modalType);
    return result.resultType === 'ShowModal' || result.resultType === 'ErrorShown'
      ? undefined
      : person;
  }

  function askService(): Promise<Person | undefined> {
    if (!choice) {
      throw new Error("'_registerPerson' encountered an unhandled person registration type: none");
    }
    return choice.Birthday_personRegistrationType === 'Create'
      ? withLatency('CreatePerson', () =>
          createPerson(choice.Birthday_name, choice.Birthday_persons),
        )
      : withLatency('EnrollPerson', () => enrollPerson(choice.Birthday_person));
  }

  return {
    /** Asks about a running deletion while the person still picks their birthday. */
    prepare(): void {
      isWanted = true;
      if (choice?.Birthday_personRegistrationType !== 'Enroll') return;
      void isEnrollmentBlocked(choice.Birthday_person);
    },

    /** The page was left, and somebody else may be chosen: a late answer changes nothing any more. */
    giveUp(): void {
      isWanted = false;
    },

    /** Nothing before somebody new is created. */
    getPersonId: (): string | undefined =>
      choice?.Birthday_personRegistrationType === 'Enroll'
        ? choice.Birthday_person.id
        : accepted?.id,

    /** Answers nobody after a refusal or a failure that has been shown. */
    registerPerson: (): Promise<Person | undefined> =>
      withLatency('RegisterPerson', async () => {
        accepted ??= await askService();
        if (!accepted || !isWanted) return undefined;
        await choosePerson(accepted);
        return isWanted ? accepted : undefined;
      }),
  };
}
