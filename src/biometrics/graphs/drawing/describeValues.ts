import type { GraphPoint } from '#biometrics/graph-data';
import { boundsOf, type VerticalAxisType } from '#ui/charts';
import { formatFigureShort, isFigure } from '#ui/numbers';

import { createDurationInHoursAndMinutesAccessibilityLabel } from '../createDurationInHoursAndMinutesAccessibilityLabel';
import { getString } from '../strings';

type Speak = (value: number) => string;

export const SPOKEN_FORMS: Record<VerticalAxisType, Speak> = {
  raw: (value) => formatFigureShort(value, 1),
  percentage: (value) => getString('percentage', { value: formatFigureShort(value, 1) }),
  time_milliseconds: createDurationInHoursAndMinutesAccessibilityLabel,
  time_milliseconds_minutes_only: createDurationInHoursAndMinutesAccessibilityLabel,
};

/**
 * The most values that a screen reader says: as many as a week has. Nobody remembers more of them.
 */
const MOST_SPOKEN = 7;

interface Description {
  title?: string;
  speak: Speak;
  /** Names the time of a point's x. */
  nameTime: (x: number) => string;
}

/**
 * What a screen reader says of a graph: each value, or how many there are and when the highest was.
 */
export function describeValues(
  points: readonly GraphPoint[],
  { title = '', speak, nameTime }: Description,
): string {
  const name = title || getString('graph');
  const values = points.flatMap(({ x, y }) => (isFigure(y) ? { x, y } : []));
  const bounds = boundsOf(values.map(({ y }) => y));
  if (!bounds) return getString('spoken_no_values', { title: name });

  if (values.length <= MOST_SPOKEN) {
    const each = values.map(({ x, y }) =>
      getString('spoken_bar', { label: nameTime(x), value: speak(y) }),
    );
    return [name, ...each].join('. ');
  }

  const [lowest, highest] = bounds;
  if (lowest === highest) {
    return getString('spoken_same_values', {
      title: name,
      count: values.length,
      value: speak(lowest),
    });
  }
  return getString('spoken_values', {
    title: name,
    count: values.length,
    lowest: speak(lowest),
    highest: speak(highest),
    time: values.filter(({ y }) => y === highest).map(({ x }) => nameTime(x))[0] ?? '',
  });
}
