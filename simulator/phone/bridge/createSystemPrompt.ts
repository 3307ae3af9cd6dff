import { simulatedState } from '#simulator/state';

import { onKill } from './runningApplication';

/**
 * A system prompt, by which the phone asks the person something for the application. It closes when
 * that is killed.
 */
export function createSystemPrompt<Question, Answer>(name: string) {
  interface Waiting {
    question: Question;
    resolve: (answer: Answer) => void;
  }

  const waiting = simulatedState<Waiting[]>(`phone.${name}`, () => [], { fleeting: true });
  const automaticAnswer = simulatedState<Answer | null>(`phone.${name}.answer`, () => null);

  onKill(() => waiting.set([]));

  function ask(question: Question): Promise<Answer> {
    return new Promise((resolve) => {
      const answer = automaticAnswer.get();
      if (answer === null) waiting.update((all) => [...all, { question, resolve }]);
      else resolve(answer);
    });
  }

  const controls = {
    isOpen: () => waiting.get().length > 0,
    /** The question that the person sees. If several wait, it's the oldest. */
    question: () => waiting.get()[0]?.question,

    answer(answer: Answer) {
      const [oldest, ...rest] = waiting.get();
      if (!oldest) throw new Error(`The phone's ${name} is not open.`);
      waiting.set(rest);
      oldest.resolve(answer);
    },

    /** Gives every later question this answer without showing it. Null shows it again. */
    answerAutomatically: (answer: Answer | null) => automaticAnswer.set(answer),
  };

  return { ask, controls };
}
