import { nativeModule } from '../nativeModule';

/** The `code` of the error that an operation of the modules for voice and tone rejects with. */
export type VoiceErrorCode =
  | 'NOT_LOGGED_IN'
  /** The person has refused the phone's microphone. */
  | 'PERMISSION_DENIED'
  /** There is no paired band that can analyze tone. */
  | 'NO_BAND'
  | 'NOT_CONNECTED'
  /** The band is muted, not worn, or can't listen for another reason. */
  | 'AUDIO_CAPTURE_IMPOSSIBLE'
  /** The reading was too short, too quiet, or not speech. */
  | 'NO_VOICE_HEARD'
  /** The enrollment was stopped or reset meanwhile, or the connection was lost. */
  | 'STOPPED'
  /** There are too few readings for a profile, or there is no profile. */
  | 'NO_PROFILE'
  | 'UNKNOWN_SESSION'
  /** The band's firmware is too old. */
  | 'UNSUPPORTED'
  | 'INVALID_VALUE';

/**
 * Profiles that distinguish a person's voice from others. A profile belongs to the person for whom
 * it was made, and nobody else gets to know about it. "ForAccessory" means the paired band that can
 * analyze tone.
 *
 * An enrollment has these steps: the band starts to listen (otherwise the phone does), one reading
 * for each prompt, then create, validate and store the profile, and put it on the band. An
 * enrollment ends with the application, but the recordings of its prompts stay until they are
 * deleted.
 */
export interface VoiceProfileContract {
  /**
   * Makes the band listen. Settles when it does. It continues until it's stopped or disconnected.
   */
  startEnrollingVoiceForAccessory(): Promise<void>;
  /** Stops the band from listening for an enrollment. If it wasn't listening, that's no failure. */
  stopEnrollingVoiceForAccessory(): Promise<void>;

  /** Records one reading. Settles when it has provided this number of embeddings. */
  startEnrollingVoice(requiredNumEmbeddings: number): Promise<void>;
  /** Ends the present reading, if there is one. */
  stopEnrollingVoice(): Promise<void>;
  /**
   * Deletes the readings and the profile that was made from them. Stored profiles and recordings
   * stay.
   */
  resetEnrollment(): Promise<void>;
  deleteAudioArtifactsFromStorage(): Promise<void>;

  /** Creates a profile from the readings. */
  createVoiceProfile(): Promise<void>;
  /** Whether the profile distinguishes this voice from others. */
  validateVoiceProfile(): Promise<boolean>;
  storeVoiceProfile(): Promise<void>;
  /** Copies the phone's stored profile to the band, which then listens at its set times. */
  storeVoiceProfileForAccessory(): Promise<void>;

  hasVoiceProfileInStorage(): Promise<boolean>;
  /** Whether the band has a profile. While it's disconnected, this is the last known state. */
  hasVoiceProfileInStorageForAccessory(): Promise<boolean>;
  /**
   * This and the next function return whether the profile is gone. That's also true if there was
   * none.
   */
  deleteVoiceProfileFromStorage(): Promise<boolean>;
  /**
   * Deletes the profile on the band. If it's disconnected, this counts as done: the phone deletes
   * it at the next connection, before anything else, whoever is signed in by then.
   */
  deleteVoiceProfileFromStorageForAccessory(): Promise<boolean>;

  /** For developers: creates a profile of an invented voice, only on the phone. */
  mockVoiceProfileInStorage(): Promise<boolean>;
}

export const VoiceProfileModule = nativeModule<VoiceProfileContract>('VoiceProfileModule');
