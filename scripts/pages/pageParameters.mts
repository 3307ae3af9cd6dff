const PERSON = 'person-maya';
const WEEK = {
  initialReferenceTime: '2025-06-13T13:00:00.000Z',
  initialTimeGranularity: 'W',
  timeZone: 'Europe/Berlin',
};

/** For the pages that can't open without any. Whatever is wrong here shows as a page that fails. */
export const pageParameters: Readonly<Record<string, object>> = {
  ActivityBiometricDetailPage: { biometric: 'steps', ...WEEK },
  ClaimEditPage: { claimType: 'Email' },
  ClaimEditTooManyAttemptsPage: { claimType: 'Email' },
  ClaimEditVerifyPage: { claimType: 'Email', session: {}, encryptedClaim: '' },
  DomainDeletionPage: { deletionScope: 'VBM_SESSIONS' },
  DomainDeletionSuccessPage: { deletionScope: 'VBM_SESSIONS' },
  MyLabsExperimentDetailPage: { catalogExperimentId: 'program-take-the-stairs' },
  PrivacyOTPCodeVerificationPage: {
    privacyActionType: 'DOWNLOAD',
    selectedPersonId: PERSON,
    pageVerificationType: 'EMAIL',
  },
  SinglesStaticInProgressPage: {
    contentId: 'shore',
    contentType: 'SleepSingle',
    playlist: [{ mediaId: 'shore', file: 'https://media.simulated.test/clips/shore-20s.mp4' }],
    audioMode: 'ExclusivePlayback',
    singlesType: 'Sounds',
  },
  SleepBiometricDetailPage: { biometric: 'deepSleep', ...WEEK },
  SleepPureInformationPage: { biometric: 'score' },
  ThirdPartyLinkPage: {
    partnerLinkStatus: { isLinked: false, partner: { id: 'partner', name: 'Partner' } },
  },
  VbcFeedbackPage: { vbcSessionId: 'scan/2025-05-14' },
};
