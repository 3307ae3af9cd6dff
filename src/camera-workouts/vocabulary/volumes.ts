import { isIOS } from '#native';

/** The default volumes, from 0 to 3. The remote configuration can't change them. */
export const DEFAULT_VOLUME_CONFIG = {
  TRAINER: 3,
  MUTED: 0,
  SFX: 3,
  // This is a getter, so that the phone is only asked when the value is needed.
  get MUSIC() {
    return isIOS() ? 1.05 : 0.3;
  },
};
