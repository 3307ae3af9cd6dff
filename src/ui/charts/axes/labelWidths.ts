// Estimates widths of labels in points, because text in a drawing can't be measured.

export const APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL = 7;
const APPROXIMATE_WIDTH_PER_CHARACTER_TARGET_LABEL = 8;
export const TARGET_AND_AXIS_LABEL_CHARACTER_WIDTH_DIFF =
  APPROXIMATE_WIDTH_PER_CHARACTER_TARGET_LABEL - APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL;

/** The number of characters in the label's longest line. */
export function countCharacters(label: string): number {
  return Math.max(...label.split('\n').map((line) => line.length));
}
