import type { Content } from './Content';
import { programs } from './programs';
import { recipes } from './recipes';
import { shortSessions } from './shortSessions';
import { workouts } from './workouts';

export const contents: readonly Content[] = [
  ...programs,
  ...workouts,
  ...recipes,
  ...shortSessions,
];
