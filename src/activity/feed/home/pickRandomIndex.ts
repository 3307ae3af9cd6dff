/**
 * Picks each index with equal chance; an empty list gives 0.
 */
export function pickRandomIndex(choices: readonly unknown[]): number {
  return Math.floor(Math.random() * choices.length);
}
