import { isIOS } from '#native';
import { BuildInfo } from '#platform/utilities';

/** A Mac that plays a phone, where developers look at the films. */
export const isIosSimulator = (): boolean => isIOS() && BuildInfo.isSimulator();
