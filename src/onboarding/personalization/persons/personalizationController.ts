import { getChosenPerson } from '#onboarding/progress';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { DuplicateNameException, MaxUserException, type Person, Persons } from '#platform/persons';
import { NetworkDisconnectedError } from '#platform/privacy-client';

import { identityPersonalizationRequestMetricRecorder as requests } from '../metrics';
import { kindOf, log, logException, showFailure, showServiceErrorToast } from './failures';
import { personHasDeletionInProgress } from './personHasDeletionInProgress';
import type {
  CreatePersonResult,
  DeletionCheckResult,
  DuplicatePersonResult,
  EnrollPersonResult,
  LoadPersonsResult,
  PersonalizationModalType,
  RegisteredPersonResult,
  ShowModal,
} from './results';

function refuse(modalType: PersonalizationModalType): ShowModal {
  return { resultType: 'ShowModal', modalType };
}

/** Why this person can't be enrolled. Undefined if they can. */
function findRefusal({ welvixEnrollmentStatus: status }: Person): ShowModal | undefined {
  if (status === 'ENROLLED' || status === 'ELIGIBLE') return undefined;
  const isChild = status === 'INELIGIBLE_CHILD_ACTOR';
  return refuse(isChild ? 'duplicateChildActor' : 'duplicateIneligibleActor');
}

function isDuplicatePerson(name: string, persons: readonly Person[]): DuplicatePersonResult {
  const wanted = name.trim().toLowerCase();
  const duplicatePerson = persons.find((person) => person.name.toLowerCase() === wanted);
  if (!duplicatePerson) return { resultType: 'NoDuplicatePersonFound' };
  return (
    findRefusal(duplicatePerson) ?? { resultType: 'DuplicateEligiblePersonFound', duplicatePerson }
  );
}

async function loadPersons(): Promise<LoadPersonsResult> {
  try {
    return { resultType: 'LoadPersonsSuccessful', persons: await Persons.getRegisteredPersons() };
  } catch (error) {
    logException('loadPersons', error);
    const kind = kindOf(error);
    requests.recordRequestMetric('LoadPersons', kind);
    const errorPage = kind === 'NetworkError' ? 'ConnectionError' : 'GenericError';
    return { resultType: 'LoadPersonsError', errorPage };
  }
}

async function hasDeletionInProgress(person: Person): Promise<DeletionCheckResult> {
  try {
    const isBlocked = await personHasDeletionInProgress(person.id);
    return isBlocked ? refuse('deletionInProgress') : { resultType: 'NoDeletionInProgress' };
  } catch (error) {
    logException('hasDeletionInProgress check', error);
    const kind = error instanceof NetworkDisconnectedError ? 'NetworkError' : 'ServiceError';
    return showFailure('GetDataDeletionExecutions', error, kind);
  }
}

async function enrollPerson(person: Person): Promise<EnrollPersonResult> {
  const status = person.welvixEnrollmentStatus;
  if (status === 'ENROLLED') return { resultType: 'EnrollPersonAlreadyEnrolled' };
  if (status !== 'ELIGIBLE') {
    log.error(`Tried to enroll an ineligible person with status: ${status}`);
    return refuse('duplicateIneligibleActor');
  }

  try {
    await Persons.enrollPerson(person.id);
    return { resultType: 'EnrollPersonSuccessful' };
  } catch (error) {
    logException('enrollPerson', error);
    return showFailure('EnrollPerson', error);
  }
}

/** If the name already exists, that person is used instead of a new one. */
async function handlePersonCreatedWithDuplicateName(
  name: string,
  persons: readonly Person[],
): Promise<CreatePersonResult> {
  requests.recordRequestMetric('CreatePerson', 'DuplicateNameException');
  const duplicate = isDuplicatePerson(name, persons);
  if (duplicate.resultType === 'ShowModal') return duplicate;
  if (duplicate.resultType === 'NoDuplicatePersonFound') {
    showServiceErrorToast();
    return { resultType: 'ErrorShown' };
  }

  sendAppDomainLogEvent('pg_pcs__create_duplicate_profile');
  const person = duplicate.duplicatePerson;
  const deletion = await hasDeletionInProgress(person);
  if (deletion.resultType !== 'NoDeletionInProgress') return deletion;

  const enrolment = await enrollPerson(person);
  if (enrolment.resultType === 'ShowModal' || enrolment.resultType === 'ErrorShown') {
    return enrolment;
  }
  return { resultType: 'CreatePersonSuccessful', person };
}

async function createPerson(name: string, persons: readonly Person[]): Promise<CreatePersonResult> {
  try {
    const person = await Persons.createPerson(name.trim());
    return { resultType: 'CreatePersonSuccessful', person };
  } catch (error) {
    logException('createPerson', error);
    if (error instanceof DuplicateNameException) {
      return handlePersonCreatedWithDuplicateName(name, persons);
    }
    if (error instanceof MaxUserException) {
      requests.recordRequestMetric('CreatePerson', 'MaxUserException');
      return refuse('maxUsersCreated');
    }
    return showFailure('CreatePerson', error);
  }
}

/** Reads the current person's name from the account, if this phone doesn't know it. */
async function restoreName(): Promise<string | undefined> {
  const person = await Persons.getCurrentPerson();
  if (person) await Persons.setCurrentPersonName(person.name);
  return person?.name;
}

function succeedWith({ id, name }: Pick<Person, 'id' | 'name'>): RegisteredPersonResult {
  const person = { id, name, welvixEnrollmentStatus: 'ENROLLED' };
  return { resultType: 'SuccessfulGetRegisteredPerson', person };
}

/** The person for whom onboarding runs. */
async function getRegisteredPerson(): Promise<RegisteredPersonResult> {
  const chosen = await getChosenPerson();
  if (chosen) return succeedWith(chosen);

  const [id, knownName] = await Promise.all([
    Persons.getCurrentPersonId(),
    Persons.getCurrentPersonName(),
  ]);
  if (!id) return { resultType: 'RegisteredPersonNotFound' };

  const name = knownName ?? (await restoreName());
  if (!name) return { resultType: 'FailedToGetRegisteredPersonName' };
  return succeedWith({ id, name });
}

/**
 * Operations for choosing and registering a person. Only `getRegisteredPerson` rejects: the others
 * return failures.
 */
export const personalizationController = {
  loadPersons,
  createPerson,
  enrollPerson,
  hasDeletionInProgress,
  findRefusal,
  isDuplicatePerson,
  getRegisteredPerson,
};
