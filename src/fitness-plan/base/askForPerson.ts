import { createPersonMemory } from '#platform/authentication';

const owner = createPersonMemory(() => ({}));

/** Rejects when somebody else is current by the time of the answer. */
export const askForPerson = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  owner.load(ask, (_answer, own) => own);

/** Answers whether the person is still the one who was current now. */
export function rememberPerson(): () => boolean {
  const asked = owner.get();
  return () => owner.get() === asked;
}
