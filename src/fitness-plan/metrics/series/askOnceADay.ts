import { getCurrentLocalDateStr } from '#fitness-plan/base';
import { createPersonMemory } from '#platform/authentication';

const asked = createPersonMemory(() => new Map<string, Promise<unknown>>());

/**
 * Asks for a history that the store then receives by itself. The question is sent once a day and
 * run, and again after a failure. Rejects when the person changes meanwhile.
 */
export async function askOnceADay(subject: string, ask: () => Promise<unknown>): Promise<void> {
  const key = `${getCurrentLocalDateStr()} ${subject}`;
  const questions = asked.get();
  const question = questions.get(key) ?? ask();
  questions.set(key, question);
  try {
    await asked.load(
      () => question,
      (_answer, held) => held,
    );
  } catch (error) {
    if (questions.get(key) === question) questions.delete(key);
    throw error;
  }
}
