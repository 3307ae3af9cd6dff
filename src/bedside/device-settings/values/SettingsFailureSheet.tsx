import { APIFailureBottomSheet, type SettingsErrorCode } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { useIsPageFocused } from '#core/navigation';
import { commonStrings } from '#ui/strings';

import { changeableSettings } from './changeableSettings';
import { settingsOfDevice, useKnownSettings, type SettingsFailure } from './settingsOfDevice';

const { getString } = bedsideLocalization;

function getErrorTitle({ code, setting }: SettingsFailure): string {
  switch (code) {
    case 'DEVICE_UNREACHABLE':
      return (
        getString('device_unreachable_error_title') +
        changeableSettings[setting].title.toLowerCase()
      );
    case 'NETWORK_UNAVAILABLE':
      return commonStrings.getString('no_internet_connection');
    case 'UNKNOWN':
      return getString('unexpected_error_text');
  }
}

const MESSAGES = {
  DEVICE_UNREACHABLE: getString('device_unreachable_error_text'),
  NETWORK_UNAVAILABLE: commonStrings.getString('no_internet_connection_help'),
  UNKNOWN: getString('unexpected_error_message'),
} satisfies Record<SettingsErrorCode, string>;

/**
 * Tells why a change wasn't accepted. Each page of a device's settings has it, and the one in front
 * shows it.
 */
export function SettingsFailureSheet({ deviceAccountId }: { deviceAccountId: string }) {
  const { failure } = useKnownSettings(deviceAccountId);
  const isInFront = useIsPageFocused();
  if (!failure || !isInFront) return null;

  return (
    <APIFailureBottomSheet
      title={getErrorTitle(failure)}
      errorMessage={MESSAGES[failure.code]}
      bottomButtonTitle={getString('error_bottom_sheet_button_text')}
      onClose={settingsOfDevice(deviceAccountId).dismissFailure}
    />
  );
}
