import { ExerciseGroupType } from '#movement/for-workouts';

import { braskSessionManager } from '../../services/sessions';

/** An assessment without a film. Answers the id of its session. */
export async function endAssessment(): Promise<string> {
  const group = {
    exerciseGroupId: '3',
    title: 'Assessment',
    type: ExerciseGroupType.EVALUATION,
    exerciseIds: [],
    exercises: [],
  };
  const options = { skipsInstructions: true, cseCmkId: '' };
  const { sessionId } = await braskSessionManager.startEvaluationSession(group, options);
  await braskSessionManager.endEvaluationSession(sessionId);
  return sessionId;
}
