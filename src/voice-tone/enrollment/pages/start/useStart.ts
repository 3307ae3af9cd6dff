import { usePageHandle, type PageHandle } from '#core/navigation';
import { getState } from '#core/store';
import { createLogger, describeError, getErrorCode, TimeoutError } from '#platform/utilities';

import { accessoryHasFailedUserChecks } from '../../../data/band';
import {
  isAccessoryEnrollmentAvailable,
  recordEnrollmentFailureMetric,
  recordEnrollmentSuccessMetric,
  startEnrollingVoiceForAccessoryWithTimeout,
} from '../../../data/profile';
import {
  cleanUpEnrollmentResources,
  count,
  getNextRouteFromFailureStepInCreateVoiceProfile,
  usePageMachine,
} from '../../shared';
import {
  MAX_TRIES,
  START_STATE,
  startTable,
  startTimersOf,
  type StartEffect,
  type StartEvent,
  type StartState,
} from './startTable';

const log = createLogger('CreateVoiceProfile');

const METRIC = 'StartEnrollingVoiceForAccessoryWithRetry';

/**
 * Whether the person has to prepare the band. While it isn't connected, it can't say whether it is
 * muted or off the wrist.
 */
function doesBandNeedPerson(): boolean {
  const band = getState().common?.accessory;
  return (
    band?.accessoryStatus === 'Connected' &&
    accessoryHasFailedUserChecks(band.audioCapturePossible ?? 0)
  );
}

async function chooseListener(): Promise<StartEvent> {
  try {
    if (!(await isAccessoryEnrollmentAvailable())) return 'phoneListens';
    return doesBandNeedPerson() ? 'bandNeedsPerson' : 'bandListens';
  } catch (error) {
    log.error(`Nobody can tell who listens: ${describeError(error)}`);
    return 'listenerUnknown';
  }
}

async function enterBand({ tries }: StartState): Promise<StartEvent> {
  log.info(`Calling startEnrollingVoiceForAccessory - attempt ${tries - 1}.`);
  try {
    await startEnrollingVoiceForAccessoryWithTimeout();
    return 'entered';
  } catch (error) {
    const reason = getErrorCode(error) ?? describeError(error);
    log.warn(`startEnrollingVoiceForAccessory attempt ${tries - 1} failed with error ${reason}.`);
    if (tries === MAX_TRIES && error instanceof TimeoutError) {
      count('StartEnrollingVoiceForAccessoryTimeOut');
    }
    return 'refused';
  }
}

const createParts = (page: PageHandle) => ({
  log,
  initial: START_STATE,
  table: startTable,
  timersOf: startTimersOf,
  effects: {
    chooseListener,
    countStart: () => count('CreateVoiceProfilePressStart'),
    enterBand,
    countLeaving: () => count('AppBackgroundedWhenStartingEnrollment'),
    reportRefusal: () => recordEnrollmentFailureMetric(METRIC),
    readForBand() {
      recordEnrollmentSuccessMetric(METRIC);
      page.navigate('EnrollmentPromptContainer', { isByBand: true });
    },
    readForPhone: () => page.navigate('EnrollmentPromptContainer', { isByBand: false }),
    showError({ failedStep }: StartState) {
      if (!failedStep) return;
      log.error(`Enrollment FAILED with step ${failedStep} prior to showing any prompts.`);
      page.navigate(getNextRouteFromFailureStepInCreateVoiceProfile(failedStep));
    },
    cleanUp: cleanUpEnrollmentResources,
  } satisfies Record<StartEffect, unknown>,
});

/** Makes the band or the phone listen, and opens the prompts. */
export function useStart() {
  const page = usePageHandle();
  return usePageMachine<StartState, StartEvent, StartEffect>(() => createParts(page));
}
