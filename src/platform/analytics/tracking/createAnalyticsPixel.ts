import type { ComponentType } from 'react';

import { createTracker, type TrackerProps } from './createTracker';

const AnalyticsPixel = createTracker('Impression');

/** A component to put beside an element: it tracks that the element was shown. */
export function createAnalyticsPixel(): ComponentType<TrackerProps> {
  return AnalyticsPixel;
}
