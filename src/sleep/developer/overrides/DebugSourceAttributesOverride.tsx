import {
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
} from '#connectivity/devices';

import {
  useDebugSourceAttributesOverrides,
  type DebugSourceAttributesOverrideState,
} from '../../data/summary';
import { DebugChoice } from './DebugChoice';

const device = (label: string, deviceTypeId: string) =>
  ({ label, override: { type: 'device', deviceTypeId } }) as const;

const CHOICES: readonly { label: string; override: DebugSourceAttributesOverrideState }[] = [
  { label: 'No Overrides', override: { type: 'no-override' } },
  { label: 'Unknown', override: { type: 'unknown' } },
  device('Device One', OrvelBandDeviceType),
  device('Device Two', OrvelVistelDeviceType),
  device('QZV', OrvelSolvyDeviceType),
];

/** Which device a night seems to come from. */
export function DebugSourceAttributesOverride() {
  const [current, setOverride] = useDebugSourceAttributesOverrides();
  return (
    <DebugChoice
      testID="picker"
      title="Source Attributes"
      choices={CHOICES}
      current={current}
      onChoose={setOverride}
    />
  );
}
