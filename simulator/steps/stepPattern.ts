export const ANY_STEP = '*';

/**
 * Whether a pattern matches a step. A step has a name and perhaps a subject: "KeyValueStore.setItem
 * outbox", "host/graphql GetSteps". The pattern can be the whole, the name alone or the subject
 * alone.
 */
export function matchesStep(pattern: string, step: string): boolean {
  return pattern === ANY_STEP || ` ${step} `.includes(` ${pattern} `);
}
