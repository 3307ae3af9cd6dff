/*
 * Renders one bedroom reading as an icon and a number that open the detail page together. The
 * biometric picks the icon and the page, and the value is formatted once, for both the eye and the
 * screen reader. A room temperature of 21 is spoken as "Room temperature, 69.8 °F" where
 * Fahrenheit is in use.
 */
import { Pressable, StyleSheet } from 'react-native';

import { createRelativeTimeWindow, type RelativeTime } from '#platform/relative-time';
import { RivuzeNumberLockup } from '#ui/numbers';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { IconBrightness, IconHumidity, IconTemperature } from '../../../pictures';
import {
  biometricPageTitle,
  createBiometricLockupAccessibilityLabel,
  createSleepSummaryLockupProps,
  openDetailPage,
} from '../../figures';

/**
 * A reading added to the row needs an entry here too, as this table sets which biometrics the
 * component accepts.
 */
const READINGS = {
  RoomTemperature: { Icon: IconTemperature, detail: 'roomTemperature' },
  RoomHumidity: { Icon: IconHumidity, detail: 'roomHumidity' },
  AmbientLightLevel: { Icon: IconBrightness, detail: 'ambientLightLevel' },
} as const;

interface SleepLandingEnvironmentSummaryRowBiometricsProps {
  biometric: keyof typeof READINGS;
  value: number | null;
  relativeTime: RelativeTime;
}

/** A reading of the bedroom, which opens its own page. */
export function SleepLandingEnvironmentSummaryRowBiometrics({
  biometric,
  value,
  relativeTime,
}: SleepLandingEnvironmentSummaryRowBiometricsProps) {
  const { Icon, detail } = READINGS[biometric];
  const lockup = createSleepSummaryLockupProps(value, biometric);
  // The label reuses the first formatted pair, so it speaks the same number and unit as the lockup
  // shows.
  const [pair] = lockup.valueUnitPairs;
  const spoken = createBiometricLockupAccessibilityLabel(value, biometric, pair);

  return (
    <Pressable
      testID={`touchable-${biometric}`}
      role="button"
      aria-label={`${biometricPageTitle(detail)}, ${spoken}`}
      onPress={() => openDetailPage(detail, createRelativeTimeWindow(relativeTime))}
      style={({ pressed }) => [styles.reading, pressed && styles.pressed]}
    >
      <Icon width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeNumberLockup testID="lockup" size="medium" {...lockup} />
    </Pressable>
  );
}

/**
 * Can stand below the component, which reads it only when it renders.
 */
const ICON_SIZE = rivuzeSpacing.medium;

/**
 * The minimum sizes keep a short reading, such as a single digit with its icon, large enough to
 * touch.
 */
const styles = StyleSheet.create({
  reading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    minWidth: minTouchSize,
    minHeight: minTouchSize,
  },
  pressed: { opacity: 0.6 },
});
