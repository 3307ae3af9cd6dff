import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';

export type SignInAnswer = { accountId: string } | 'cancel' | 'fail';

/** Calls that wait for a sign-in. The page is open while there are any. */
const waitingCalls = simulatedState<((answer: SignInAnswer) => void)[]>(
  'phone.signInPage',
  () => [],
  { fleeting: true },
);
const automaticAnswer = simulatedState<SignInAnswer | null>('phone.signInPage.answer', () => null);

onKill(() => waitingCalls.set([]));

/**
 * Opens the page, and settles with what `conclude` makes of the answer. That runs at the moment the
 * page closes.
 */
export function openSignInPage<Result>(
  conclude: (answer: SignInAnswer) => Result,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    function onAnswer(answer: SignInAnswer) {
      try {
        resolve(conclude(answer));
      } catch (error) {
        reject(error);
      }
    }

    const answer = automaticAnswer.get();
    if (answer) onAnswer(answer);
    else waitingCalls.update((calls) => [...calls, onAnswer]);
  });
}

export const signInPage = {
  isSignInPageOpen: () => waitingCalls.get().length > 0,

  answerSignIn(answer: SignInAnswer) {
    const calls = waitingCalls.get();
    if (calls.length === 0) throw new Error('The sign-in page is not open.');
    waitingCalls.set([]);
    for (const onAnswer of calls) onAnswer(answer);
  },

  /** Gives every later sign-in this answer without showing the page. Null shows it again. */
  answerAutomatically: (answer: SignInAnswer | null) => automaticAnswer.set(answer),
};
