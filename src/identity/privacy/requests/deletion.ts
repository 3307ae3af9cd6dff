import * as v from 'valibot';

import type { DomainAction } from '#core/manifest';
import { dangerouslyResetHomePageDomainTab, navigate } from '#core/navigation';
import { dispatch } from '#core/store';
import {
  forgetDataDownload,
  privacyAnalytics,
  requireCurrentPersonId,
} from '#identity/privacy-common';
import {
  Authentication,
  createPersonCheck,
  createPersonMemory,
  createPersonRecord,
  rememberPerson,
  removeLateData,
} from '#platform/authentication';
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

/**
 * The current person's deletion. If the person changes, a running deletion ends before its next
 * stage.
 */
const running = createPersonMemory<{ deletion?: { name: string; outcome: Promise<void> } }>(
  () => ({}),
);

interface Progress {
  started: DomainAction;
  toErrorAction: (error: unknown) => DomainAction;
}

/**
 * Runs a deletion. If the same one is running, this waits for it. If it's another one, this
 * rejects.
 */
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

/** Runs the last steps. Failures are only logged, as the data have already been deleted. */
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

/** Whether the person's profile is deleted, but they couldn't be signed out. */
const isLeftBehind = createPersonRecord('isLeftBehind', v.boolean());

/**
 * Signs the person out after a deletion. If that fails, they return to the application, where they
 * can only try again. Each start tries it too, until it has worked.
 */
export function signOutAfterDeletion(): void {
  privacyAnalytics.logEvent('virno_delete_all_signout');
  const isSamePerson = rememberPerson();
  Authentication.logOut().catch((error: unknown) => {
    log.error(`could not sign out after the deletion: ${describeError(error)}`);
    // Somebody else may have signed in meanwhile.
    if (!isSamePerson()) return;
    void Authentication.noteLogOut();
    void isLeftBehind.write(true);
    navigate('ProfileDeletionSuccessPage');
  });
}

/** Call it after a start, which may have failed to sign the person out as well. */
export async function leaveAfterDeletion(): Promise<void> {
  if (await isLeftBehind.read()) signOutAfterDeletion();
}

/** Deletes the profile. Resolves when the sign-out has started. */
export function deleteProfile(): Promise<void> {
  const started = actions.setDeletingProfile();
  const toErrorAction = actions.setDeletingProfileError;

  return alone('profile', { started, toErrorAction }, async (ensureSamePerson) => {
    try {
      // This is read first, as deleting the phone's data may remove it.
      const personId = await requireCurrentPersonId();
      await runDeletionStages(DeletionScope.ALL_DATA_AND_PROFILE, ensureSamePerson);
      await Persons.unenrollPerson(personId);
      // The next step would affect another person.
      ensureSamePerson();
      await forgetDataDownload();
      removeLateData(personId);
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
