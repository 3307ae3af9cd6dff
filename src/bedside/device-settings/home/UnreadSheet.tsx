import { useReducer, useState } from 'react';

import { Endpoint, useDeviceSettings } from '#bedside/alarms';
import { APIFailureBottomSheet } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { networkStatusSubject } from '#platform/utilities';
import { commonStrings } from '#ui/strings';

import { useKnownSettings } from '../values/settingsOfDevice';
import { areLightsUnread, type BedsideDevice } from './loadDevice';

const { getString } = bedsideLocalization;

/** Which values are unknown. Last known ones aren't among them. */
function useUnread(device: BedsideDevice) {
  const lights = useDeviceSettings(Endpoint.of(device));
  const { areRead } = useKnownSettings(device.details?.deviceAccountId ?? '');
  if (lights && !areLightsUnread(lights.unread)) return areRead ? undefined : 'settings';
  return areRead ? 'lights' : 'all';
}

interface UnreadSheetProps {
  device: BedsideDevice;
  /** Whether something couldn't be read this time. */
  hasFailed: boolean;
}

/** Tells once which values are missing on the page. */
export function UnreadSheet({ device, hasFailed }: UnreadSheetProps) {
  const unread = useUnread(device);
  const [isTold, close] = useReducer(() => true, false);
  return hasFailed && unread && !isTold ? <Unread parts={unread} onClose={close} /> : null;
}

interface UnreadProps {
  parts: NonNullable<ReturnType<typeof useUnread>>;
  onClose: () => void;
}

function Unread({ parts, onClose }: UnreadProps) {
  // Whether the phone was offline at the failure. The network may be back while somebody reads
  // this.
  const [isOffline] = useState(() => networkStatusSubject.value?.isInternetReachable === false);
  return (
    <APIFailureBottomSheet
      title={
        isOffline
          ? commonStrings.getString('no_internet_connection')
          : getString('unexpected_error_text')
      }
      errorMessage={getString(isOffline ? 'settings_unread_offline' : 'settings_unread', {
        parts: getString(`settings_unread_${parts}`),
      })}
      bottomButtonTitle={getString('error_bottom_sheet_button_text')}
      onClose={onClose}
    />
  );
}
