import { buildSettings, isDebugBuild } from '#platform/utilities';

import type { QuestionnaireSource } from './flow/storedQuestionnaires';

/** The wellness questionnaire of this build. It throws where the build lacks the key. */
export function wobQuestionnaireConfig(): QuestionnaireSource {
  if (isDebugBuild()) {
    return {
      questionnaireId: 'a1aa174a-deda-4341-b5fb-dd7f9e079ca1',
      questionnaireVersion: '5',
      stage: 'GAMMA',
      apiKey: buildSettings.get('questionnairesWellnessGammaKey'),
    };
  }
  return {
    questionnaireId: '5309e613-0906-4413-8b0d-f9b528fa9bb8',
    questionnaireVersion: '3',
    stage: 'PROD',
    apiKey: buildSettings.get('questionnairesWellnessKey'),
  };
}
