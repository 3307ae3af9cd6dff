import { List } from 'immutable';

import type { DomainManifest } from '#core/manifest';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  type StoreRegistry,
} from '#core/store';
import { activityManifest } from '#manifest/activity';
import { nocturoManifest } from '#manifest/bedside';
import {
  deviceIntegrationManifest,
  orvelDeviceAlarmsManifest,
} from '#manifest/bedside/alarm-pages';
import { insightsManifest } from '#manifest/biometrics/insights';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { aiwManifest } from '#manifest/camera-workouts';
import { connectivityManifest } from '#manifest/connectivity';
import { notificationsManifest } from '#manifest/feature-discovery';
import { featureGateManifest } from '#manifest/feedback/form';
import { fitnessManifest, pfpManifest, wobQuestManifest } from '#manifest/fitness-plan';
import { homePageDomainManifest } from '#manifest/home';
import { accessoryFeedCardsManifest } from '#manifest/home/band-education';
import { privateManifest, queloManifest } from '#manifest/identity/assistant';
import { saffoManifest } from '#manifest/identity/partners';
import { rivuzeIdentityManifest } from '#manifest/identity/pin';
import { privacyManifest } from '#manifest/identity/privacy';
import { gryphManifest, liveWorkoutContribution } from '#manifest/live-workout';
import { braskManifest } from '#manifest/movement';
import { nutritionManifest } from '#manifest/nutrition';
import { rivuzeOnboardingShellManifest } from '#manifest/onboarding';
import { myLabsManifest } from '#manifest/programs';
import { sleepDomainManifest } from '#manifest/sleep';
import { ulvetManifest } from '#manifest/ulvet';
import { verrinManifest } from '#manifest/voice-tone';

import { mediaMetadataClientManifest } from './developer/mediaMetadataClientManifest';
import { navigationManifest } from './developer/navigationManifest';
import { joinContribution } from './joinContribution';
import { rivuzeAppManifest } from './shell/rivuzeAppManifest';

/** Every domain of the application. Hooks run, and pages are merged, in this order. */
export const allManifests = {
  aiwManifest,
  rivuzeAppManifest,
  connectivityManifest,
  rivuzeVbcManifest,
  sleepDomainManifest,
  verrinManifest,
  myLabsManifest,
  saffoManifest,
  privacyManifest,
  privateManifest,
  braskManifest,
  insightsManifest,
  queloManifest,
  notificationsManifest,
  nutritionManifest,
  activityManifest: joinContribution(activityManifest, liveWorkoutContribution),
  nocturoManifest,
  accessoryFeedCardsManifest,
  homePageDomainManifest,
  deviceIntegrationManifest,
  navigationManifest,
  wobQuestManifest,
  fitnessManifest,
  rivuzeIdentityManifest,
  pfpManifest,
  gryphManifest,
  featureGateManifest,
  ulvetManifest,
  rivuzeOnboardingShellManifest,
  mediaMetadataClientManifest,
  orvelDeviceAlarmsManifest,
} as const;

export const allManifestsList = List<DomainManifest>(Object.values(allManifests));

/** The domains that keep state. Their slices see each action in this order. */
const storeRegistry = {
  appDomain: rivuzeAppManifest,
  sleepDomain: sleepDomainManifest,
  labDomain: myLabsManifest,
  vbcDomain: rivuzeVbcManifest,
  common: commonManifestStore,
  verrinDomain: verrinManifest,
  privacyDomain: privacyManifest,
  braskDomain: braskManifest,
  queloDomain: queloManifest,
  aiwDomain: aiwManifest,
  saffoDomain: saffoManifest,
  nutritionDomain: nutritionManifest,
  nocturoDomain: nocturoManifest,
  activityDomain: activityManifest,
  deviceIntegrationDomain: deviceIntegrationManifest,
  wobQuestDomain: wobQuestManifest,
  fitnessDomain: fitnessManifest,
  rivuzeIdentityDomain: rivuzeIdentityManifest,
  pfpDomain: pfpManifest,
  gryphDomain: gryphManifest,
  featureGateDomain: featureGateManifest,
  ulvetDomain: ulvetManifest,
  mediaMetadataClientDomain: mediaMetadataClientManifest,
  orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest,
} satisfies StoreRegistry;

export function initializeRivuzeStore(): void {
  initializeStatumFromManifests(storeRegistry);
  dispatch(commonInit());
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
}
