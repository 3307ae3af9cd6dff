import type { DomainAction } from '#core/manifest';
import { dangerouslyResetHomePageDomainTab, navigate } from '#core/navigation';
import { dispatch } from '#core/store';
import {
  forgetDataDownload,
  privacyAnalytics,
  requireCurrentPersonId,
} from '#identity/privacy-common';
import { Authentication, createPersonCheck, createPersonMemory } from '#platform/authentication';
import { Persons } from '#platform/persons';
import { DeletionScope } from '#platform/privacy-client';
import { describeError } from '#platform/utilities';

import { privacyActionCreators as actions } from '../actions';
import { log } from '../log';
import { checkConnection } from './checkConnection';
import { DeleteProfileException, DeletionUnderWayException } from './errors';
import { runDeletionStages } from './runDeletionStages';

const SUCCESS_EVENTS: Partial<Record<DeletionScope, string>> = {
  VBC_SCANS: 'virno_delete_data_body_success',
  VBM_SESSIONS: 'virno_delete_data_tone_success',
  BRASK_SESSIONS: 'virno_delete_data_brask_success',
};

/** The current person's. One that was begun for another ends before its next stage. */
const running = createPersonMemory<{ deletion?: { name: string; outcome: Promise<void> } }>(
  () => ({}),
);

interface Progress {
  started: DomainAction;
  toErrorAction: (error: unknown) => DomainAction;
}

/** Asking again for the running deletion joins it. Any other is refused, not reported as done. */
async function alone(
  name: string,
  { started, toErrorAction }: Progress,
  deletion: (ensureSamePerson: () => void) => Promise<void>,
): Promise<void> {
  const held = running.get();
  if (held.deletion && held.deletion.name !== name) {
    const error = new DeletionUnderWayException(held.deletion.name);
    dispatch(toErrorAction(error));
    throw error;
  }
  dispatch(started);
  held.deletion ??= {
    name,
    outcome: deletion(createPersonCheck()).finally(() => delete held.deletion),
  };
  return held.deletion.outcome;
}

/** The data is gone by now: nothing that fails here makes the deletion a failure. */
function wrapUp(event: string | undefined): void {
  try {
    if (event) privacyAnalytics.logEvent(event);
    dangerouslyResetHomePageDomainTab();
  } catch (error) {
    log.error(`could not wrap up a deletion: ${describeError(error)}`);
  }
}

export function deleteByScope(scope: DeletionScope): Promise<void> {
  const started = actions.setDeletingSingleScope(scope);
  const toErrorAction = (error: unknown) => actions.setErrorDeletingSingleScope(scope, error);

  return alone(scope, { started, toErrorAction }, async (ensureSamePerson) => {
    try {
      await requireCurrentPersonId();
      await runDeletionStages(scope, ensureSamePerson);
      ensureSamePerson();
    } catch (error) {
      log.error(`could not load delete data for scope ${scope}: ${describeError(error)}`);
      await checkConnection(toErrorAction, ensureSamePerson);
      dispatch(toErrorAction(error));
      throw error;
    }
    wrapUp(SUCCESS_EVENTS[scope]);
    dispatch(actions.setDoneDeletingSingleScope(scope));
  });
}

/** One that fails leads back into the application: there, the only thing to do is to try again. */
export function signOutAfterDeletion(): void {
  privacyAnalytics.logEvent('virno_delete_all_signout');
  Authentication.logOut().catch((error: unknown) => {
    log.error(`could not sign out after the deletion: ${describeError(error)}`);
    navigate('ProfileDeletionSuccessPage');
  });
}

/** Resolves when the sign-out has been started. */
export function deleteProfile(): Promise<void> {
  const started = actions.setDeletingProfile();
  const toErrorAction = actions.setDeletingProfileError;

  return alone('profile', { started, toErrorAction }, async (ensureSamePerson) => {
    try {
      // First, because deleting the phone's data may take it away.
      const personId = await requireCurrentPersonId();
      await runDeletionStages(DeletionScope.ALL_DATA_AND_PROFILE, ensureSamePerson);
      await Persons.unenrollPerson(personId);
      // What follows would reach the next one.
      ensureSamePerson();
      await forgetDataDownload();
    } catch (error) {
      log.error(`could not delete privacy data: ${describeError(error)}`);
      await checkConnection(toErrorAction, ensureSamePerson);
      dispatch(toErrorAction(error));
      throw new DeleteProfileException();
    }
    wrapUp('virno_delete_all_success');
    dispatch(actions.setDeletingProfileSuccess());
    signOutAfterDeletion();
  });
}
