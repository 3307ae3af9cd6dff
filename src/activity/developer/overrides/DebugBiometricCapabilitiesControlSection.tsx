/*
 * Lets developers choose which biometric data is omitted. The name of a treatment doubles as its
 * option's `value`, by which the present override finds its option again.
 */
import { useDebugOverrideActivityBiometrics, type BiometricsOverride } from '#activity/data';

import { NO_OVERRIDES, OverrideSection, type OverrideOption } from './OverrideSection';

/**
 * Without `as const` the names would widen to `string`, and the overrides made from them would
 * lose their exact types.
 */
const TREATMENTS = [
  ['OmitAllBiometricData', 'Omit all biometric data'],
  ['OmitNullBiometricData', 'Omit null biometric data'],
] as const;

const OPTIONS: OverrideOption<BiometricsOverride>[] = [
  NO_OVERRIDES,
  ...TREATMENTS.map(([dataTreatment, name]) => ({
    name,
    value: dataTreatment,
    testID: `override-${dataTreatment}`,
    override: { type: 'Available', dataTreatment } as const,
  })),
];

export function DebugBiometricCapabilitiesControlSection() {
  const { biometricsOverride: current, setBiometricsOverride } =
    useDebugOverrideActivityBiometrics();

  // An override that isn't `Available` is found by its type, as `NoOverrides` is both the type and
  // the `value` of the first option.
  return (
    <OverrideSection
      name="Override biometric data values"
      options={OPTIONS}
      selected={current.type === 'Available' ? current.dataTreatment : current.type}
      onSelect={setBiometricsOverride}
    />
  );
}
