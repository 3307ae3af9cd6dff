// The hypnogram's measurements, in points.

import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

export const RivuzeHypnogramControls = {
  /** The space for the lanes' names. */
  swimLaneLeftOffset: 52,
  xAxisTickHeight: 6,
  xAxisTickWidth: 1,
  xAxisTickColor: rivuzeColorsV2.core400,
};

export const RivuzeHypnogramLaneControls = {
  swimLaneHeight: 27,
  swimLaneSpacing: rivuzeSpacing.small,
  swimLaneColor: rivuzeColorsV2.core300,
  intervalCornerRadius: 3,
};

export const RivuzeHypnogramYAxisControls = {
  /** The distance to the baseline of the first lane's name. */
  yAxisLabelsTopOffset: 18,
  yAxisLabelColor: rivuzeColorsV2.core800,
  yAxisLabelFontSize: 12,
  yAxisLabelFontFamily: fontsV2.orlen.regular,
};

export const RivuzeHypnogramXAxisControls = {
  /** The distance from the end of the ticks to the labels' baseline. */
  xAxisLabelTopOffset: 14,
  xAxisLabelColor: rivuzeColorsV2.core800,
  xAxisLabelFontSize: 11,
  xAxisLabelFontFamily: fontsV2.orlenMono.regular,
  /** Half the width of a character. */
  xAxisLabelRightOffsetUnit: 3.3,
};

const { swimLaneHeight, swimLaneSpacing } = RivuzeHypnogramLaneControls;

/**
 * The top of a lane, counted from 0. The number after the last lane gives the top of the time axis.
 */
export function getLaneTop(lane: number): number {
  return lane * (swimLaneHeight + swimLaneSpacing);
}
