import { nativeModule } from '../nativeModule';
import { isAndroid } from './platform';

/** The phone's capabilities for body scans. The shell reports them, as Android phones differ. */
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
