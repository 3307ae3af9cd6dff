import { boundsOf, type VerticalAxisType } from '#ui/charts';
import { formatFigureShort } from '#ui/numbers';

import { createDurationInHoursAndMinutesAccessibilityLabel } from '../createDurationInHoursAndMinutesAccessibilityLabel';
import { getString } from '../strings';

type Speak = (value: number) => string;

export const SPOKEN_FORMS: Record<VerticalAxisType, Speak> = {
  raw: (value) => formatFigureShort(value, 1),
  percentage: (value) => getString('percentage', { value: formatFigureShort(value, 1) }),
  time_milliseconds: createDurationInHoursAndMinutesAccessibilityLabel,
  time_milliseconds_minutes_only: createDurationInHoursAndMinutesAccessibilityLabel,
};

/** What the screen reader says of a graph. */
export function describeValues(values: readonly number[], speak: Speak, name?: string): string {
  const title = name || getString('graph');
  const bounds = boundsOf(values);
  if (!bounds) return getString('spoken_no_values', { title });

  const lowest = speak(bounds[0]);
  const highest = speak(bounds[1]);
  return lowest === highest
    ? getString('spoken_one_value', { title, value: lowest })
    : getString('spoken_values', { title, count: values.length, lowest, highest });
}
