import type { FeatureGatePushEvents } from '#native';
import { gatesOf, onGatingPush } from '#simulator/cloud';

import { simulateModule } from '../bridge/simulateModule';
import { authentication } from './authentication';
import { network } from './network';

const { emit } = simulateModule<object, FeatureGatePushEvents>('FeatureGatePush', {});

onGatingPush((accountId) => {
  const isAddressee = authentication.signedInAccount()?.id === accountId;
  if (isAddressee && network.isOnline()) emit('FeatureUpdated', null);
});

const ofSignedInAccount = () => gatesOf(authentication.signedInAccount()?.id);

/** The gating service's data for the signed-in account, or for the first while none is. */
export const gates: ReturnType<typeof gatesOf> = {
  assignments: () => ofSignedInAccount().assignments(),
  setTreatment: (featureName, treatment) =>
    ofSignedInAccount().setTreatment(featureName, treatment),
  grant: (grants) => ofSignedInAccount().grant(grants),
};
