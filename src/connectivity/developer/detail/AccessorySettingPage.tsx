/*
 * Edits the profile that is sent to a band. `useProfileEditor` holds the profile and the typed
 * heart rate, and this component translates between its values and those of the pickers. Picking a
 * value only calls `edit`, and the button at the end calls `send`.
 */
import { StyleSheet, View } from 'react-native';

import { OrvelDeviceName, type Accessory } from '#connectivity/accessory';
import { DeviceLocationV1, GenderV1 } from '#connectivity/settings';
import { BodySide, Sex } from '#platform/health-data';
import { RivuzeButtonTextStandard, RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeDeveloperTextField } from '#ui/pages';
import {
  RivuzeBandHandSelector,
  RivuzeBirthYearPicker,
  RivuzeGenderPicker,
  RivuzeHeightPicker,
  RivuzeWeightPicker,
} from '#ui/pickers';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { Scroller } from '../parts/PlainPage';
import { useProfileEditor } from './useProfileEditor';

/**
 * Read in both directions: directly when the person picks, and by searching for the matching key
 * when the profile is shown. Two keys with the same value would make the second one impossible to
 * show as selected.
 */
const GENDERS = { [Sex.Female]: GenderV1.GENDER_FEMALE, [Sex.Male]: GenderV1.GENDER_MALE };

/**
 * Works as `GENDERS` does: picking "Left" edits the location to the left wrist, and a profile with
 * that location selects "Left" again.
 */
const WRISTS = {
  Left: DeviceLocationV1.DEVICE_LOCATION_LEFT_WRIST,
  Right: DeviceLocationV1.DEVICE_LOCATION_RIGHT_WRIST,
};

export function AccessorySettingPage({ accessory }: { accessory?: Accessory }) {
  // Without a profile the empty object leaves each field undefined. The searches then match
  // nothing, and the pickers get no selection.
  const { userProfile: profile = {}, edit, ...editor } = useProfileEditor(accessory);
  // The stored figure, or a hint in its place, is shown until something is typed. Focusing the
  // field types an empty text, which `??` keeps as it isn't null or undefined. So a stored 60
  // disappears on focus and doesn't come back by itself when the field is left empty.
  const heartRate = profile.restingHeartRateBeatsPerMinute?.value ?? 'insert BPM here';

  return (
    <Scroller>
      <RivuzeBirthYearPicker
        showHeaderText
        selectedBirthYear={profile.birthYear?.value}
        onBirthYearPicked={(value) => edit({ birthYear: { value } })}
      />
      <RivuzeBandHandSelector
        deviceType={OrvelDeviceName.unknown}
        selectedHand={Object.values(BodySide).find(
          (side) => WRISTS[side] === profile.deviceLocation,
        )}
        onSelect={(side) => edit({ deviceLocation: WRISTS[side] })}
      />
      <RivuzeGenderPicker
        showHeaderText
        selectedGender={Object.values(Sex).find((sex) => GENDERS[sex] === profile.gender)}
        onGenderPicked={(sex) => edit({ gender: GENDERS[sex] })}
      />
      <RivuzeHeightPicker
        showHeaderText
        selectedHeight={profile.heightMeters?.value}
        onHeightPicked={(value) => edit({ heightMeters: { value } })}
      />
      <View style={styles.row}>
        <RivuzeText style={styles.label}>Resting heart rate BPM: </RivuzeText>
        <View style={styles.field}>
          <RivuzeDeveloperTextField
            label="Resting heart rate BPM"
            inputMode="numeric"
            value={editor.typedHeartRate ?? String(heartRate)}
            onFocus={() => editor.typeHeartRate('')}
            onChangeText={editor.typeHeartRate}
          />
        </View>
      </View>
      <RivuzeWeightPicker
        showHeaderText
        selectedWeight={profile.weightKilograms?.value}
        onWeightPicked={(value) => edit({ weightKilograms: { value } })}
      />
      <View style={styles.row}>
        <RivuzeText style={styles.label}>Option: deliver on reconnect </RivuzeText>
        <RivuzeToggleSwitch
          accessibilityLabel="Deliver on reconnect"
          value={editor.deliverOnReconnect}
          onValueChange={editor.setDeliverOnReconnect}
        />
      </View>
      <RivuzeButtonTextStandard
        title="Update settings"
        onPress={editor.send}
        testID="accessory-settings-update-button"
      />
    </Scroller>
  );
}

/**
 * The label takes the width that the field's 45% and the gap leave over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  label: { flex: 1 },
  field: { width: '45%' },
});
