/*
 * Shows the sessions carousel with made-up workouts for a year. The time window and its workouts
 * are created together and passed on as the carousel's props.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import { ActivitySessionsCarousel } from '#activity/landing';
import { createTimeWindow } from '#platform/relative-time';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { createSampleWorkouts } from './sampleWorkouts';

function createLastYear() {
  const timeWindow = createTimeWindow('Y', DateTime.now().minus({ years: 1 }));
  return { timeWindow, workouts: createSampleWorkouts(timeWindow) };
}

/** The one page that shows the carousel's year. */
export default function ActivityYearCarouselDebugPage() {
  // The function itself is passed, so React calls it only for the first render and later ones keep
  // the same workouts.
  const [lastYear] = useState(createLastYear);

  return (
    <RivuzeNavigationScrollingChildPage title="A sample year">
      <ActivitySessionsCarousel {...lastYear} />
    </RivuzeNavigationScrollingChildPage>
  );
}
