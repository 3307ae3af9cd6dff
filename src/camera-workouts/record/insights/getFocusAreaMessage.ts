/*
 * Turns the recorded errors of one exercise into a text for the user. Severe errors are counted by
 * name over all rounds, each counted name is looked up in FORM_SENTENCES, and the two lists of
 * sentences are joined into one message.
 */
import type { WorkoutsAIExercise } from '#biometrics/requests';
import { findFormErrors, isSevere, type TaggedLogger } from '#camera-workouts/vocabulary';

import type { Rounds } from '../movements/rounds';
import { FORM_SENTENCES } from './formSentences';

/**
 * The number of repetitions with each form error, in the order in which the errors first appeared.
 */
function countFormErrors(movement: WorkoutsAIExercise, rounds: Rounds): Map<string, number> {
  const counts = new Map<string, number>();
  const entries = rounds.flatMap(({ exercises }) => exercises);
  for (const entry of entries.filter(({ exercise }) => exercise === movement)) {
    for (const formError of findFormErrors(entry) ?? []) {
      // A mild error adds 0 but still gets a key, which fixes its place in the order. Severities
      // of mild, severe and severe give 2.
      const count = (counts.get(formError.error) ?? 0) + (isSevere(formError) ? 1 : 0);
      counts.set(formError.error, count);
    }
  }
  return counts;
}

/**
 * Lowercases later sentences entirely, not just their first letter.
 */
const joinSentences = ([first = '', ...others]: readonly string[]) =>
  [first, ...others.map((sentence) => sentence.toLowerCase())].join(' and ');

/**
 * Describes the errors in an exercise's form. The pages split this text at "Things to remember:".
 */
export function getFocusAreaMessage(
  movement: WorkoutsAIExercise,
  rounds: Rounds,
  log: Pick<TaggedLogger, 'warn'>,
): string {
  const observations: string[] = [];
  const reminders: string[] = [];
  for (const [error, count] of countFormErrors(movement, rounds)) {
    if (count === 0) continue;
    const sentence = FORM_SENTENCES.get(error);
    // An unknown name is logged and skipped, so the other errors still get their sentences.
    if (!sentence) {
      log.warn(`Unknown error for ERROR_TO_TEXT, [exercise=${movement}, error=${error}]`);
      continue;
    }
    const repetitions = `${count} ${count === 1 ? 'rep' : 'reps'}`;
    observations.push(sentence.observation.replace('XX', repetitions));
    reminders.push(sentence.reminder);
  }
  // Without this, a movement with only mild or unknown errors would yield bare punctuation around
  // the heading.
  if (observations.length === 0) return '';
  return `${joinSentences(observations)}. Things to remember: ${joinSentences(reminders)}.`;
}
