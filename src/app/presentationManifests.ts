import { insightsPresentationManifest } from '#presentation-manifest/biometrics/insights';
import {
  fitnessPresentationManifest,
  pfpPresentationManifest,
} from '#presentation-manifest/fitness-plan';
import { homePageDomainPresentationManifest } from '#presentation-manifest/home';
import { activityPresentationManifest } from '#presentation-manifest/live-workout';
import { nutritionPresentationManifest } from '#presentation-manifest/nutrition';
import { discoverPresentationManifest } from '#presentation-manifest/programs/discover';
import { sleepPresentationManifest } from '#presentation-manifest/sleep';
import {
  platformDependencies,
  type PresentationManifest,
  setZpcDependencies,
} from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';

setZpcDependencies(platformDependencies);

/**
 * The manifests with which the presentation client is initialized each time the main experience
 * begins.
 */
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
