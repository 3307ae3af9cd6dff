import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { NativePicker } from '#native/picker';
import { range } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ActivityTotalTime } from '../ActivityValues';
import { TOTAL_TIME_UNITS } from '../form/entryTexts';

const HIGHEST = { hours: 24, minutes: 59, seconds: 59 };

interface TotalTimeWheelsProps {
  total: ActivityTotalTime;
  onChange: (total: ActivityTotalTime) => void;
}

export function TotalTimeWheels({ total, onChange }: TotalTimeWheelsProps) {
  return (
    <View style={styles.wheels}>
      {TOTAL_TIME_UNITS.map((unit) => {
        const name = activityLocalization.getString(`new_activity_${unit}`);
        const shown = Math.floor(total[unit]);
        // Recorded sessions may be longer than a day.
        const values = range(0, Math.max(HIGHEST[unit], shown) + 1);
        return (
          <View key={unit} style={styles.column}>
            <RivuzeText style={styles.name}>{name}</RivuzeText>
            <NativePicker
              accessibilityLabel={name}
              prompt={name}
              items={values.map((value) => ({ value, label: String(value) }))}
              selectedValue={shown}
              onValueChange={(value) => onChange({ ...total, [unit]: value })}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: rivuzeSpacing.small },
  column: { flex: 1, gap: rivuzeSpacing.tiny },
  name: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
