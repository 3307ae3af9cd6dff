import type { ComponentType } from 'react';

import { createTracker, type TrackerProps } from './createTracker';

const AnalyticsPixel = createTracker('Impression');

/** Creates a component that records each time an element was shown. Put it beside the element. */
export function createAnalyticsPixel(): ComponentType<TrackerProps> {
  return AnalyticsPixel;
}
