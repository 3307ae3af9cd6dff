import { isIOS } from '#native';

/** From 0 to 3. The remote configuration doesn't change them. */
export const DEFAULT_VOLUME_CONFIG = {
  TRAINER: 3,
  MUTED: 0,
  SFX: 3,
  // The phone isn't asked before somebody wants to know.
  get MUSIC() {
    return isIOS() ? 1.05 : 0.3;
  },
};
