import type { PresentationManifest } from '#presentation/client';

import { activityWidgetTransformers } from './postWorkoutWidgets';

const PREFETCH_REQUEST = { pageSlotMappings: {}, requestContext: {} };

/** The cards after a workout. They use activity's namespace. */
export const activityPresentationManifest: PresentationManifest = {
  name: 'Activity',
  schemaVersionMap: { Activity: 2 },
  getPrefetchRequest: () => PREFETCH_REQUEST,
  widgetTransformers: activityWidgetTransformers,
};
