// The person's voice profile, and the functions for an enrollment. "Accessory" is the band.

export {
  recordEnrollmentCounter,
  recordEnrollmentFailureMetric,
  recordEnrollmentSuccessMetric,
} from './enrollmentMetrics';
export {
  deleteVoiceProfileFromStorage,
  ensureEnrollmentStatusInStatum,
  isAccessoryEnrollmentAvailable,
} from './enrollmentStatus';
export { matchBand } from './matchBand';
export {
  hasPhoneMicrophonePermission,
  hasPhoneMicrophonePermissionDetermined,
  phoneMicrophonePermission,
  requestPhoneMicrophonePermission,
} from './phoneMicrophone';
export {
  createVoiceProfile,
  deleteAudioArtifactsFromStorage,
  hasVoiceProfileInStorage,
  mockVoiceProfileInStorage,
  resetEnrollment,
  startEnrollingVoice,
  startEnrollingVoiceForAccessoryWithTimeout,
  stopEnrollingVoice,
  stopEnrollingVoiceForAccessoryWithTimeout,
  storeVoiceProfile,
  storeVoiceProfileForAccessory,
  validateVoiceProfile,
} from './voiceProfileStore';
