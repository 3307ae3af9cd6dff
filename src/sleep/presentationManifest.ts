/*
 * Describes sleep to the presentation client: its name, the version of its schema, what to ask for
 * ahead of time, and the transformers of its widgets.
 */
import type { PresentationManifest } from '#presentation/client';

import { sleepWidgetTransformers } from './feed/widget/sleepWidgetTransformers';

/**
 * Created once and handed out by every call of `getPrefetchRequest`, so a receiver must not change
 * it.
 */
const PREFETCH_REQUEST = { pageSlotMappings: {}, requestContext: {} };

export const sleepPresentationManifest: PresentationManifest = {
  name: 'Sleep',
  schemaVersionMap: { Sleep: 1 },
  getPrefetchRequest: () => PREFETCH_REQUEST,
  widgetTransformers: sleepWidgetTransformers,
};
