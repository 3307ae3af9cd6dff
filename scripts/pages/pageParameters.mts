const PERSON = 'person-maya';
const WEEK = {
  initialReferenceTime: '2025-06-13T13:00:00.000Z',
  initialTimeGranularity: 'W',
  timeZone: 'Europe/Berlin',
};
const FILM = 'https://media.simulated.test/clips/shore-20s.mp4';
/** The account's bedside device. */
const endpoint = {
  deviceSerialNumber: 'G092XK10423204PA',
  deviceType: 'D9WT2L7PXK4MQS',
  endpointId: 'G092XK10423204PA@D9WT2L7PXK4MQS',
};

/** Parameters for pages that can't open without any. A mistake here shows as a page that fails. */
export const pageParameters: Readonly<Record<string, object>> = {
  ActivityBiometricDetailPage: { biometric: 'steps', ...WEEK },
  AlarmsHomePage: { endpoint },
  AlarmsSettingsPage: { endpoint },
  BraskMediaPlayer: {
    playlist: [{ title: 'Squat', mediaId: 'squat', assetId: 'squat', file: FILM }],
    exercises: {
      id: 'set',
      title: 'For your hips',
      type: 'CORRECTIVE',
      exerciseIds: ['Squat'],
      exercises: [
        {
          title: 'Squat',
          type: 'Corrective',
          subtype: '',
          measurement: {
            type: 'TIME_BASED',
            typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 20_000 },
          },
          captureVideo: { id: 'squat' },
          instructionVideos: [],
        },
      ],
    },
    contentType: 'BRASK_CORRECTIVES',
    backOnEnd: false,
  },
  BraskScoreDetailsPage: { metric: 'mobility' },
  ClaimEditPage: { claimType: 'Email' },
  ClaimEditTooManyAttemptsPage: { claimType: 'Email' },
  ClaimEditVerifyPage: { claimType: 'Email', session: {}, encryptedClaim: '' },
  DomainDeletionPage: { deletionScope: 'VBM_SESSIONS' },
  DomainDeletionSuccessPage: { deletionScope: 'VBM_SESSIONS' },
  MyLabsExperimentDetailPage: { catalogExperimentId: 'program-take-the-stairs' },
  MultipleVideoPlayer: {
    videoUrl: FILM,
    videoName: 'shore',
    contentType: 'BRASK_INTRODUCTION',
    autoPlay: true,
  },
  PfpLoadingPage: { navPageName: 'FitnessHubPage', text: 'Loading your plan' },
  PFPNotificationArrivalPage: { notificationAction: 'BODY_SCAN' },
  PrivacyOTPCodeVerificationPage: {
    privacyActionType: 'DOWNLOAD',
    selectedPersonId: PERSON,
    pageVerificationType: 'EMAIL',
  },
  RivuzeNutritionVideoPlayer: { videoUrl: FILM },
  SinglesStaticInProgressPage: {
    contentId: 'shore',
    contentType: 'SleepSingle',
    playlist: [{ mediaId: 'shore', file: FILM }],
    audioMode: 'ExclusivePlayback',
    singlesType: 'Sounds',
  },
  SleepBiometricDetailPage: { biometric: 'deepSleep', ...WEEK },
  SleepPureInformationPage: { biometric: 'score' },
  SunsetLightSettingsPage: { endpoint, sunsetLightDuration: 30, sunsetLightBrightness: 50 },
  ThirdPartyLinkPage: {
    partnerLinkStatus: { isLinked: false, partner: { id: 'partner', name: 'Partner' } },
  },
  VbcFeedbackPage: { vbcSessionId: 'scan/2025-05-14' },
};
