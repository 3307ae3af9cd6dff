import { isDebugFlagOverride } from './debugFlags';
import { storedIsFirstTimeUser } from './storedValues';

/** Whether the person has had no result yet, as far as the phone knows. */
export const checkIfFirstTimeUser = async (): Promise<boolean> =>
  isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE') || (await storedIsFirstTimeUser.read()) !== false;
