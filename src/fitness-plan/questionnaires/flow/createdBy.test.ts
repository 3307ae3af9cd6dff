import { beforeEach, expect, test } from 'vitest';

import { initializeStatumFromManifests } from '#core/store';
import { RUserQuestionAnswer, RUserQuestionnaireAnswers } from '#fitness-plan';
import { wobQuestManifest } from '#manifest/fitness-plan';
import { Authentication } from '#platform/authentication';
import { simulatedQuestionnaires, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { loadQuestionnaire, saveAnswers } from './storedQuestionnaires';

const ID = 'fitness-plan-intake';
const access = { stage: 'PROD', apiKey: simulatedSettings.questionnairesPlanKey } as const;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  initializeStatumFromManifests({ wobQuestDomain: wobQuestManifest });
});

test.each(['left out', 'null', 'unknown'] as const)(
  'a plan’s answers are sent as the plan’s, with the author %s',
  async (form) => {
    unpromised.set(form);
    await loadQuestionnaire({ questionnaireId: ID, questionnaireVersion: '3', ...access });
    const questionAnswers = [
      RUserQuestionAnswer({ questionId: 'goal', optionIds: ['GAIN_MUSCLE'] }),
    ];
    await saveAnswers(
      RUserQuestionnaireAnswers({
        questionnaireId: ID,
        questionnaireVersion: '3',
        questionAnswers,
      }),
      access,
    );
    expect(simulatedQuestionnaires.answersOf('person-maya', ID)).toMatchObject({
      createdBy: 'pfp',
    });
  },
);
