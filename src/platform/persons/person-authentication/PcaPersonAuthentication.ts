import { NativePcaPersonAuthentication as Native } from '#native';

import { askPerson, askPhone } from './askPhone';
import { UserCancelledException } from './errors';

/** The current person's PIN, which the phone asks for in a dialog of its own. */
export const PcaPersonAuthentication = {
  /** Fails with `UserNotSignedInException` until the person has signed in on this phone. */
  getPcaVerificationType: () => askPhone(() => Native.getPcaVerificationType()),

  /** True for the right PIN; false for a wrong one, and when the dialog is closed. */
  async initiatePinVerification(): Promise<boolean> {
    try {
      return (await askPerson(() => Native.initiatePinVerification())) === true;
    } catch (error) {
      if (error instanceof UserCancelledException) return false;
      throw error;
    }
  },

  /**
   * Sets a PIN up, or asks for the one that the person has. Either signs them in. Closing the
   * dialog is a `UserCancelledException`.
   */
  initiatePinEnrollment: () => askPerson(() => Native.initiatePinEnrollment()),
};
