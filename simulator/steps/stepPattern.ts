export const ANY_STEP = '*';

/**
 * A step is a name and perhaps a subject: "KeyValueStore.setItem outbox", "host/graphql GetSteps".
 * It goes by the whole, by its name alone and by its subject alone.
 */
export function matchesStep(pattern: string, step: string): boolean {
  return pattern === ANY_STEP || ` ${step} `.includes(` ${pattern} `);
}
