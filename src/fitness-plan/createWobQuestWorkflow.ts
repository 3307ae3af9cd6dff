import { loadWhenShown } from '#core/manifest';
import type { OobeWorkflowFactory } from '#onboarding/progress';

export const WOB_QUEST_WORKFLOW = 'WobQuestOobeWorkflow';

/** The wellness questionnaire as a step of onboarding. */
export const createWobQuestWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name: WOB_QUEST_WORKFLOW,
  getNavigator: () =>
    loadWhenShown(async () => {
      const { createWobNavigator } = await import('./questionnaires/onboarding/createWobNavigator');
      return { default: createWobNavigator(() => onComplete(WOB_QUEST_WORKFLOW)) };
    }),
});
