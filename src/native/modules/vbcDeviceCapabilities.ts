import { nativeModule } from '../nativeModule';
import { isAndroid } from './platform';

/** Android phones differ in this, so the shell tells. */
export interface VbcDeviceCapabilitiesModule {
  /** Whether the phone can draw a body model. */
  readonly BODY_MODEL_RENDERING: boolean;
}

const AndroidCapabilities = nativeModule<VbcDeviceCapabilitiesModule>('VbcDeviceCapabilities');

export const VbcDeviceCapabilities: VbcDeviceCapabilitiesModule = {
  get BODY_MODEL_RENDERING() {
    return isAndroid() ? AndroidCapabilities.BODY_MODEL_RENDERING : true;
  },
};
