/*
 * Lets a developer make up battery readings and see what gets recorded for them. The page holds
 * the next reading's level, status and way of sending, while `useBatteryReadings` does the
 * reporting and supplies the recorded values. After an immediate send the hook refreshes those
 * values, so the first list item shows the outcome.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzeListItem, RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ButtonRow } from '../parts/ButtonRow';
import { useBatteryReadings } from './useBatteryReadings';

/**
 * Both the upper limit of the target and the scale sent with it, which makes the target a
 * percentage.
 */
const FULL = 100;
/**
 * The target starts at 50 and the other buttons set 0 or 100, so it stays a multiple of 5 and the
 * arrows land exactly on both limits.
 */
const STEP = 5;

const STATUSES = ['UNKNOWN', 'CHARGING', 'DISCHARGING', 'FULL'] as const;

/**
 * Readings with a level and a scale. Some scales aren't 100, and the last one is from a band that
 * doesn't know its level.
 */
const FIXED_READINGS = [
  [1, 10],
  [128, 255],
  [255, 255],
  [0, 0],
] as const;

/**
 * Each call makes a new object, so the selected option equals an entry of the list by value, not
 * by identity.
 */
const toOption = (value: (typeof STATUSES)[number]) => ({ name: value, value });

export default function BatteryLevelDebugPage() {
  const { level, scale, refresh, sendNow, sendInBackground } = useBatteryReadings();
  const [target, setTarget] = useState(50);
  const [status, setStatus] = useState(toOption('FULL'));
  const [isDeferred, setDeferred] = useState(false);

  // The fixed readings come through here too, so they also carry the chosen status and follow the
  // background switch. With the switch on, pressing "128/255" replaces a waiting reading instead
  // of sending a second one.
  function send(batteryLevel: number, batteryScale: number) {
    (isDeferred ? sendInBackground : sendNow)({
      batteryLevel,
      batteryScale,
      batteryStatus: status.value,
    });
  }

  return (
    <RivuzeNavigationScrollingChildPage title="Battery events">
      <RivuzeListItem
        name={`Level ${level}, scale ${scale}`}
        description="As recorded. A test band has taken the paired band’s place."
        rightButton={{ title: 'Update', onPress: () => void refresh() }}
      />
      <SettingSection title="Next reading">
        <View style={styles.controls}>
          <RivuzeText style={styles.target}>{target}%</RivuzeText>
          <ButtonRow
            buttons={[
              ['0', () => setTarget(0)],
              ['←', () => setTarget(Math.max(0, target - STEP))],
              ['→', () => setTarget(Math.min(FULL, target + STEP))],
              ['100', () => setTarget(FULL)],
            ]}
          />
          <RivuzeRadioPicker
            options={STATUSES.map(toOption)}
            selectedOption={status}
            onSelectionChange={setStatus}
          />
        </View>
        <RivuzeListItemToggle
          name="Send in the background"
          value={isDeferred}
          onValueChange={setDeferred}
        />
        <View style={styles.controls}>
          <ButtonRow buttons={[['Send', () => send(target, FULL)]]} />
          <ButtonRow
            buttons={FIXED_READINGS.map(([part, whole]) => [
              `${part}/${whole}`,
              () => send(part, whole),
            ])}
          />
        </View>
      </SettingSection>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  controls: {
    gap: rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  target: { ...rivuzeFontsV2.numberLarge, textAlign: 'center' },
});
