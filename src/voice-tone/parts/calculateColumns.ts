import { rivuzeSpacing } from '#ui/tokens';

const { medium: MARGIN, insideGutter: GUTTER } = rivuzeSpacing;
const COLUMNS = 6;
const GUTTERS_WIDTH = (COLUMNS - 1) * GUTTER;

/** A grid of columns. Widths are in points. */
export interface ColumnGrid {
  leftMargin: number;
  /** The width of a column with the gutter after it, unlike the widths of several columns. */
  oneColWidth: number;
  twoColWidth: number;
  threeColWidth: number;
  fourColWidth: number;
  fiveColWidth: number;
  sixColWidth: number;
  /** The right margin. It takes the remainder, so that the columns have whole widths. */
  rightMargin: number;
  /** The width of a gutter. */
  minorColumnWidth: number;
  /** The width of a single column. */
  majorColumnWidth: number;
}

/** The six columns of a screen of this width. */
export function calculateColumns(screenWidth: number): ColumnGrid {
  const rightMargin = MARGIN + ((screenWidth - GUTTERS_WIDTH) % COLUMNS);
  const column = (screenWidth - MARGIN - GUTTERS_WIDTH - rightMargin) / COLUMNS;
  const widthOf = (count: number) => count * column + (count - 1) * GUTTER;

  return {
    leftMargin: MARGIN,
    oneColWidth: column + GUTTER,
    twoColWidth: widthOf(2),
    threeColWidth: widthOf(3),
    fourColWidth: widthOf(4),
    fiveColWidth: widthOf(5),
    sixColWidth: widthOf(COLUMNS),
    rightMargin,
    minorColumnWidth: GUTTER,
    majorColumnWidth: column,
  };
}
