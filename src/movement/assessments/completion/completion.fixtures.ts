import { ExerciseGroupType } from '#movement/for-workouts';

import { braskSessionManager } from '../../services/sessions';

/** Ends an assessment without a film. Gives the id of its session. */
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
