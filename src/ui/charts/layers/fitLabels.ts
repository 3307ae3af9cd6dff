import { countCharacters } from '../axes/labelWidths';

interface PlacedLabel {
  x: number;
  text: string;
}

/** The width of a monospaced character in relation to the font size. Other fonts are narrower. */
const CHARACTER_WIDTH = 0.6;
const SMALLEST_FONT_SIZE = 9;
const LEAST_GAP = 4;

function areApart(labels: readonly PlacedLabel[], fontSize: number) {
  const halfWidth = ({ text }: PlacedLabel) =>
    (countCharacters(text) * CHARACTER_WIDTH * fontSize) / 2;

  return labels.every((label, index) => {
    const next = labels[index + 1];
    return !next || Math.abs(next.x - label.x) >= halfWidth(label) + halfWidth(next) + LEAST_GAP;
  });
}

/** Makes labels fit: crowded ones get smaller. If that isn't enough, only every n-th is shown. */
export function fitLabels(
  labels: readonly PlacedLabel[],
  wantedSize: number,
): { fontSize: number; every: number } {
  for (let fontSize = wantedSize; fontSize >= SMALLEST_FONT_SIZE; fontSize--) {
    if (areApart(labels, fontSize)) return { fontSize, every: 1 };
  }

  const thinnedTo = (every: number) => labels.filter((_, index) => index % every === 0);
  let every = 1;
  while (every < labels.length && !areApart(thinnedTo(every), wantedSize)) every++;
  return { fontSize: wantedSize, every };
}
