import type { GraphPoint } from '#biometrics/graph-data';
import { ChartLine, ChartPoints } from '#ui/charts';

import { colorOfPoints, type DataColors } from './colorOfPoints';
import { USUAL_DATA_COLOR } from './measures';

interface ReadingsLineProps extends DataColors {
  data: readonly GraphPoint[];
  smooth?: boolean;
}

/** A year's months have room for rings, a month's days for dots, and finer steps for no marks. */
const MOST_RINGS = 12;
const MOST_DOTS = 31;

/** A line that breaks off at gaps, with a mark on each reading where there is room. */
export function ReadingsLine(props: ReadingsLineProps) {
  const { data, dataColor = USUAL_DATA_COLOR, smooth } = props;
  const hasRings = data.length <= MOST_RINGS;
  const hasMarks = data.length <= MOST_DOTS;

  return (
    <>
      <ChartLine data={data} color={dataColor} width={hasMarks ? 2 : 1.5} smooth={smooth} />
      {hasMarks && (
        <ChartPoints
          data={data}
          color={colorOfPoints(props)}
          radius={hasRings ? 3.5 : 2.5}
          hollow={hasRings}
        />
      )}
    </>
  );
}
