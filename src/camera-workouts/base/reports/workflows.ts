import type { ExperienceStage } from '#camera-workouts/vocabulary';

import type { BIWorkflow } from './analyticsVocabulary';

/** The parent workflows of each workflow, beginning with the innermost. */
export const WORKFLOW_HIERARCHY: ReadonlyMap<BIWorkflow, BIWorkflow | undefined> = new Map([
  ['DO_EXERCISE', 'EXERCISE'],
  ['EXERCISE', 'DO_ROUND'],
  ['DO_ROUND', 'WORKOUT'],
  ['INITIALIZE', 'EXPERIENCE'],
  ['SETUP_PAGES', 'EXPERIENCE'],
  ['LEVELER', 'EXPERIENCE'],
  ['POSITIONING', 'EXPERIENCE'],
  ['TRAINER_INTRO', 'EXPERIENCE'],
  ['WORKOUT_OVERVIEW', 'EXPERIENCE'],
  ['WARMUP', 'EXPERIENCE'],
  ['WARMUP_COMPLETE', 'EXPERIENCE'],
  ['WORKOUT', 'EXPERIENCE'],
  ['COOLDOWN', 'EXPERIENCE'],
  ['COOLDOWN_COMPLETE', 'EXPERIENCE'],
  ['CONGRATULATION', 'EXPERIENCE'],
  ['EXPERIENCE', undefined],
]);

/** The workflow of each stage. Null if it's logged elsewhere, and undefined if there is none. */
export const ExperienceStageBIWorkflows: Readonly<
  Record<ExperienceStage, BIWorkflow | null | undefined>
> = {
  INITIALIZE: null,
  SETUP_PAGE: 'SETUP_PAGES',
  LEVELER: 'LEVELER',
  POSITIONING: 'POSITIONING',
  TRAINER_INTRO: 'TRAINER_INTRO',
  WORKOUT_OVERVIEW: 'WORKOUT_OVERVIEW',
  WARMUP: 'WARMUP',
  WARMUP_COMPLETE: 'WARMUP_COMPLETE',
  WORKOUT: null,
  COOLDOWN: 'COOLDOWN',
  COOLDOWN_COMPLETE: 'COOLDOWN_COMPLETE',
  TRAINER_OUTRO: undefined,
  CONGRATULATION: null,
};
