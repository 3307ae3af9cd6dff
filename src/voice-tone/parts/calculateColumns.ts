import { rivuzeSpacing } from '#ui/tokens';

const { medium: MARGIN, insideGutter: GUTTER } = rivuzeSpacing;
const COLUMNS = 6;
const GUTTERS_WIDTH = (COLUMNS - 1) * GUTTER;

/** Widths in points. */
export interface ColumnGrid {
  leftMargin: number;
  /** With the gutter behind it, unlike the widths of several columns. */
  oneColWidth: number;
  twoColWidth: number;
  threeColWidth: number;
  fourColWidth: number;
  fiveColWidth: number;
  sixColWidth: number;
  /** It takes what is left over, so that the columns of a whole width are whole. */
  rightMargin: number;
  /** A gutter. */
  minorColumnWidth: number;
  /** A column by itself. */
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
