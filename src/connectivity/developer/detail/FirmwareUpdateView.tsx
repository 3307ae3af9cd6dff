/*
 * Shows the state of a firmware update and offers to check for one or to start it. Both buttons go
 * through `band.ask`, with the prefix for the error message, while the progress arrives separately
 * in the `update` prop.
 */
import { View } from 'react-native';

import { Connectivity, type Accessory } from '#connectivity/accessory';
import type { FirmwareUpdateState } from '#native';
import { RivuzeText } from '#ui/text';

import { showAlert } from '../parts/alerts';
import { ConnectivityDebugButton } from '../parts/ConnectivityDebugButton';
import { Scroller } from '../parts/PlainPage';
import type { DebugBand } from '../parts/useDebugBand';

export interface FirmwareUpdate {
  state: FirmwareUpdateState;
  /** The progress from 0 to 1. */
  progress?: number;
}

/**
 * A missing result means that there is no update, which is reported as an answer and not as an
 * error.
 */
async function checkForUpdate(band: Accessory) {
  const firmware = await Connectivity.checkForAvailableDeviceFirmwareUpdate(band);
  showAlert(
    firmware
      ? `Version ${firmware.versionName} firmware update is available`
      : 'No firmware update is currently available',
  );
}

/**
 * The alert speaks of the start alone. How the update goes on is seen through `update`.
 */
async function startUpdate(band: Accessory) {
  await Connectivity.performOnDemandDeviceFirmwareUpdate(band);
  showAlert('Firmware update initiated...');
}

export function FirmwareUpdateView({ band, update }: { band: DebugBand; update: FirmwareUpdate }) {
  // An update without progress counts as 0%. Rounding hides floating-point remainders: 0.29 times
  // 100 is slightly below 29 but shows as 29%.
  const { state, progress = 0 } = update;

  return (
    <>
      <Scroller>
        {band.accessoryStatus === 'Connected' ? (
          <View>
            <RivuzeText>Firmware Update State: {state}</RivuzeText>
            <RivuzeText>Firmware Update Progress: {Math.round(progress * 100)}%</RivuzeText>
          </View>
        ) : (
          <RivuzeText>The band is not connected.</RivuzeText>
        )}
      </Scroller>
      <ConnectivityDebugButton
        text="Check for Update"
        onTap={() => void band.ask('Error while checking for update:', checkForUpdate)}
      />
      <ConnectivityDebugButton
        text="Update Firmware"
        onTap={() => void band.ask('Error while performing update:', startUpdate)}
      />
    </>
  );
}
