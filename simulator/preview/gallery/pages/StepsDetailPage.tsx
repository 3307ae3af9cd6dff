/*
 * Shows a steps page with a total and a bar graph for a window of time that the user can change. A
 * new window yields its readings at once, but the page counts as loading until a timer has
 * recorded that same window as loaded. The total and the graph come from the same readings, so
 * they agree.
 */
import { useEffect, useMemo, useState } from 'react';

import type { GraphDescription } from '#biometrics/graph-data';
import { BivoBiometricDetailPageLayoutWithGraphQueryless } from '#biometrics/graphs';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { createNumberLockupFormatPropsCount } from '#ui/numbers';
import { rivuzeColorsV2 } from '#ui/tokens';

import { type Reading, stepsIn } from '../graphFigures';

/**
 * The getters read the fields of Reading directly, which lets the page hand over the result of
 * stepsIn as its schema without converting it.
 */
export const STEPS_GRAPH: GraphDescription<Reading[], Reading> = {
  graphType: 'bar',
  dataColor: rivuzeColorsV2.tropical400,
  monthBreakdown: 'D',
  dataGetter: (readings) => readings,
  startTimeGetter: ({ startTime }) => startTime,
  yValueGetter: ({ value }) => value,
};

const LOADING_MS = 600;
const DESCRIPTION = {
  content:
    'Your band counts **steps** whenever you wear it. A walk to the shop counts as much as one in the park.',
};

export function StepsDetailPage() {
  const [timeWindow, setTimeWindow] = useState(() => createTimeWindow('W'));
  // The last window whose wait has ended; undefined until the first timer fires.
  const [loaded, setLoaded] = useState<TimeWindow>();
  const steps = useMemo(() => stepsIn(timeWindow), [timeWindow]);
  // Adds up the whole window, and is 0 when there are no readings.
  const total = steps.reduce((sum, { value }) => sum + value, 0);

  useEffect(() => {
    const timer = setTimeout(() => setLoaded(timeWindow), LOADING_MS);
    // A change within 600 ms cancels the pending timer, so among quick changes only the last
    // window gets marked as loaded. It also stops the timer when the page closes.
    return () => clearTimeout(timer);
  }, [timeWindow]);

  return (
    <BivoBiometricDetailPageLayoutWithGraphQueryless
      pageTitle="Steps"
      timeWindow={timeWindow}
      onTimeWindowChange={setTimeWindow}
      isLoading={!timeWindow.equals(loaded)}
      schema={steps}
      graphProps={STEPS_GRAPH}
      valueSection={{
        size: 'huge',
        aggregationType: 'Total',
        ...createNumberLockupFormatPropsCount(total),
      }}
      descriptionSection={DESCRIPTION}
    />
  );
}
