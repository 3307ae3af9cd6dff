import { Pressable, StyleSheet, View } from 'react-native';

import { IconWakeUpLight } from '#bedside/pictures';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { IcoToneSettings } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { AlarmListItem } from './alarmListItems';

const { getString } = alarmLocalization;

const ICON = { width: rivuzeSpacing.base, height: rivuzeSpacing.base };

interface AlarmRowProps {
  item: AlarmListItem;
  isWaiting: boolean;
  onPress: () => void;
  onSwitch: (isOn: boolean) => void;
}

/** A row with an alarm's time and kind. A press opens it. */
export function AlarmRow({ item, isWaiting, onPress, onSwitch }: AlarmRowProps) {
  const { time, timeDescriptor, alarmSchedule, alarmType, status, hasTone, hasLight } = item;
  const formattedTime = `${time} ${timeDescriptor}`;
  const description = [alarmSchedule, alarmType].filter(Boolean).join(' · ');
  // The switch's name includes more than the time, because two alarms may ring at the same time of
  // day.
  const switchName = getString('alarm_list_switch_accessibility_text', { formattedTime });
  const spoken = [
    formattedTime,
    description,
    hasTone && getString('alarm_list_has_sound'),
    hasLight && getString('alarm_list_has_light'),
  ];

  return (
    <View>
      <View style={styles.row}>
        <Pressable
          role="button"
          aria-label={spoken.filter(Boolean).join(', ')}
          onPress={onPress}
          style={({ pressed }) => [styles.alarm, pressed && styles.pressed]}
        >
          <View style={styles.what}>
            <View style={styles.when}>
              <RivuzeNumberLockup
                size="extraLarge"
                valueUnitPairs={[{ value: time, unit: timeDescriptor }]}
                valueTextStyle={!status && styles.offTime}
                unitTextStyle={!status && styles.offTime}
              />
              <View style={[styles.icons, !status && styles.offIcons]}>
                {hasTone && <IcoToneSettings {...ICON} />}
                {hasLight && <IconWakeUpLight {...ICON} />}
              </View>
            </View>
            {!!description && <RivuzeText style={styles.description}>{description}</RivuzeText>}
          </View>
        </Pressable>
        <RivuzeToggleSwitch
          accessibilityLabel={[switchName, description].filter(Boolean).join(', ')}
          value={status}
          allowForceUpdates
          loading={isWaiting}
          onValueChange={onSwitch}
        />
      </View>
      <RowLine />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: rivuzeSpacing.outsideGutter },
  alarm: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 72,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  what: { gap: rivuzeSpacing.tiny },
  // This color isn't any paler, because alarms that are off are read and opened too.
  offTime: { color: rivuzeColorsV2.secondaryText },
  icons: { flexDirection: 'row', gap: rivuzeSpacing.small },
  offIcons: { opacity: disabledOpacity },
  when: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
