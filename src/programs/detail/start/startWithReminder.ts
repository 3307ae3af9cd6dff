import { DateTime } from 'luxon';

import { ResponseNotOkError } from '#platform/signed-requests';
import { createLogger, describeError } from '#platform/utilities';
import {
  getLabDomain,
  handleRiDezError,
  type AdherenceReminderSettings,
  type ProgramDetailComponents,
} from '#programs/base';
import { setExperimentAdherenceReminderSettings, startProgram } from '#programs/data';
import { toastApi } from '#ui/toasts';

import { CALLER_ID, DetailPageMetrics } from '../detailPage';
import { getString } from '../strings';

// Status codes with which the service refuses a start.
const LIMIT_REACHED = 409;
const OUTDATED = 412;

const start = DetailPageMetrics.successRateFunctionAsync('StartProgram')(startProgram);

function tell(key: 'program_changed_toast' | 'reminder_lost_toast', toastID: string) {
  toastApi.showToast({
    toastCategory: 'programs',
    toastType: 'default',
    toastID,
    text: getString(key),
  });
}

/**
 * Stores the reminder. If that fails, the program still runs, and its page offers the reminder
 * again.
 */
async function keepReminder(instanceId: string, reminder: AdherenceReminderSettings) {
  try {
    await setExperimentAdherenceReminderSettings(instanceId, reminder);
  } catch (error) {
    createLogger('LabLog-DetailPage').error(`The reminder is lost: ${describeError(error)}`);
    tell('reminder_lost_toast', 'StartLabReminder');
  }
}

/**
 * Starts a program with its reminder. Gives the instance's id. If it fails or there is a newer
 * revision, the person is told.
 */
export async function startWithReminder(
  { contentId, revisionId }: ProgramDetailComponents['contentIdentifier'],
  reminder: AdherenceReminderSettings | undefined,
): Promise<'failed' | 'limit reached' | 'outdated' | { experimentInstanceId: string }> {
  const { lifetime } = getLabDomain();
  try {
    const { userExperimentInstance } = await start(CALLER_ID, {
      experimentId: contentId,
      experimentVersion: revisionId,
      userTimeZone: DateTime.now().zoneName,
    });
    const { experimentInstanceId } = userExperimentInstance;
    // After a change of person, the reminder would be stored for the next one.
    const isSamePerson = getLabDomain().lifetime === lifetime;
    if (reminder && isSamePerson) await keepReminder(experimentInstanceId, reminder);
    return { experimentInstanceId };
  } catch (error) {
    const status = error instanceof ResponseNotOkError ? error.status : undefined;
    if (status === LIMIT_REACHED) return 'limit reached';
    if (status === OUTDATED) {
      tell('program_changed_toast', 'StartLabOutdated');
      return 'outdated';
    }
    await handleRiDezError({
      internalErrorMessage: `The program can't be started: ${describeError(error)}`,
      error,
      displayTextKey: 'ridez_render_error',
      toastId: 'StartLabError',
      showNoInternetToast: true,
      eventType: 'startUserExperimentFailure',
    });
    return 'failed';
  }
}
