import { useContext, useEffect, useEffectEvent } from 'react';

import type { AnalyticsAttributes } from '../events/AnalyticsEvent';
import { logEvent } from '../events/createEventLogger';
import { PageFocusContext } from './PageFocusContext';

export interface TrackerProps {
  trackName: string;
  attributes?: AnalyticsAttributes;
}

/**
 * A component that draws nothing, and logs an event named `trackName` each time it comes into
 * view: when it is first drawn on the page in front, and when that page comes to the front again.
 */
export function createTracker(eventType: 'PageView' | 'Impression') {
  return function Tracker({ trackName, attributes }: TrackerProps): null {
    const isInFront = useContext(PageFocusContext);
    // Callers write their attributes in place: a new object is no new view.
    const track = useEffectEvent((name: string) => logEvent(name, { eventType, ...attributes }));

    useEffect(() => {
      if (isInFront) void track(trackName);
    }, [isInFront, trackName]);

    return null;
  };
}
