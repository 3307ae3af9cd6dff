import { isCachedPfpVersionAtLeast, type IntakeFlowStep } from '#fitness-plan/base';

import { getNextIntakeFlowStep } from '../getNextIntakeFlowStep';
import type {
  Change,
  Effect,
  EventType,
  Facts,
  IntakeEvent,
  IntakeState,
  Phase,
  Rule,
  Rules,
  Work,
} from './vocabulary';

const NOTHING: Change = {};

const run = (...types: Exclude<Effect['type'], 'storeStep'>[]): Change => ({
  effects: types.map((type) => ({ type })),
});

/** One after the other. */
const all = (...changes: Change[]): Change => ({
  set: changes.reduce<Change['set']>((set, change) => ({ ...set, ...change.set }), {}),
  effects: changes.flatMap(({ effects = [] }) => effects),
});

/** Only a new plan's intake goes on after a restart. One that changes a plan begins again. */
const reach = ({ hasOldPlan }: IntakeState, phase: Phase, step: IntakeFlowStep): Change => ({
  set: { phase, step },
  effects: hasOldPlan ? [] : [{ type: 'storeStep', step }],
});

const EFFECTS: Readonly<Record<Work, (state: IntakeState) => Change>> = {
  endingPlan: () => run('endPlan'),
  changingPlan: () => run('changePlan'),
  // The step's page does it, and shows how far it is.
  settingUp: ({ isPageGone }) => (isPageGone ? run('setUpPlan') : NOTHING),
};

const work = (state: IntakeState, phase: Work): Change =>
  all(reach(state, phase, 'LOADING_PLAN_INFO'), EFFECTS[phase](state));

function goTo(state: IntakeState, step: IntakeFlowStep, { hasSelection }: Facts): Change {
  if (step !== 'LOADING_PLAN_INFO') return reach(state, 'page', step);

  const isChoiceNeeded = isCachedPfpVersionAtLeast('BETA 2');
  if (isChoiceNeeded && !hasSelection) return reach(state, 'page', 'WORKOUT_FREQUENCY_PICKER');
  if (!state.hasOldPlan) return work(state, 'settingUp');
  // A plan keeps its goal for life, and the measurement that it began with.
  if (state.isGoalChanged || state.enhancePlan) return work(state, 'endingPlan');
  return work(state, isChoiceNeeded ? 'changingPlan' : 'settingUp');
}

const begin: Rule<'finished'> = (state, { input: { latestIntakeStep } }, facts) => {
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
    // That plan is over.
    latestIntakeStep: latestIntakeStep === 'PLAN_INFO' ? null : latestIntakeStep,
  });
  return all(
    { set },
    isPlanActive ? NOTHING : run('beginNewPlan'),
    goTo({ ...state, ...set }, next, facts),
  );
};

const goOn: Rule<'finished'> = (state, { input }, facts) =>
  goTo(state, getNextIntakeFlowStep({ ...state, ...input }), facts);

const finishPage: Rule<'finished'> = (state, event, facts) => {
  const { input } = event;
  // A second touch comes when the next page shows already.
  if (input.step !== state.step) return NOTHING;
  if (input.step === 'INTRO') return begin(state, event, facts);

  const { isGoalChanged = state.isGoalChanged, isGenericPlan = state.isGenericPlan } = input;
  const set = { isGoalChanged, isGenericPlan };
  const isGoalAsked =
    input.step === 'QUESTIONNAIRE' &&
    state.hasOldPlan &&
    isGoalChanged &&
    isCachedPfpVersionAtLeast('BETA 3');
  return isGoalAsked
    ? { set: { ...set, phase: 'goalQuestion' } }
    : all({ set }, goOn({ ...state, ...set }, event, facts));
};

/** The running plan stays as it is, and so do the answers that it was made from. */
const close = ({ isEditingPlan, hasOldPlan }: IntakeState): Change =>
  all({ set: { phase: 'over' } }, isEditingPlan && hasOldPlan ? run('bringAnswersBack') : NOTHING);

const canLeave = {
  closed: close,
  left: (state) => all(close(state), run('closePage')),
} satisfies Rules;

const canFail = (failedWork: Work): Rules => ({
  workFailed: (state) =>
    state.isPageGone ? close(state) : { set: { phase: 'failed', failedWork } },
  closed: () => ({ set: { isPageGone: true } }),
});

const TABLE: Readonly<Record<Phase, Rules>> = {
  page: { ...canLeave, finished: finishPage },
  goalQuestion: {
    ...canLeave,
    goalQuestionClosed: (state, _, facts) =>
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

function findChange<Type extends EventType>(
  state: IntakeState,
  event: IntakeEvent<Type>,
  facts: Facts,
): Change {
  const rule: Rules[Type] = TABLE[state.phase][event.type];
  return rule?.(state, event, facts) ?? NOTHING;
}

/** The state after an event, and what is to be done. It's the same object if nothing changes. */
export function advance(
  state: IntakeState,
  event: IntakeEvent,
  facts: Facts,
): { state: IntakeState; effects: readonly Effect[] } {
  const { set, effects = [] } = findChange(state, event, facts);
  return { state: set ? { ...state, ...set } : state, effects };
}
