import { isIOS } from '#native';
import { BuildInfo } from '#platform/utilities';

/** Whether a Mac plays the phone. Developers look at the films there. */
export const isIosSimulator = (): boolean => isIOS() && BuildInfo.isSimulator();
