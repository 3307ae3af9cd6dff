import { nativeModule } from '../nativeModule';

/** The exercises of camera workouts for which there is a film. */
export const DEMONSTRATED_EXERCISES = [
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
  'VUpAlternatingToeTouch',
] as const;

const FILMS = [
  'BedsideNights',
  'BedsidePlace',
  'BedsideSayra',
  'BedsideSmartAlarm',
  'BedsideSunsetLight',
  'BedsideWakeUpLight',
  'HowToChangeBand',
  'HowToCharge',
  'HowToCheckBloodOxygen',
  'HowToDisableRaiseToWake',
  'HowToNavigateYourScreen',
  'HowToSetMovementReminder',
  'HowToSetScreenBrightness',
  'HowToSetTimer',
  'HowToStartWorkOut',
  'HowToUseNightMode',
  'HowToWear',
  'NutritionIntroduction',
  'OrvelDevice3FirstRun',
  'QzvFirstRun',
  'RosselFirstRun',
  'RosselPairing',
  'RosselPutBandLeft',
  'RosselPutBandRight',
  'VbcFirstTimeUser',
  'VbcTutorialClothingFemale',
  'VbcTutorialClothingMale',
  'VbcTutorialHairFemale',
  'VbcTutorialHairMale',
  'VbcTutorialLightingFemale',
  'VbcTutorialLightingMale',
  'VbcTutorialPlacementFemale',
  'VbcTutorialPlacementMale',
  'VbcTutorialPositionFemale',
  'VbcTutorialPositionMale',
  'VbcVolumeCheck',
  'VbmEnrollmentMicLeft',
  'VbmEnrollmentMicRight',
  'VbmFirstRun',
  ...DEMONSTRATED_EXERCISES.map((exercise) => `Exercise${exercise}` as const),
] as const;

/** A film whose id in the media metadata service is part of the build. */
export type FilmName = (typeof FILMS)[number];

/**
 * What a build is made with, by who needs it. The end of a name tells the value's form:
 *
 * - "Host": the name alone, as in "api.example.com".
 * - "Endpoint": an address that paths are added to, as in "https://api.example.com/v1".
 * - "Address", "Url", "Page", "Link", "File", "Folder", "Prefix", "Picture", "Sound" and "Video": a
 *   whole address, used to the letter. To that of a folder, of the smart light and of the links'
 *   prefix something is added, so these end as "https://example.com/pictures/" and "orvel://" do.
 *
 * All else is a key, a name or an id of the service that it begins with, but for these:
 *
 * - "…HelpAndroidId" and "…HelpIosId" are help pages of `surveyHost`: ids of its workflows.
 * - `nutritionIntroductionMediaId` is the id by which the video player reports that film.
 */
