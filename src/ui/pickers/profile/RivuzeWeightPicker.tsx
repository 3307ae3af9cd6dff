/*
 * Shows a weight in pounds or kilograms, while callers give and receive kilograms. The unit system
 * selects a scale, and NumberPicker draws its whole numbers.
 */
import {
  formatWeight,
  formatWeightVerbose,
  kilogramsToPounds,
  platformLocalization,
  poundsToKilograms,
  type UnitTypeEnum,
} from '#ui/strings';

import { NumberPicker, type Scale } from './NumberPicker';
import type { ProfilePickerProps } from './ProfilePicker';

/** The default weight in kilograms. */
export const defaultWeight = 70;

interface RivuzeWeightPickerProps extends ProfilePickerProps {
  /** The unit system to show. By default, it's "imperial". Values are always in kilograms. */
  unitType?: UnitTypeEnum;
  selectedWeight?: number | null;
  onWeightPicked: (kilograms: number) => void;
}

interface WeightScale extends Scale {
  /**
   * The value shown while no weight is given, in the scale's own unit. It isn't converted from
   * `defaultWeight`: 70 kilograms would show as 154 pounds, not 150.
   */
  usual: number;
  fromKilograms(kilograms: number): number;
  toKilograms(value: number): number;
}

const SCALES: Record<UnitTypeEnum, WeightScale> = {
  imperial: {
    first: 50,
    end: 1000,
    usual: 150,
    format: (pounds) => formatWeight(pounds, 'imperial'),
    speak: (pounds) => formatWeightVerbose(pounds, 'imperial'),
    fromKilograms: kilogramsToPounds,
    toKilograms: poundsToKilograms,
  },
  metric: {
    first: 20,
    end: 450,
    usual: defaultWeight,
    format: (kilograms) => formatWeight(kilograms, 'metric'),
    speak: (kilograms) => formatWeightVerbose(kilograms, 'metric'),
    // The scale is already in kilograms, so nothing is converted. A weight of 70.5 still shows as
    // 71, because NumberPicker rounds.
    fromKilograms: (kilograms) => kilograms,
    toKilograms: (kilograms) => kilograms,
  },
};

export function RivuzeWeightPicker({
  unitType = 'imperial',
  selectedWeight,
  onWeightPicked,
  ...props
}: RivuzeWeightPickerProps) {
  const scale = SCALES[unitType];
  // Unlike in the height picker, 0 counts as a given weight. It's below the range, so NumberPicker
  // adds it as the first item. NaN and infinite values fall back to the usual weight.
  const isGiven = selectedWeight != null && Number.isFinite(selectedWeight);

  return (
    <NumberPicker
      {...props}
      title={platformLocalization.getString('settings_profile_weight')}
      scale={scale}
      value={isGiven ? scale.fromKilograms(selectedWeight) : scale.usual}
      onPick={(value) => onWeightPicked(scale.toKilograms(value))}
    />
  );
}
