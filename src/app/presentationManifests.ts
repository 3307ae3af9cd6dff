import { activityPresentationManifest } from '#manifest/activity';
import { insightsPresentationManifest } from '#manifest/biometrics/insights';
import { fitnessPresentationManifest, pfpPresentationManifest } from '#manifest/fitness-plan';
import { homePageDomainPresentationManifest } from '#manifest/home';
import { nutritionPresentationManifest } from '#manifest/nutrition';
import { discoverPresentationManifest } from '#manifest/programs/discover';
import { sleepPresentationManifest } from '#manifest/sleep';
import {
  platformDependencies,
  type PresentationManifest,
  setZpcDependencies,
} from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';

setZpcDependencies(platformDependencies);

/** What the presentation client is initialised with each time the main experience begins. */
export const presentationManifests: readonly PresentationManifest[] = [
  homePageDomainPresentationManifest,
  nutritionPresentationManifest,
  discoverPresentationManifest,
  insightsPresentationManifest,
  sleepPresentationManifest,
  pfpPresentationManifest,
  activityPresentationManifest,
  fitnessPresentationManifest,
  corePresentationManifest,
];
