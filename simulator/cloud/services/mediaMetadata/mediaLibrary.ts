import type { FilmName } from '#native';
import { simulatedState } from '#simulator/state';

import { exercises } from '../exerciseCatalog/exercises';
import { describeFilm, filmIdOf } from '../exerciseCatalog/films';
import { mediaAddresses, type ClipName } from '../mediaHost/mediaAddresses';
import { describeContentMedia } from './contentMedia';
import { describeWorkoutMedia } from './workoutMedia';

/**
 * The parts of an asset by their types. Any type is allowed, so that a test can publish what no
 * client understands.
 */
type AssetItemMap = Record<string, unknown>;

interface Video {
  name: FilmName;
  /**
   * The video's clip. Without one the service doesn't know the video, and the application shows a
   * picture.
   */
  clip?: ClipName | `body-tip-${string}` | `Bedside${string}`;
}

const TUTORIALS = [
  'HowToWear',
  'HowToUseNightMode',
  'HowToChangeBand',
  'HowToCharge',
  'HowToCheckBloodOxygen',
  'HowToNavigateYourScreen',
  'HowToSetScreenBrightness',
  'HowToDisableRaiseToWake',
  'HowToStartWorkOut',
  'HowToSetTimer',
  'HowToSetMovementReminder',
] as const;

const SET_UP_FILMS = [
  'RosselFirstRun',
  'RosselPairing',
  'RosselPutBandLeft',
  'RosselPutBandRight',
  'QzvFirstRun',
  'OrvelDevice3FirstRun',
] as const;

const BODY_SCAN_FILMS: readonly Video[] = [
  { name: 'VbcFirstTimeUser', clip: 'sunrise' },
  { name: 'VbcTutorialClothingFemale', clip: 'body-tip-clothing-female' },
  { name: 'VbcTutorialClothingMale', clip: 'body-tip-clothing-male' },
  { name: 'VbcTutorialHairFemale', clip: 'body-tip-hair-female' },
  { name: 'VbcTutorialHairMale', clip: 'body-tip-hair-male' },
  { name: 'VbcTutorialLightingFemale', clip: 'body-tip-lighting-female' },
  { name: 'VbcTutorialLightingMale', clip: 'body-tip-lighting-male' },
  { name: 'VbcTutorialPlacementFemale', clip: 'body-tip-placement-female' },
  { name: 'VbcTutorialPlacementMale', clip: 'body-tip-placement-male' },
  { name: 'VbcTutorialPositionFemale', clip: 'body-tip-position-female' },
  { name: 'VbcTutorialPositionMale', clip: 'body-tip-position-male' },
  { name: 'VbcVolumeCheck', clip: 'body-tip-volume' },
];

const VOICE_TONE_FILMS = ['VbmFirstRun', 'VbmEnrollmentMicLeft', 'VbmEnrollmentMicRight'] as const;

/** Tips for the bedside device. */
const BEDSIDE_FILMS = [
  'BedsidePlace',
  'BedsideWakeUpLight',
  'BedsideSmartAlarm',
  'BedsideSunsetLight',
  'BedsideSayra',
  'BedsideNights',
] as const;

/** The movements of camera workouts whose form is judged, as `WorkoutsAIExercise` names them. */
const EXERCISES = [
  'GoodMorning',
  'InchwormWithPushup',
  'JumpSquat',
  'KneelingPushup',
  'LateralLeftLunge',
  'LateralRightLunge',
  'PlankSawOnForearm',
  'PlankToAnkleTap',
  'PlankToDowndog',
  'Pushup',
  'PushupWithForwardReach',
  'ReverseLeftLungeWithRotation',
  'ReverseLunge',
  'ReverseRightLungeWithRotation',
  'SingleLeftLegDeadlift',
  'SingleRightLegDeadlift',
  'Squat',
  'SquatThrust',
  'TPushup',
] as const;

/** The exercise whose video was never published. */
const EXERCISE_WITHOUT_VIDEO = 'VUpAlternatingToeTouch';

/** One clip for the left or the woman, and another for the right or the man. */
const withClip = (name: FilmName, index: number): Video => ({
  name,
  clip: index % 2 ? 'moonrise' : 'sunrise',
});

// Videos that the service knows. New ones come last, because their places are in the ids.
const VIDEOS: readonly Video[] = [
  ...TUTORIALS.map(withClip),
  ...SET_UP_FILMS.map((name) => ({ name })),
  ...BODY_SCAN_FILMS,
  ...VOICE_TONE_FILMS.map(withClip),
  ...EXERCISES.map((name) => `Exercise${name}` as const).map(withClip),
  { name: `Exercise${EXERCISE_WITHOUT_VIDEO}` },
  ...BEDSIDE_FILMS.map((name) => ({ name, clip: name })),
  { name: 'NutritionIntroduction', clip: 'sunrise' },
];

const idAt = (index: number) =>
  `orvel.media.00000000-0000-4000-8000-${String(index + 1).padStart(12, '0')}`;

/** The build settings with each video's id, such as "mediaMetadataAssetHowToWear". */
export const assetSettings: Record<`mediaMetadataAsset${FilmName}`, string> = Object.assign(
  {},
  ...VIDEOS.map(({ name }, index) => ({ [`mediaMetadataAsset${name}`]: idAt(index) })),
);

function itemsOf({ name, clip }: Video, id: string): AssetItemMap | undefined {
  if (!clip) return undefined;
  const poster = mediaAddresses.picture(name);
  return {
    JWPlayer: { id, location: mediaAddresses.clip(clip), metadata: { imageLink: poster } },
    Mediora: { location: poster },
  };
}

/** The films that the catalog names by their ids, so no build has settings for them. */
const exerciseFilms = exercises.flatMap(({ film, introduction, filmTrouble }) => [
  [filmIdOf(film), describeFilm(film, filmTrouble)] as const,
  ...(introduction ? [[filmIdOf(introduction), describeFilm(introduction)] as const] : []),
]);

const assets = simulatedState(
  'cloud.mediaMetadata.assets',
  () =>
    new Map<string, AssetItemMap | undefined>([
      ...VIDEOS.map((video, index) => [idAt(index), itemsOf(video, idAt(index))] as const),
      ...exerciseFilms,
    ]),
  { fleeting: true },
);

/** The assets of the media metadata service. */
export const mediaLibrary = {
  find(assetId: string): AssetItemMap | undefined {
    const all = assets.get();
    if (all.has(assetId)) return all.get(assetId);
    return describeWorkoutMedia(assetId) ?? describeContentMedia(assetId);
  },

  /** Adds or replaces an asset. Without items it is withdrawn. */
  publish(assetId: string, items: AssetItemMap | undefined) {
    assets.update((all) => new Map(all).set(assetId, items));
  },
};