export const BUILD_SETTINGS = {
  everywhere: [
    'appUpdateEndpoint',
    'artifactsEndpoint',
    'bedsideAlarmsHost',
    'bedsideAssociationHost',
    'bedsideGraphHost',
    'bedsideLightingHost',
    'bedsideSettingsHost',
    'customerHelpUrl',
    'dataDeliveryDownloadPage',
    'dataDeliveryEndpoint',
    'deepLinksHost',
    'deepLinksPreReleaseHost',
    'deepLinksUriPrefix',
    'deviceReviewEndpoint',
    'exerciseCatalogEducationItemId',
    'exerciseCatalogHost',
    'exerciseCatalogKey',
    'exerciseCatalogWelcomeItemId',
    'feedbackEndpoint',
    'feedbackPreviaInstallationAddress',
    'feedbackToolAddress',
    'gatingEndpoint',
    'healthDataApiKey',
    'healthDataEndpoint',
    'healthSessionsHost',
    'insightsEndpoint',
    'logUploadEndpoint',
    'mealPlanHost',
    'mediaMetadataHost',
    'mediaMetadataPoolId',
    'mediaMetadataPoolRegion',
    'movementHost',
    'movementKey',
    'notificationPreferencesEndpoint',
    'nutritionIntroductionMediaId',
    'nutritionPictureHost',
    'objectStorageHost',
    'objectStorageSigningName',
    'partnerAuthorizationEndpoint',
    'personsEndpoint',
    'presentationProdEndpoint',
    'programCatalogHost',
    'programsHost',
    'questionnairesHost',
    'questionnairesPlanKey',
    'questionnairesWellnessKey',
    'recommendationsHost',
    'recommendationsKey',
    'recommendationsPoolId',
    'recommendationsPoolRegion',
    'sayraBedtimeRoutineId',
    'sayraHost',
    'sayraLogoAddress',
    'sayraSmartLightAddress',
    'sayraWebHost',
    'scanFeedbackHost',
    'shoppingListEndpoint',
    'shoppingListRetailerEndpoint',
    'surveyHost',
    'surveyPhoneModelWarningId',
    'workoutIngestionApiKey',
    'workoutIngestionHost',
    ...FILMS.map((film) => `mediaMetadataAsset${film}` as const),
  ],

  android: [
    'appUpdateStoreAddressAndroid',
    'bedsideOfflineHelpAndroidId',
    'bedsideSetUpHelpAndroidId',
    'bedsideWifiHelpAndroidId',
    'healthDataAndroidAppName',
    'sayraProfileWebAddress',
    'sleepBandHelpAndroidId',
    'sleepBedsideHelpAndroidId',
  ],

  ios: [
    'appUpdateStoreAddressIos',
    'bedsideOfflineHelpIosId',
    'bedsideSetUpHelpIosId',
    'bedsideWifiHelpIosId',
    'healthDataIosAppName',
    'legalNoticesFile',
    'sayraProfileAppLink',
    'sleepBandHelpIosId',
    'sleepBedsideHelpIosId',
  ],

  /**
   * These settings are for other stages of the services, and for developers' pages. Store builds
   * don't need them.
   */
  outsideStore: [
    'homeFeedExamplePicture',
    'insightsPictureFolder',
    'mireoExamplePicture',
    'mireoFitnessPrimerPicture',
    'mireoWelcomePrimerPicture',
    'presentationAlias',
    'presentationAlphaEndpoint',
    'presentationBetaEndpoint',
    'presentationGammaEndpoint',
    'presentationLocalEndpoint',
    'questionnairesBetaHost',
    'questionnairesDevHost',
    'questionnairesGammaHost',
    'questionnairesPlanGammaKey',
    'questionnairesWellnessGammaKey',
    'recommendationsBetaHost',
    'recommendationsBetaKey',
    'recommendationsDevHost',
    'recommendationsGammaHost',
    'recommendationsGammaKey',
    'remoteConfigurationBetaAppId',
    'remoteConfigurationGammaAppId',
    'remoteConfigurationProdAppId',
    'sleepExamplePicture',
    'sleepExampleSound',
    'sleepExampleVideo',
    'workoutIngestionAlphaApiKey',
    'workoutIngestionAlphaHost',
    'workoutIngestionBetaApiKey',
    'workoutIngestionBetaHost',
  ],

  /** No build needs these settings. */
  optional: [
    'movementHostBeta',
    'movementHostDev',
    'movementHostGamma',
    'movementHostProd',
    'movementKeyBeta',
    'movementKeyDev',
    'movementKeyGamma',
    'movementKeyProd',
    // Without an address, nothing is sent to this external service.
    'shoppingListAnalyticsDevKey',
    'shoppingListAnalyticsEndpoint',
    'shoppingListAnalyticsMbpKey',
    'shoppingListAnalyticsProdKey',
    // "true" in builds that are tested automatically.
    'uiAutomation',
  ],
} as const;

export type BuildSetting = (typeof BUILD_SETTINGS)[keyof typeof BUILD_SETTINGS][number];

/** The settings with which the native build was made. */
export interface BuildConfigurationModule {
  /** The settings. This repository contains no values for them. */
  readonly settings: Readonly<Partial<Record<BuildSetting, string>>>;
}

export const BuildConfiguration = nativeModule<BuildConfigurationModule>('BuildConfiguration');
