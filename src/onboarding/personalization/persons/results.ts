import type { Person } from '#platform/persons';
import type { NetworkErrorType } from '#ui/pages';

export type PersonalizationModalType =
  | 'maxUsersCreated'
  | 'deletionInProgress'
  | 'duplicateChildActor'
  | 'duplicateIneligibleActor';

/** A refusal that the caller has to show. */
export interface ShowModal {
  resultType: 'ShowModal';
  modalType: PersonalizationModalType;
}

/** A failure that was already recorded and shown as a toast. The caller only has to stop. */
export interface ErrorShown {
  resultType: 'ErrorShown';
}

export type LoadPersonsResult =
  | { resultType: 'LoadPersonsSuccessful'; persons: Person[] }
  | { resultType: 'LoadPersonsError'; errorPage: NetworkErrorType };

export type CreatePersonResult =
  | { resultType: 'CreatePersonSuccessful'; person: Person }
  | ShowModal
  | ErrorShown;

export type EnrollPersonResult =
  | { resultType: 'EnrollPersonSuccessful' | 'EnrollPersonAlreadyEnrolled' }
  | ShowModal
  | ErrorShown;

export type DeletionCheckResult = { resultType: 'NoDeletionInProgress' } | ShowModal | ErrorShown;

export type DuplicatePersonResult =
  | { resultType: 'NoDuplicatePersonFound' }
  | { resultType: 'DuplicateEligiblePersonFound'; duplicatePerson: Person }
  | ShowModal;

export type RegisteredPersonResult =
  | { resultType: 'SuccessfulGetRegisteredPerson'; person: Person }
  | { resultType: 'FailedToGetRegisteredPersonName' | 'RegisteredPersonNotFound' };
