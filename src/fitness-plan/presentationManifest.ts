import type { PresentationManifest } from '#presentation/client';

import { fitnessWidgetTransformers } from './fitnessWidgetTransformers';
import { pfpUpNextDefinitions } from './pfpUpNextDefinitions';

export const fitnessPresentationManifest: PresentationManifest = {
  name: 'Fitness',
  schemaVersionMap: { Fitness: 1 },
  widgetTransformers: fitnessWidgetTransformers,
};

export const pfpPresentationManifest: PresentationManifest = {
  name: 'PersonalizedFitnessPlans',
  schemaVersionMap: { PersonalizedFitnessPlans: 2 },
  widgetTransformers: () => [...pfpUpNextDefinitions],
};
