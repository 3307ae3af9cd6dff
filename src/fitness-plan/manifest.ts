import { placeholderManifest } from '#core/manifest';

import type { PfpDomainState } from './store';

export const wobQuestManifest = placeholderManifest('WobQuest', 'wobQuestDomain');
export const fitnessManifest = placeholderManifest('Fitness', 'fitnessDomain');
export const pfpManifest = placeholderManifest('PFP', 'pfpDomain');

declare module '#core/store' {
  interface DomainSlices {
    wobQuestDomain: undefined;
    fitnessDomain: undefined;
    pfpDomain: PfpDomainState | undefined;
  }
}
