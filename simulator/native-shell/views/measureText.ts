import { isText, textIn, type ViewNode } from './ViewNode';

/**
 * The widths of letters in relation to the font's size. They are exact enough to tell whether a
 * text has room.
 */
const WIDTHS: [RegExp, number][] = [
  [/[\s.,:;'!|ijl]/, 0.28],
  [/[A-Z%&@MWmw]/, 0.7],
];
const USUAL_WIDTH = 0.56;
const LINE_HEIGHT = 1.25;
const SYSTEM_FONT_SIZE = 14;

const widthOf = (text: string) =>
  Array.from(text).reduce(
    (sum, sign) => sum + (WIDTHS.find(([signs]) => signs.test(sign))?.[1] ?? USUAL_WIDTH),
    0,
  );

/** The largest value of that style in the paragraph and its parts. */
function largest(view: ViewNode, name: string): number {
  const own = Number(view.props[name] ?? 0);
  return Math.max(own, ...view.children.filter(isText).map((part) => largest(part, name)));
}

function countLines(text: string, signsPerLine: number): number {
  return text.split('\n').reduce((lines, paragraph) => {
    let room = signsPerLine;
    let count = 1;
    for (const word of paragraph.split(/(?<=\s)/)) {
      const width = widthOf(word);
      if (width > room && room < signsPerLine) {
        count += 1;
        room = signsPerLine;
      }
      count += Math.max(0, Math.ceil(width / signsPerLine) - 1);
      room -= width;
    }
    return lines + count;
  }, 0);
}

/** The room that a paragraph takes, with that width at most. */
export function measureText(paragraph: ViewNode, mostWidth: number) {
  const text = textIn(paragraph);
  if (text === '') return { width: 0, height: 0 };

  const fontSize = largest(paragraph, 'fontSize') || SYSTEM_FONT_SIZE;
  const lineHeight = largest(paragraph, 'lineHeight') || fontSize * LINE_HEIGHT;
  const widest = Math.max(...text.split('\n').map(widthOf)) * fontSize;
  const width = Math.min(Math.ceil(widest), mostWidth);

  const mostLines = Number(paragraph.props.numberOfLines ?? 0) || Infinity;
  // Without any width, the phone puts each letter on its own line.
  const room = Math.max(width / fontSize, 1);
  const lines = width >= widest ? text.split('\n').length : countLines(text, room);
  return { width, height: Math.ceil(Math.min(lines, mostLines) * lineHeight) };
}
