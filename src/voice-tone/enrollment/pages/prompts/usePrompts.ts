import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { usePageHandle, usePageParams, type PageHandle } from '#core/navigation';
import { dispatch, getState, useStoreSelector } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { rememberPerson } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { getEnrollmentStatusFromStorage, setEnrollmentStatusToStorage } from '../../../data/band';
import {
  createVoiceProfile,
  deleteAudioArtifactsFromStorage,
  deleteVoiceProfileFromStorage,
  matchBand,
  recordEnrollmentCounter,
  recordEnrollmentFailureMetric,
  recordEnrollmentSuccessMetric,
  startEnrollingVoice,
  startEnrollingVoiceForAccessoryWithTimeout,
  stopEnrollingVoice,
  stopEnrollingVoiceForAccessoryWithTimeout,
  storeVoiceProfile,
  validateVoiceProfile,
} from '../../../data/profile';
import { verrinDomainActionCreators as actions } from '../../../store';
import {
  cleanUpEnrollmentResources,
  count,
  getNextRouteFromFailureStep,
  logEvent,
  navigateToEnrollmentOrigin,
  useWorkMachine,
} from '../../shared';
import { PROMPTS } from './prompts';
import {
  PROMPTS_STATE,
  promptsTable,
  promptsTimersOf,
  type PromptsEffect,
  type PromptsEvent,
  type PromptsState,
} from './promptsTable';

const log = createLogger('EnrollmentPromptContainer');

async function listen({ index }: PromptsState): Promise<PromptsEvent> {
  log.info(`Showing enrollment prompt index ${index}`);
  logEvent(`vbm_oobe_enrollment_phrase_${index + 1}_page`);
  try {
    await startEnrollingVoice(PROMPTS[index]?.requiredNumEmbeddings ?? 0);
    log.info(`Enrollment prompt index ${index} success.`);
    return 'heard';
  } catch (error) {
    log.error(
      `Error thrown while attempting enrollment prompt index ${index}: ${describeError(error)}`,
    );
    return 'unheard';
  }
}

/** Creates an effect for a step between the readings and a stored profile. */
const making = (step: () => Promise<unknown>) => async (): Promise<PromptsEvent> => {
  try {
    return (await step()) === false ? 'refused' : 'done';
  } catch (error) {
    log.error(`The voice profile isn't made: ${describeError(error)}`);
    return 'refused';
  }
};

async function deletePromptSound(): Promise<void> {
  log.info('Deleting audio artifacts...');
  try {
    await deleteAudioArtifactsFromStorage();
    recordEnrollmentSuccessMetric('audio_artifacts_deletion');
  } catch (error) {
    log.error(`Error ${describeError(error)} thrown while deleting audio artifacts.`);
    recordEnrollmentFailureMetric('audio_artifacts_deletion');
    logEvent('vbm_enroll_audio_artifacts_deletion_fail');
  }
}

async function finish(): Promise<void> {
  dispatch(actions.setEnrollmentStatus(true));
  dispatch(actions.setShouldFlushCache(false));
  void matchBand();
  void cleanUpEnrollmentResources();
  await Promise.all([setEnrollmentStatusToStorage(true), deletePromptSound()]);
  requestFeedReload({ domain: 'Tone' });
}

/** Deletes the data of an enrollment that hasn't succeeded. */
async function discard({ hasStored }: PromptsState, isSamePerson: () => boolean): Promise<void> {
  void cleanUpEnrollmentResources();
  // The remaining steps would affect the next person. The owner's next start deletes what is left.
  if (!isSamePerson()) return;
  const wasEnrolled = getState().verrinDomain?.enrollment.enrollmentStatus === true;
  await deletePromptSound();
  if (!isSamePerson()) return;
  // This also deletes the settings, which a person without a profile may have made.
  if (hasStored) await deleteVoiceProfileFromStorage();
  // A person who had a profile before still has it.
  else if (wasEnrolled) return;
  if (!isSamePerson()) return;
  dispatch(actions.setEnrollmentStatus(false));
  await setEnrollmentStatusToStorage(false);
  // A phone that can't store it only says so in the log.
  const isStored = (await getEnrollmentStatusFromStorage()) === false;
  const report = isStored ? recordEnrollmentSuccessMetric : recordEnrollmentFailureMetric;
  report('SetEnrollmentStatusInLocalStorage');
}

const createParts = (page: PageHandle, isByBand: boolean, isSamePerson = rememberPerson()) => {
  const stopListening = async () => {
    if (isByBand) await stopEnrollingVoiceForAccessoryWithTimeout();
  };
  return {
    log,
    initial: { ...PROMPTS_STATE, isByBand },
    table: promptsTable,
    timersOf: promptsTimersOf,
    effects: {
      findPace: async (): Promise<PromptsEvent> =>
        (await AccessibilityInfo.isScreenReaderEnabled().catch(() => false))
          ? 'readerOn'
          : 'readerOff',
      listen,
      reportHeard: ({ retries }: PromptsState) =>
        recordEnrollmentCounter('PromptRetryCountBeforeSuccess', 'count', retries),
      reportUnheard: () => logEvent('vbm_enroll_single_utt_err_popup'),
      // If one of these two fails, the cleanup at the end tries again.
      stopListening,
      stopReading: () => Promise.all([stopEnrollingVoice(), stopListening()]).then(() => {}),
      enterBand: making(startEnrollingVoiceForAccessoryWithTimeout),
      create: making(createVoiceProfile),
      validate: making(validateVoiceProfile),
      store: making(storeVoiceProfile),
      finish,
      countLeaving: () => count('AppBackgroundedWhenFinalizingEnrollment'),
      discard: (state: PromptsState) => discard(state, isSamePerson),
      showError({ failedStep, isAttended }: PromptsState) {
        if (!failedStep || !isAttended) return;
        log.error(`Enrollment FAILED at step ${failedStep}...`);
        page.replace(getNextRouteFromFailureStep(failedStep));
      },
      goOn: () => (isByBand ? page.replace('VBMScheduleOOBE') : navigateToEnrollmentOrigin()),
      goBackToOrigin: navigateToEnrollmentOrigin,
    } satisfies Record<PromptsEffect, unknown>,
  };
};

/** Listens to one prompt after the other, and creates a voice profile from them. */
export function usePrompts() {
  const page = usePageHandle();
  const { isByBand } = usePageParams<'EnrollmentPromptContainer'>();
  const [isAsking, setIsAsking] = useState(false);
  const machine = useWorkMachine<PromptsState, PromptsEvent, PromptsEffect>(
    () => createParts(page, isByBand),
    isAsking,
  );
  const { send } = machine;
  const isBandLost = useStoreSelector(
    ({ common }) => isByBand && common?.accessory.accessoryStatus !== 'Connected',
  );

  useEffect(() => {
    if (isBandLost) send('bandLost');
  }, [isBandLost, send]);

  return { ...machine, setIsAsking };
}
