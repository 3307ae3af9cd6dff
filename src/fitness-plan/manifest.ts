import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

import type { PfpDomainState } from './store';

export const wobQuestManifest = placeholderManifest('WobQuest', 'wobQuestDomain');
export const fitnessManifest = placeholderManifest('Fitness', 'fitnessDomain');
export const pfpManifest = placeholderManifest('PFP', 'pfpDomain');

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

declare module '#core/store' {
  interface DomainSlices {
    wobQuestDomain: undefined;
    fitnessDomain: undefined;
    pfpDomain: PfpDomainState | undefined;
  }
}
