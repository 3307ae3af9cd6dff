import type { PresentationManifest } from '#presentation/client';

import { fitnessWidgetTransformers } from './fitnessWidgetTransformers';
import { pfpUpNextDefinitions } from './pfpUpNextDefinitions';

const NOTHING_AHEAD = { pageSlotMappings: {}, requestContext: {} };

export const fitnessPresentationManifest: PresentationManifest = {
  name: 'Fitness',
  getPrefetchRequest: () => NOTHING_AHEAD,
  schemaVersionMap: { Fitness: 1 },
  widgetTransformers: fitnessWidgetTransformers,
};

const pfpSchemaMap = { PersonalizedFitnessPlans: 2 };

export const pfpPresentationManifest: PresentationManifest = {
  name: 'PersonalizedFitnessPlans',
  schemaVersionMap: pfpSchemaMap,
  widgetTransformers: () => [...pfpUpNextDefinitions],
};
