import type { PresentationManifest } from '#presentation/client';

import { pfpUpNextDefinitions } from './pfpUpNextDefinitions';

/** A placeholder: it announces no schema and renders nothing. */
export const fitnessPresentationManifest: PresentationManifest = {
  name: 'Fitness',
  schemaVersionMap: {},
};

const pfpSchemaMap = { PersonalizedFitnessPlans: 2 };

export const pfpPresentationManifest: PresentationManifest = {
  name: 'PersonalizedFitnessPlans',
  schemaVersionMap: pfpSchemaMap,
  widgetTransformers: () => [...pfpUpNextDefinitions],
};
