import { useContext, useEffect, useEffectEvent } from 'react';

import type { AnalyticsAttributes } from '../events/AnalyticsEvent';
import { logEvent } from '../events/createEventLogger';
import { PageFocusContext } from './PageFocusContext';

export interface TrackerProps {
  trackName: string;
  attributes?: AnalyticsAttributes;
}

/**
 * Creates a component that draws nothing, and logs an event named `trackName` each time it becomes
 * visible: when it is first drawn on the page in front, and when that page comes to the front
 * again.
 */
export function createTracker(eventType: 'PageView' | 'Impression') {
  return function Tracker({ trackName, attributes }: TrackerProps): null {
    const isInFront = useContext(PageFocusContext);
    // Callers create their attributes on each draw, so a new object doesn't count as a new view.
    const track = useEffectEvent((name: string) => logEvent(name, { eventType, ...attributes }));

    useEffect(() => {
      if (isInFront) void track(trackName);
    }, [isInFront, trackName]);

    return null;
  };
}
