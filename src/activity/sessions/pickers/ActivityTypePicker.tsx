import { Pressable, StyleSheet, View } from 'react-native';

import {
  ACTIVITY_SESSION_DETAILS_SUBTYPES,
  mapSessionSubtypeToCarouselActivityName as nameOf,
} from '#activity/data';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { activityLocalization } from '#activity/strings';
import type { SessionSubtype } from '#platform/health-data';
import { createTestIDProp, extendsBaseProps } from '#ui/base';
import { RivuzeRadioButton } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = activityLocalization;

const MOST_COMMON = ['Running', 'Walking', 'Cycling', 'Yoga', 'Weightlifting'] as const;

/** Lists the types: the most common ones, then the others by name, and "Other" at the end. */
function listTypes(): SessionSubtype[] {
  const byName = [...ACTIVITY_SESSION_DETAILS_SUBTYPES].sort((a, b) =>
    nameOf(a).localeCompare(nameOf(b)),
  );
  return [...new Set([...MOST_COMMON, ...byName]), 'Other'];
}

interface ActivityTypePickerProps {
  activitySelected?: SessionSubtype;
  /** Called for each choice, even if that type was chosen already. */
  onItemSelected: (type: SessionSubtype) => void;
  inErrorState?: boolean;
  testID?: string;
}

/** A list of types for a sheet. It doesn't scroll by itself. */
export function ActivityTypePicker(props: ActivityTypePickerProps) {
  return (
    <View
      role="radiogroup"
      aria-label={getString('new_activity_type')}
      {...createTestIDProp(props.testID)}
    >
      {props.inErrorState && (
        <RivuzeText role="alert" style={styles.error}>
          {getString('new_activity_type_missing')}
        </RivuzeText>
      )}
      {listTypes().map((type) => {
        const Thumbnail = mapSessionSubtypeToThumbnail(type);
        const isSelected = type === props.activitySelected;
        return (
          <Pressable
            key={type}
            {...extendsBaseProps({ accessibilityRole: 'radio', accessibilityLabel: nameOf(type) })}
            aria-checked={isSelected}
            onPress={() => props.onItemSelected(type)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Thumbnail width={rivuzeSpacing.xl} />
            <RivuzeText style={styles.name}>{nameOf(type)}</RivuzeText>
            <RivuzeRadioButton selected={isSelected} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  error: {
    ...rivuzeFontsV2.small,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.tropical500,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  name: { ...rivuzeFontsV2.medium, flex: 1 },
});
