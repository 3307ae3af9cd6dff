import { isCachedPfpVersionAtLeast, type IntakeFlowStep } from '#fitness-plan/base';
import { applyChange, createWords, findChange, NOTHING } from '#platform/machine';

import { getNextIntakeFlowStep } from '../getNextIntakeFlowStep';
import type {
  Effect,
  Facts,
  IntakeChange,
  IntakeEvent,
  IntakeRule,
  IntakeRules,
  IntakeState,
  Phase,
  Work,
} from './vocabulary';

const { all } = createWords<IntakeState, Effect>();

const run = (...types: Exclude<Effect['type'], 'storeStep'>[]): IntakeChange => ({
  effects: types.map((type) => ({ type })),
});

/**
 * Notes the step that the intake has reached. Only a new plan's intake continues after a restart,
 * and one that changes a plan begins again.
 */
const reach = ({ hasOldPlan }: IntakeState, phase: Phase, step: IntakeFlowStep): IntakeChange => ({
  set: { phase, step },
  effects: hasOldPlan ? [] : [{ type: 'storeStep', step }],
});

const EFFECTS: Readonly<Record<Work, (state: IntakeState) => IntakeChange>> = {
  endingPlan: () => run('endPlan'),
  changingPlan: () => run('changePlan'),
  // The step's page sets the plan up and shows the progress. If the page is gone, the frame does
  // it.
  settingUp: ({ isPageGone }) => (isPageGone ? run('setUpPlan') : NOTHING),
};

const work = (state: IntakeState, phase: Work): IntakeChange =>
  all(reach(state, phase, 'LOADING_PLAN_INFO'), EFFECTS[phase](state));

function goTo(state: IntakeState, step: IntakeFlowStep, { hasSelection }: Facts): IntakeChange {
  if (step !== 'LOADING_PLAN_INFO') return reach(state, 'page', step);

  const isChoiceNeeded = isCachedPfpVersionAtLeast('BETA 2');
  if (isChoiceNeeded && !hasSelection) return reach(state, 'page', 'WORKOUT_FREQUENCY_PICKER');
  if (!state.hasOldPlan) return work(state, 'settingUp');
  // A plan never changes its goal or its first measurement, so a new one is needed. If a measurement
  // brings no target, the running plan stays.
  const getsTarget = state.enhancePlan && !state.isGenericPlan;
  if (state.isGoalChanged || getsTarget) return work(state, 'endingPlan');
  return work(state, isChoiceNeeded ? 'changingPlan' : 'settingUp');
}

const begin: IntakeRule<'finished'> = (state, { input: { latestIntakeStep } }, facts) => {
  const { isPlanActive } = facts;
  if (isPlanActive && !state.isEditingPlan && !state.enhancePlan) {
    return latestIntakeStep
      ? { set: { phase: 'over', step: 'PLAN_INFO' } }
      : all({ set: { phase: 'over' } }, run('forgetProgress', 'openHub'));
  }

  const set = {
    hasOldPlan: isPlanActive,
    // A plan that has ended elsewhere can't be changed: a new one is made.
    isEditingPlan: isPlanActive && state.isEditingPlan,
    enhancePlan: isPlanActive && state.enhancePlan,
  };
  const next = getNextIntakeFlowStep({
    ...set,
    step: 'INTRO',
    // This step belongs to a plan that is over.
    latestIntakeStep: latestIntakeStep === 'PLAN_INFO' ? null : latestIntakeStep,
  });
  return all(
    { set },
    isPlanActive ? NOTHING : run('beginNewPlan'),
    goTo({ ...state, ...set }, next, facts),
  );
};

const goOn: IntakeRule<'finished'> = (state, { input }, facts) =>
  goTo(state, getNextIntakeFlowStep({ ...state, ...input }), facts);

const finishPage: IntakeRule<'finished'> = (state, event, facts) => {
  const { input } = event;
  // This event comes from a second touch, when the next page already shows.
  if (input.step !== state.step) return NOTHING;
  if (input.step === 'INTRO') return begin(state, event, facts);

  const { isGoalChanged = state.isGoalChanged, isGenericPlan = state.isGenericPlan } = input;
  const set = { isGoalChanged, isGenericPlan };
  const isNewPlanBegun =
    (input.step === 'QUESTIONNAIRE' && isGoalChanged) ||
    // Before this choice, nobody knows whether there will be a target.
    (input.step === 'WORKOUT_FREQUENCY_PICKER' && state.enhancePlan && !isGenericPlan);
  return state.hasOldPlan && isNewPlanBegun && isCachedPfpVersionAtLeast('BETA 3')
    ? { set: { ...set, phase: 'endQuestion' } }
    : all({ set }, goOn({ ...state, ...set }, event, facts));
};

/** Ends the intake. The running plan stays as it is, so its former answers are restored. */
const close = ({ isEditingPlan, hasOldPlan }: IntakeState): IntakeChange =>
  all({ set: { phase: 'over' } }, isEditingPlan && hasOldPlan ? run('bringAnswersBack') : NOTHING);

const canLeave = {
  closed: close,
  left: (state) => all(close(state), run('closePage')),
} satisfies IntakeRules;

const canFail = (failedWork: Work): IntakeRules => ({
  workFailed: (state) =>
    state.isPageGone ? close(state) : { set: { phase: 'failed', failedWork } },
  closed: () => ({ set: { isPageGone: true } }),
});

const TABLE: Readonly<Record<Phase, IntakeRules>> = {
  page: {
    ...canLeave,
    finished: finishPage,
    // Another goal may have a measurement, and so a target.
    answersReopened: (state) =>
      all({ set: { isGenericPlan: false } }, reach(state, 'page', 'QUESTIONNAIRE')),
  },
  endQuestion: {
    ...canLeave,
    endQuestionClosed: (state, _, facts) =>
      goOn(state, { type: 'finished', input: { step: state.step } }, facts),
  },
  endingPlan: {
    ...canFail('endingPlan'),
    workDone(state) {
      const set = { hasOldPlan: false };
      return all(
        { set },
        run('dropFormerAnswers', 'beginNewPlan'),
        work({ ...state, ...set }, 'settingUp'),
      );
    },
  },
  changingPlan: {
    ...canFail('changingPlan'),
    workDone: (state) => all(run('dropFormerAnswers'), work(state, 'settingUp')),
  },
  settingUp: {
    ...canFail('settingUp'),
    finished: (state) => all(run('dropFormerAnswers'), reach(state, 'over', 'PLAN_INFO')),
  },
  failed: {
    ...canLeave,
    retried: (state) => work(state, state.failedWork ?? 'settingUp'),
  },
  over: {},
};

export const advance = (before: IntakeState, event: IntakeEvent, facts: Facts) =>
  applyChange(before, findChange([TABLE[before.phase]], before, event, facts));
