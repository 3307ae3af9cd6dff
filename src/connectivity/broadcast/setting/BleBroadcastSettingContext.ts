import { createContext } from 'react';

/** What is known of the paired band's broadcast. */
export interface BroadcastState {
  /** The band has told its broadcast state. */
  isBleFeatureSupportedByFirmware: boolean;
  isBroadcastingBle: boolean;
  /** The band has told how many devices are paired with its broadcast. */
  isBleFeatureNumberPairedDevicesSupported: boolean;
  numberOfPairedDevices: number;
  /** The band hasn't answered a switching yet. */
  isProcessing: boolean;
  /** It was on when the band last told, perhaps before this start. */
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
  isBleFeatureEnabled: boolean;
  /** Asks the band, and never rejects. It is another function once the feature is enabled. */
  fetchCurrentIsBroadcastingBle: () => Promise<void>;
  /**
   * Starts switching to the opposite. Always resolves to false, so that a switch doesn't move by
   * itself: it follows `isBroadcastingBle`. A failure is shown as a toast.
   */
  updateIsBroadcastingBle: (currentValue: boolean) => Promise<boolean>;
}

export const BleBroadcastSettingContext = createContext<BleBroadcastSetting>({
  ...unknownBroadcastState,
  isBleFeatureEnabled: false,
  fetchCurrentIsBroadcastingBle: async () => {},
  updateIsBroadcastingBle: async () => false,
});
