import { useState } from 'react';

import { describeError } from '#platform/utilities';

const MOST_LINES = 30;

/** A list of what has happened on a page, with the latest first. */
export function useLines() {
  const [lines, setLines] = useState<readonly string[]>([]);
  const add = (line: string) => setLines((known) => [line, ...known].slice(0, MOST_LINES));

  return {
    lines,
    add,
    /** Runs an action, and shows its result or error. */
    async tell(name: string, action: () => Promise<unknown>): Promise<void> {
      try {
        const answer = await action();
        add(`${name}: ${answer === undefined ? 'done' : JSON.stringify(answer)}`);
      } catch (error) {
        add(`${name} failed: ${describeError(error)}`);
      }
    },
  };
}
