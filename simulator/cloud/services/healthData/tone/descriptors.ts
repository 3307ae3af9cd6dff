/** Words by emotion bin: happy, calm, neutral, sad, angry. */
const WORDS_BY_BIN = [
  ['happy', 'delighted', 'amused', 'excited', 'hopeful'],
  ['calm', 'relaxed', 'content', 'satisfied', 'friendly'],
  ['focused', 'wise', 'interested', 'thoughtful', 'reserved'],
  ['sad', 'tired', 'disappointed', 'bored', 'worried'],
  ['angry', 'stressed', 'overwhelmed', 'annoyed', 'condescending'],
];

/** The words for an emotion, in the order of every descriptor vector. */
export const toneDescriptors: readonly string[] = WORDS_BY_BIN.flat();

/** A vector in which the words of that bin weigh most. */
export function describeBin(bin: number, roll: (least: number, most: number) => number): number[] {
  return toneDescriptors.map((word) => {
    const weight = WORDS_BY_BIN[bin]?.includes(word) ? roll(0.4, 1) : roll(0, 0.1);
    return Math.round(100 * weight) / 100;
  });
}

/** The three words that weigh most, the heaviest first. */
export function wordsOf(vector: readonly number[]): string[] {
  return toneDescriptors
    .map((word, place) => ({ word, weight: vector[place] ?? 0 }))
    .filter(({ weight }) => weight > 0)
    .toSorted((a, b) => b.weight - a.weight)
    .slice(0, 3)
    .map(({ word }) => word);
}
