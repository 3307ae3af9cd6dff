// Parts that the enrollment's pages share, and functions to open and leave the enrollment.

export type { Rules, Table } from './machine/createMachine';
export { usePageMachine, type PageMoment } from './machine/usePageMachine';
export { useWorkMachine, type WorkMoment } from './machine/useWorkMachine';

export { navigateToCreateVoiceProfilePage } from './navigateToCreateVoiceProfilePage';
export { navigateToEnrollmentOrigin, useEnrollmentPage } from './origin';

export { cleanUpEnrollmentResources } from './cleanUpEnrollmentResources';
export {
  getNextRouteFromFailureStep,
  getNextRouteFromFailureStepInCreateVoiceProfile,
  type EnrollmentFailureStep,
} from './failureRoutes';
export { count, logEvent } from './reports';

export { EnrollmentAccessoryBottomSheet } from './EnrollmentAccessoryBottomSheet';
export { EnrollmentStatusUnknown } from './EnrollmentStatusUnknown';
export { EnsureEnrolledView } from './EnsureEnrolledView';
export { FTUEHero } from './FTUEHero';
export { CreateVoiceProfileHeader, SetUpLaterButton, VBMReEnrollmentHeader } from './headers';
export { MicrophoneAccess } from './MicrophoneAccess';
export { PicturePage } from './PicturePage';
export { RivuzeVbmLegalNotice } from './RivuzeVbmLegalNotice';
export { SetUpLater } from './SetUpLater';
export { TroubleSheet } from './TroubleSheet';
