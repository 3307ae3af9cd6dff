import { nativeModule } from '../nativeModule';

/** The `code` of the error that an operation of the modules for voice and tone rejects with. */
export type VoiceErrorCode =
  | 'NOT_LOGGED_IN'
  /** The person has refused the phone's microphone. */
  | 'PERMISSION_DENIED'
  /** No band that can analyse tone is paired. */
  | 'NO_BAND'
  | 'NOT_CONNECTED'
  /** The band is muted, off the wrist, or otherwise unable to listen. */
  | 'AUDIO_CAPTURE_IMPOSSIBLE'
  /** The reading was too short, too quiet, or no speech. */
  | 'NO_VOICE_HEARD'
  /** Somebody has stopped or reset the enrolment meanwhile, or the connection is gone. */
  | 'STOPPED'
  /** There are too few readings for a profile, or no profile for what was asked. */
  | 'NO_PROFILE'
  | 'UNKNOWN_SESSION'
  /** The band's firmware is too old. */
  | 'UNSUPPORTED'
  | 'INVALID_VALUE';

/**
 * What tells a person's voice from others. A profile belongs to whom it was made for, and nobody
 * else is told of it. "ForAccessory" means the paired band that can analyse tone.
 *
 * An enrolment in its order: the band starts to listen (without it, the phone listens), one reading
 * for each prompt, then create, validate and store, and put it on the band. It ends with the
 * application, but the sound of its prompts stays until it is deleted.
 */
export interface VoiceProfileContract {
  /** Settles once the band listens. It goes on until it is told to stop, or leaves. */
  startEnrollingVoiceForAccessory(): Promise<void>;
  /** Settles once the band doesn't listen for an enrolment, also where it never did. */
  stopEnrollingVoiceForAccessory(): Promise<void>;

  /** Listens to one reading, and settles when it has yielded so many embeddings. */
  startEnrollingVoice(requiredNumEmbeddings: number): Promise<void>;
  /** Ends the reading under way, if there is one. */
  stopEnrollingVoice(): Promise<void>;
  /** Forgets the readings and the profile made of them. What is stored stays, and so does the sound. */
  resetEnrollment(): Promise<void>;
  deleteAudioArtifactsFromStorage(): Promise<void>;

  /** Makes a profile of the readings. */
  createVoiceProfile(): Promise<void>;
  /** Whether the profile tells this voice from others. */
  validateVoiceProfile(): Promise<boolean>;
  storeVoiceProfile(): Promise<void>;
  /** Puts the phone's stored profile on the band, which listens from then on when it is due. */
  storeVoiceProfileForAccessory(): Promise<void>;

  hasVoiceProfileInStorage(): Promise<boolean>;
  /** As last known while the band is away. */
  hasVoiceProfileInStorageForAccessory(): Promise<boolean>;
  /** These two answer whether the profile is gone, also when there was none. */
  deleteVoiceProfileFromStorage(): Promise<boolean>;
  /**
   * A band that is away counts as done: the phone sees to it at the next connection, before
   * anything else, whoever is signed in by then.
   */
  deleteVoiceProfileFromStorageForAccessory(): Promise<boolean>;

  /** For developers: a profile of nobody's voice, on the phone alone. */
  mockVoiceProfileInStorage(): Promise<boolean>;
}

export const VoiceProfileModule = nativeModule<VoiceProfileContract>('VoiceProfileModule');
