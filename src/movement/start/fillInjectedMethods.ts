import { getState } from '#core/store';
import { braskInjectedMethods } from '#movement/for-workouts';
import { describeError } from '#platform/utilities';

import { correctiveSessionActions, recommendationActions } from '../assessments/correctives';
import { log } from '../base/log';
import { braskAnalyticsEventLogger } from '../services/analytics';
import { fullCorrectiveExerciseAsExerciseGroup } from '../services/catalog';

/** Gives camera workouts and programs the functions of the assessment. */
export function fillInjectedMethods(): void {
  const methods: typeof braskInjectedMethods = {
    onCorrectiveSessionStarted(group) {
      correctiveSessionActions
        .startSession({ ...group, exercises: [] })
        .catch((error: unknown) =>
          log.error(`A workout has no corrective session: ${describeError(error)}`),
        );
    },
    onCorrectiveSessionEnded: recommendationActions.onCorrectiveSessionEnded,
    onCorrectiveSessionCanceled: correctiveSessionActions.cancelSession,
    async loadCorrectives() {
      const results = getState().braskDomain?.sessionDataResultsState.sessionDataResults;
      if (results) await recommendationActions.loadCorrectiveExercisesAndMedia(results);
    },
    getCorrectiveExerciseGroups: () =>
      getState().braskDomain?.recommendations.correctiveExercises?.map(
        fullCorrectiveExerciseAsExerciseGroup,
      ),
    localSessionId: braskAnalyticsEventLogger.getLocalSessionId(),
  };
  Object.assign(braskInjectedMethods, methods);
}
