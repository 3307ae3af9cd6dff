import { choosePerson } from '#onboarding/progress';
import { sendAppDomainLogEvent } from '#platform/analytics';
import type { Person } from '#platform/persons';

import { withLatency } from '../metrics';
import { personalizationController as controller } from './personalizationController';
import type { PersonChoice } from './PersonChoice';
import type { DeletionCheckResult, PersonalizationModalType } from './results';

/**
 * Adds the chosen person to the account and the health program, and makes onboarding continue for
 * them. They become the current person only after they have proved their identity.
 */
export function createRegistration(
  choice: PersonChoice | undefined,
  showModal: (modalType: PersonalizationModalType) => void,
) {
  let deletionCheck: Promise<DeletionCheckResult> | undefined;
  /** The created person. It's kept for another attempt, as the service would refuse a duplicate. */
  let accepted: Person | undefined;
  let isWanted = true;

  /**
   * Whether a deletion prevents the enrollment. Only a no is kept: after a failure or a refusal,
   * the service is asked again.
   */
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
    /** Checks for a running deletion early, while the person still picks their birthday. */
    prepare(): void {
      isWanted = true;
      if (choice?.Birthday_personRegistrationType !== 'Enroll') return;
      void isEnrollmentBlocked(choice.Birthday_person);
    },

    /**
     * Call it when the page was left. As somebody else may be chosen, later answers are ignored.
     */
    giveUp(): void {
      isWanted = false;
    },

    /** The person's id. Undefined until a new person has been created. */
    getPersonId: (): string | undefined =>
      choice?.Birthday_personRegistrationType === 'Enroll'
        ? choice.Birthday_person.id
        : accepted?.id,

    /** Registers the person. Undefined after a refusal or a failure, which has been shown. */
    registerPerson: (): Promise<Person | undefined> =>
      withLatency('RegisterPerson', async () => {
        accepted ??= await askService();
        if (!accepted || !isWanted) return undefined;
        await choosePerson(accepted);
        return isWanted ? accepted : undefined;
      }),
  };
}
