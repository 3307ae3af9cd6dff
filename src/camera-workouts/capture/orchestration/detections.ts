import * as v from 'valibot';

import { getExerciseOfFormErrors, getExerciseOfRepetition } from '#camera-workouts/rules';
import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  currentRepCount,
  getAiwState,
} from '#camera-workouts/slice';
import { perfNow, PREFIX_UNUSED_FORM_ERROR, RepErrorSeverity } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import type { AiwOrchestratorResult } from '#native';
import { describeError } from '#platform/utilities';

import type { Reports } from '../reports';
import { convertSeveritiesArrayToNamedFormErrors } from './namedFormErrors';

const Severities = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ errorSeverities: v.array(v.picklist(Object.values(RepErrorSeverity))) }),
);

/** Turns the results of the phone's models into changes of the store. */
export function createDetections({
  logger: log,
  analyticsEventLogger: analytics,
}: Pick<Reports, 'logger' | 'analyticsEventLogger'>) {
  let isPositioningOverridden = false;

  /** Returns whether the value has changed. */
  function setPersonInFrame(isPersonInFrame: boolean): boolean {
    if (isPersonInFrame === getAiwState().eventsState.ame.isPersonInFrame) return false;
    dispatch(aiwActionCreators.setIsPersonInFrame(isPersonInFrame));
    return true;
  }

  function countRepetition() {
    const timestamp = perfNow();
    const state = getAiwState();
    const exercise = getExerciseOfRepetition(state);
    if (!exercise) {
      log.verbose('Ignoring a repetition outside of its exercise');
      return;
    }
    const { exerciseTag, exerciseTypeId, exerciseId } = catalogExerciseFromExerciseState(exercise);
    const count = currentRepCount(state.eventsState) + 1;
    log.info(`Setting exercise rep count for ${exerciseTypeId} to be: ${count}`);
    dispatch(aiwActionCreators.incrementRepCount(exerciseTag));
    dispatch(aiwActionCreators.setRepetitionCount(count, exerciseId, exerciseTypeId, timestamp));
  }

  function setFormErrors(formErrors: string | undefined) {
    const exercise = getExerciseOfFormErrors(getAiwState());
    if (!exercise) {
      log.verbose('Ignoring form errors outside of their exercise');
      return;
    }
    const { exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
    const { errorSeverities } = v.parse(Severities, formErrors);
    const named = convertSeveritiesArrayToNamedFormErrors(errorSeverities, exerciseTypeId, log);
    for (const [error, severity] of Object.entries(named)) {
      const value = String(severity);
      analytics.logInteraction(exerciseTypeId, error, 'FORM_ERROR_SEV', 'FORM_ERROR', value);
      if (error.startsWith(PREFIX_UNUSED_FORM_ERROR) && severity !== RepErrorSeverity.PERFECT) {
        log.error('UNEXPECTED - squat front vs side, expected some error types to be unused!');
      }
    }
    dispatch(aiwActionCreators.setFormErrors(named));
  }

  return {
    togglePositioningOverride() {
      isPositioningOverridden = !isPositioningOverridden;
    },

    handlePersonDetectionAlgoEvent({ data }: AiwOrchestratorResult) {
      const { experienceStage } = getAiwState().experienceState;
      if (experienceStage !== 'POSITIONING') {
        log.error(`Received AIW person detection event during ${experienceStage} stage.`);
        return;
      }
      const isPersonInFrame = (data.isPersonDetected ?? false) !== isPositioningOverridden;
      if (!setPersonInFrame(isPersonInFrame)) return;
      const action = isPersonInFrame ? 'GET_IN_FRAME' : 'LEAVE_FRAME';
      analytics.logInteraction('positioning', 'personInFrame', 'personInFrame', action);
    },

    handleExerciseAlgoEvent({ type, data }: AiwOrchestratorResult) {
      const { experienceStage } = getAiwState().experienceState;
      if (experienceStage !== 'WORKOUT') {
        log.warn(`Received AIW algo orchestrator event during ${experienceStage} stage.`);
      }
      log.debug(`AIW algo orchestrator event ${JSON.stringify({ type, data })}`);
      try {
        if (type === 'PERSON_DETECTION') setPersonInFrame(data.isPersonDetected ?? false);
        else if (type === 'REP_DETECTION' && data.isRepDetected) countRepetition();
        else if (type === 'FORM_ERRORS') setFormErrors(data.formErrors);
      } catch (error) {
        log.error(
          `Got an error during exercise orchestrator event processing, [error=${describeError(error)}]`,
        );
      }
    },
  };
}
