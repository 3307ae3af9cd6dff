import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { braskManifest } from '#manifest/movement';
import { myLabsManifest } from '#manifest/programs';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { setClient } from '#platform/media-metadata';

import { fitnessManifest, pfpManifest, wobQuestManifest } from './manifest';

// This stands apart from the simulated phone, which outlives the application: a launch needn't load
// it again.

/** Does what the plan needs when the application starts. */
export function initializePlanStore(): void {
  setClient();
  initializeFeatureGateHandler(featureGateHandler);
  initializeStatumFromManifests({
    common: commonManifestStore,
    labDomain: myLabsManifest,
    vbcDomain: rivuzeVbcManifest,
    braskDomain: braskManifest,
    wobQuestDomain: wobQuestManifest,
    fitnessDomain: fitnessManifest,
    pfpDomain: pfpManifest,
  });
  dispatch(commonInit());
}
