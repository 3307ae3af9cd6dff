import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, getState } from '#core/store';
import {
  defaultDisplayOptions,
  getPfpDomain,
  getWobQuestDomain,
  RQuestionnaire,
  RUserQuestionnaireAnswers,
  type PfpWeeklyPlan,
} from '#fitness-plan';
import { roomsLoadedBy } from '#simulator/testing';

import { startPlanStore } from '../plan.fixtures';

const week = (planWeek: number): PfpWeeklyPlan => ({ planWeek, recommendations: [] });

beforeEach(() => startPlanStore());

test('a week replaces only itself, and other domains’ actions change nothing', () => {
  const { setWeeklyPlans, resetWeeklyPlans, clearDebugDisplayOptions } = getActionCreators();
  dispatch(setWeeklyPlans(1, week(1)));
  dispatch(setWeeklyPlans(2, week(2)));
  const newer = { ...week(2), planId: 'newer' };
  dispatch(setWeeklyPlans(2, newer));
  const plan = getPfpDomain();
  expect([...plan.weeklyPlans.values()]).toEqual([week(1), newer]);

  dispatch(clearDebugDisplayOptions());
  expect(getPfpDomain()).toBe(plan);
  dispatch(resetWeeklyPlans());
  expect(getPfpDomain().weeklyPlans.size).toBe(0);
});

test('display options change flag by flag, a developer’s from the defaults on', () => {
  const { setDisplayOptions, setDebugDisplayOptions } = getActionCreators();
  dispatch(setDisplayOptions({ fitnessPlan: { enableBottomSheet: true } }));
  dispatch(setDebugDisplayOptions({ fitnessPlan: { enableBeta2Header: true } }));
  dispatch(setDebugDisplayOptions({ fitnessActivityGraph: { renderGraphSection: false } }));

  const { fitnessPlan, fitnessActivityGraph } = defaultDisplayOptions;
  expect(getState().fitnessDomain).toEqual({
    displayOptions: {
      ...defaultDisplayOptions,
      fitnessPlan: { ...fitnessPlan, enableBottomSheet: true },
    },
    debugDisplayOptions: {
      ...defaultDisplayOptions,
      fitnessPlan: { ...fitnessPlan, enableBeta2Header: true },
      fitnessActivityGraph: { ...fitnessActivityGraph, renderGraphSection: false },
    },
  });
});

test('questionnaires and answers are kept by their ids, and only as records', () => {
  const creators = getActionCreators();
  dispatch(creators.setWobQuestUserAnswers('goals', RUserQuestionnaireAnswers()));
  dispatch(creators.setWobQuestQuestionnaireData('goals', RQuestionnaire({ version: '1' })));
  dispatch(creators.setWobQuestQuestionnaireData('goals', RQuestionnaire({ version: '2' })));
  dispatch(creators.initializeWobQuest());
  expect(getWobQuestDomain().questionnaires.get('goals')?.version).toBe('2');
  expect(getWobQuestDomain().userAnswers.size).toBe(1);

  const payload = { questionnaireId: 'goals', questionnaire: { version: '3' } };
  expect(() => dispatch({ type: 'SET_WOB_QUEST_QUESTIONNAIRE_DATA', payload })).toThrow(
    'dispatched an object',
  );
  expect(getWobQuestDomain().questionnaires.get('goals')?.version).toBe('2');
});

test('other domains ask about the plan without loading a client or a screen', () => {
  const others = roomsLoadedBy('#fitness-plan').filter(
    (room) => !/^#(core|native|platform)\b/.test(room),
  );
  expect(others).toEqual([]);
});
