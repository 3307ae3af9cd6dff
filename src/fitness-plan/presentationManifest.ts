import type { PresentationManifest } from '#presentation/client';

/** A placeholder: it announces no schema and renders nothing. */
export const fitnessPresentationManifest: PresentationManifest = {
  name: 'Fitness',
  schemaVersionMap: {},
};

/** A placeholder: it announces no schema and renders nothing. */
export const pfpPresentationManifest: PresentationManifest = {
  name: 'PersonalizedFitnessPlans',
  schemaVersionMap: {},
};
