// A sleep goal, with the technique that serves it: "Sounds", "Stories" and the like.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { nested, text } from '../model/fields';
import { DurationV8 } from './core';
import { traits } from './coreFields';

const { widget } = familiesOf('Sleep');

export const GoalDisplay = widget('GoalDisplay');
export class GoalDisplayV1 extends record(GoalDisplay, 1, {
  duration: nested(DurationV8),
  goal: text,
  technique: text,
  ...traits,
}) {}
