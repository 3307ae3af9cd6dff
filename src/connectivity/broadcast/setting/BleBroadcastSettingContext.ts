import { createContext } from 'react';

/** The state of the paired band's broadcast, as far as it's known. */
export interface BroadcastState {
  /** Whether the band has reported its broadcast state. */
  isBleFeatureSupportedByFirmware: boolean;
  isBroadcastingBle: boolean;
  /** Whether the band has reported how many devices are paired with its broadcast. */
  isBleFeatureNumberPairedDevicesSupported: boolean;
  numberOfPairedDevices: number;
  /** Whether a switch is under way that the band hasn't confirmed. */
  isProcessing: boolean;
  /** Whether the broadcast was on when the band last reported it, even before a restart. */
  storedBroadcastingState: boolean;
}

export const unknownBroadcastState: BroadcastState = {
  isBleFeatureSupportedByFirmware: false,
  isBroadcastingBle: false,
  isBleFeatureNumberPairedDevicesSupported: false,
  numberOfPairedDevices: 0,
  isProcessing: false,
  storedBroadcastingState: false,
};

export interface BleBroadcastSetting extends BroadcastState {
  /**
   * Whether the broadcast can be switched. If it's on, it can be turned off even when the person is
   * no longer offered the feature.
   */
  isBleFeatureEnabled: boolean;
  /**
   * Asks the band for its state, and never rejects. The function changes when the feature is
   * enabled.
   */
  fetchCurrentIsBroadcastingBle: () => Promise<void>;
  /**
   * Starts to turn the broadcast on or off. Always resolves to false, so that the switch on the
   * page doesn't move by itself: it follows `isBroadcastingBle`. A failure is shown as a toast.
   */
  updateIsBroadcastingBle: (currentValue: boolean) => Promise<boolean>;
}

export const BleBroadcastSettingContext = createContext<BleBroadcastSetting>({
  ...unknownBroadcastState,
  isBleFeatureEnabled: false,
  fetchCurrentIsBroadcastingBle: async () => {},
  updateIsBroadcastingBle: async () => false,
});
