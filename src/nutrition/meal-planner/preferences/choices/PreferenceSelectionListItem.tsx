import { Pressable, StyleSheet } from 'react-native';

import { EmptyCheckbox, FilledCheckbox, OffRadioButton, OnRadioButton } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const PREFERENCE_SELECTION_BUTTON = 'preference-selection-button';

interface PreferenceSelectionListItemProps {
  title: string;
  isSelected: boolean;
  isSingleChoice: boolean;
  onSelect: () => void;
}

function Mark({ isSelected, isSingleChoice }: PreferenceSelectionListItemProps) {
  if (isSingleChoice) return isSelected ? <OnRadioButton /> : <OffRadioButton />;
  return isSelected ? <FilledCheckbox /> : <EmptyCheckbox />;
}

/** One answer. A screen reader announces it as a check box, even if only one can be chosen. */
export function PreferenceSelectionListItem(props: PreferenceSelectionListItemProps) {
  const { title, isSelected, onSelect } = props;

  return (
    <Pressable
      testID={`${PREFERENCE_SELECTION_BUTTON}-${title}`}
      role="checkbox"
      aria-label={title}
      aria-checked={isSelected}
      accessibilityHint={getString(
        isSelected
          ? 'default_checkmark_button_accessibility_hint_checked'
          : 'default_checkmark_button_accessibility_hint_unchecked',
      )}
      onPress={onSelect}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.title}>{title}</RivuzeText>
      <Mark {...props} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  title: { ...rivuzeFontsV2.base, flex: 1, color: rivuzeColorsV2.coreDark },
});
