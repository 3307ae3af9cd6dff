/*
 * Shows a height in inches or centimeters, while callers give and receive meters. The unit system
 * selects a scale, which holds the range, the texts and both conversions, and NumberPicker does
 * the rest.
 */
import {
  centimetersToMeters,
  formatHeight,
  formatHeightVerbose,
  inchesToMeters,
  metersToCentimeters,
  metersToInches,
  type UnitTypeEnum,
} from '#ui/strings';

import { getString } from '../strings';
import { NumberPicker, type Scale } from './NumberPicker';
import type { ProfilePickerProps } from './ProfilePicker';

/** The default height in meters: 5 feet 7 inches. */
export const defaultHeight = 1.7;

interface RivuzeHeightPickerProps extends ProfilePickerProps {
  /** The unit system to show. By default, it's "imperial". Values are always in meters. */
  unitType?: UnitTypeEnum;
  /**
   * Null and 0 both show the default height.
   */
  selectedHeight?: number | null;
  onHeightPicked: (meters: number) => void;
}

/**
 * The two functions must be inverses, or a picked height would come back as another item.
 */
interface HeightScale extends Scale {
  fromMeters(meters: number): number;
  toMeters(value: number): number;
}

/**
 * The ends are excluded, so the last items are 107 inches and 274 centimeters. The scales are made
 * once, which lets NumberPicker keep its list of items between draws.
 */
const SCALES: Record<UnitTypeEnum, HeightScale> = {
  imperial: {
    first: 24,
    end: 108,
    format: (inches) => formatHeight(inches, 'inches'),
    speak: (inches) => formatHeightVerbose(inches, 'inches'),
    fromMeters: metersToInches,
    toMeters: inchesToMeters,
  },
  metric: {
    first: 60,
    end: 275,
    format: (centimeters) => formatHeight(centimeters, 'centimeters'),
    speak: (centimeters) => formatHeightVerbose(centimeters, 'centimeters'),
    fromMeters: metersToCentimeters,
    toMeters: centimetersToMeters,
  },
};

export function RivuzeHeightPicker({
  unitType = 'imperial',
  selectedHeight,
  onHeightPicked,
  ...props
}: RivuzeHeightPickerProps) {
  const scale = SCALES[unitType];

  // NumberPicker rounds the converted value: 1.7 meters is 66.93 inches and shows as 67, or 5 feet
  // 7 inches.
  return (
    <NumberPicker
      {...props}
      title={getString('height')}
      scale={scale}
      value={scale.fromMeters(selectedHeight || defaultHeight)}
      onPick={(value) => onHeightPicked(scale.toMeters(value))}
    />
  );
}
