/*
 * Draws one option as a pressable row with a mark, its texts and an optional badge. The format
 * decides between checkbox and radio button, both for the picture and for the role that assistive
 * technology hears, so the two agree. Selection and rank come in as props, and a press goes
 * straight to onSelect without changing anything here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { QuestionFormat } from '#fitness-plan';
import {
  EmptyCheckbox,
  EmptyCheckboxDisabled,
  FilledCheckbox,
  FilledCheckboxDisabled,
  OffRadioButton,
  OffRadioButtonDisabled,
  OnRadioButton,
  OnRadioButtonDisabled,
} from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { extendsBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Badge } from './Badge';

interface OptionListItemProps {
  title: string;
  subtitle?: string;
  isSelected: boolean;
  isRecommended: boolean;
  /** The question's format, one of `QuestionFormat`. */
  format: string;
  /** The option's place in a ranking, from 1. */
  rank?: number;
  disabled: boolean;
  onSelect: () => void;
}

/**
 * In each pair the place is the selection: 0 is the picture for an unselected option, 1 for a
 * selected one.
 */
const CHECKBOXES = {
  usual: [EmptyCheckbox, FilledCheckbox],
  disabled: [EmptyCheckboxDisabled, FilledCheckboxDisabled],
} as const;
const RADIO_BUTTONS = {
  usual: [OffRadioButton, OnRadioButton],
  disabled: [OffRadioButtonDisabled, OnRadioButtonDisabled],
} as const;

/**
 * Other formats, unknown ones included, count as a choice of one and get radio buttons.
 */
const isOneOfSeveral = (format: string) =>
  format === QuestionFormat.MultiSelect || format === QuestionFormat.RankOrder;

function Mark({ format, isSelected, rank, disabled }: OptionListItemProps) {
  // A rank takes the place of the picture, whether or not the row is disabled. An option without
  // one falls through to its checkbox or radio button.
  if (rank !== undefined) {
    return (
      <View style={styles.rank}>
        <RivuzeText style={styles.rankText}>{rank}</RivuzeText>
      </View>
    );
  }
  // For example, a selected, disabled option of a single select takes RADIO_BUTTONS.disabled[1],
  // which is OnRadioButtonDisabled.
  const pictures = isOneOfSeveral(format) ? CHECKBOXES : RADIO_BUTTONS;
  const Picture = pictures[disabled ? 'disabled' : 'usual'][isSelected ? 1 : 0];
  return <Picture />;
}

/** An option that can be chosen. Keyboards and screen readers treat the row as one control. */
export function OptionListItem(props: OptionListItemProps) {
  const { title, subtitle, isSelected, isRecommended, format, rank, disabled, onSelect } = props;
  const recommended = isRecommended ? getString('recommended') : undefined;
  // This is the end of a string's key, not a text to show, so it has to match the names of the two
  // hint strings.
  const hint = isSelected ? 'checked' : 'unchecked';
  const isCheckbox = isOneOfSeveral(format);

  // The label joins what the row shows and leaves out missing parts: rank 2 and the title "Head"
  // alone give "2, Head".
  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: isCheckbox ? 'checkbox' : 'radio',
        accessibilityLabel: [rank?.toString(), title, subtitle, recommended]
          .filter(Boolean)
          .join(', '),
        accessibilityHint: isCheckbox
          ? getString(`default_checkmark_button_accessibility_hint_${hint}`)
          : undefined,
      })}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onSelect()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Mark {...props} />
      <View style={styles.texts}>
        <RivuzeText style={[styles.title, disabled && styles.disabled]}>{title}</RivuzeText>
        {!!subtitle && <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>}
        {recommended && <Badge text={recommended} />}
      </View>
    </Pressable>
  );
}

/**
 * Half of this is the radius that makes a rank's mark round. As it is only a minimum, the mark can
 * grow with larger text.
 */
const MARK_SIZE = 24;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingVertical: rivuzeSpacing.base,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: { flex: 1 },
  title: rivuzeFontsV2.medium,
  subtitle: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  disabled: { color: rivuzeColorsV2.secondaryText },
  rank: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: MARK_SIZE,
    minHeight: MARK_SIZE,
    borderRadius: MARK_SIZE / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  rankText: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.coreWhite },
});
