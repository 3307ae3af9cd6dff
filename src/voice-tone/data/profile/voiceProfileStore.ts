import { VoiceProfileModule } from '#native';

// Not built yet: these three have no time limit, and nothing here is measured.
export const startEnrollingVoiceForAccessoryWithTimeout = () =>
  VoiceProfileModule.startEnrollingVoiceForAccessory();
export const stopEnrollingVoiceForAccessoryWithTimeout = () =>
  VoiceProfileModule.stopEnrollingVoiceForAccessory();
/** Settles once the reading has yielded so many embeddings. */
export const startEnrollingVoice = (requiredNumEmbeddings: number) =>
  VoiceProfileModule.startEnrollingVoice(requiredNumEmbeddings);

export const stopEnrollingVoice = () => VoiceProfileModule.stopEnrollingVoice();
export const resetEnrollment = () => VoiceProfileModule.resetEnrollment();
/** Deletes the sound of the prompts. */
export const deleteAudioArtifactsFromStorage = () =>
  VoiceProfileModule.deleteAudioArtifactsFromStorage();

export const createVoiceProfile = () => VoiceProfileModule.createVoiceProfile();
/** Whether the profile tells this voice from others. */
export const validateVoiceProfile = () => VoiceProfileModule.validateVoiceProfile();
export const storeVoiceProfile = () => VoiceProfileModule.storeVoiceProfile();
export const storeVoiceProfileForAccessory = () =>
  VoiceProfileModule.storeVoiceProfileForAccessory();

export const hasVoiceProfileInStorage = () => VoiceProfileModule.hasVoiceProfileInStorage();
export const hasVoiceProfileInStorageForAccessory = () =>
  VoiceProfileModule.hasVoiceProfileInStorageForAccessory();
/** For developers. */
export const mockVoiceProfileInStorage = () => VoiceProfileModule.mockVoiceProfileInStorage();
