import type { StyleProp, TextStyle } from 'react-native';

import { useNextAlarmText } from '#bedside/alarms';
import type { DeviceIdentifier } from '#connectivity/devices';
import { RivuzeHeaderSubHeaderText } from '#ui/headers';

import { useIsSyncing } from './deviceStates';

interface NextAlarmTextProps {
  deviceIdentifier: DeviceIdentifier;
  useUpperCase?: boolean;
  textStyleOverride?: StyleProp<TextStyle>;
}

/** When the next alarm rings. Empty during a sync, which may change the alarms. */
export function NextAlarmText(props: NextAlarmTextProps) {
  const text = useNextAlarmText(props.deviceIdentifier);

  return (
    <RivuzeHeaderSubHeaderText
      title={useIsSyncing() ? '' : text}
      upperCaseTitle={props.useUpperCase ?? false}
      numberOfLines={1}
      style={props.textStyleOverride}
    />
  );
}
