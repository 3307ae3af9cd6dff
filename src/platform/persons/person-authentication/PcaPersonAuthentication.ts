import { NativePcaPersonAuthentication as Native } from '#native';

import { askPerson, askPhone } from './askPhone';
import { UserCancelledException } from './errors';

/** The current person's PIN. The phone asks for it in its own dialog. */
export const PcaPersonAuthentication = {
  /**
   * Gets the verification type. Fails with `UserNotSignedInException` until the person has signed
   * in on this phone.
   */
  getPcaVerificationType: () => askPhone(() => Native.getPcaVerificationType()),

  /** Asks for the PIN. True if it's right, false if it's wrong or the dialog is closed. */
  async initiatePinVerification(): Promise<boolean> {
    try {
      return (await askPerson(() => Native.initiatePinVerification())) === true;
    } catch (error) {
      if (error instanceof UserCancelledException) return false;
      throw error;
    }
  },

  /**
   * Sets up a PIN, or asks for the existing one. Either signs the person in. Closing the dialog is
   * a `UserCancelledException`.
   */
  initiatePinEnrollment: () => askPerson(() => Native.initiatePinEnrollment()),
};
