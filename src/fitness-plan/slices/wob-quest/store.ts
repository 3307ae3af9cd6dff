import { isRecord } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { wobQuestActionCreators } from './actions';
import { RWobQuestState } from './records';

/**
 * Throws for an action without a record. Types can't prevent that if the action was built by hand.
 */
function refuseObject(value: unknown): void {
  if (isRecord(value)) return;
  throw new Error('hey developer, you accidentally dispatched an object instead of a Record');
}

type WobQuestActionCreators = typeof wobQuestActionCreators;

const handlers: ActionHandlers<RWobQuestState, ActionOf<WobQuestActionCreators>> = {
  INITIALIZE_WOB_QUEST: (state) => state,
  SET_WOB_QUEST_QUESTIONNAIRE_DATA(state, { payload: { questionnaireId, questionnaire } }) {
    refuseObject(questionnaire);
    return state.update(
      'questionnaires',
      (held) => new Map([...held, [questionnaireId, questionnaire]]),
    );
  },
  SET_WOB_QUEST_USER_ANSWERS(state, { payload: { questionnaireId, userAnswers } }) {
    refuseObject(userAnswers);
    return state.update(
      'userAnswers',
      (held) => new Map([...held, [questionnaireId, userAnswers]]),
    );
  },
  CLEAR_WOB_QUEST: () => RWobQuestState(),
};

export const { reducer: wobQuestReducer, shouldHandleAction: shouldHandleWobQuestAction } =
  createSliceReducer(RWobQuestState(), handlers);

declare module '#core/store' {
  interface DomainSlices {
    wobQuestDomain: RWobQuestState;
  }
  interface DomainActionCreators extends WobQuestActionCreators {}
}
