import { type Insets, Pressable } from 'react-native';

import { EmptyCheckbox, FilledCheckbox } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import type { Picture } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';

import { getButtonHitSlopRect } from '../measures';
import { NutritionImage } from './NutritionImage';

interface CheckmarkButtonProps {
  isSelected: boolean;
  height: number;
  width: number;
  onPress: () => void;
  /** Whether the button shows a spinner and ignores presses. */
  isLoading?: boolean;
  testID: string;
  /** The name of what the button ticks. */
  accessibilityLabel?: string;
  /** The picture of an empty box. It's only used together with that of a full one. */
  emptyCheckbox?: string | Picture;
  filledCheckbox?: string | Picture;
  selectedAccessibilityHint?: string;
  unselectedAccessibilityHint?: string;
  hitSlopOverride?: Insets;
}

export function CheckmarkButton({
  isSelected,
  height,
  width,
  onPress,
  isLoading = false,
  testID,
  accessibilityLabel,
  emptyCheckbox,
  filledCheckbox,
  selectedAccessibilityHint = getString('default_checkmark_button_accessibility_hint_checked'),
  unselectedAccessibilityHint = getString('default_checkmark_button_accessibility_hint_unchecked'),
  hitSlopOverride,
}: CheckmarkButtonProps) {
  const [empty, filled] =
    emptyCheckbox && filledCheckbox
      ? [emptyCheckbox, filledCheckbox]
      : [EmptyCheckbox, FilledCheckbox];

  return (
    <Pressable
      testID={`${testID}_checkmark_button`}
      role="checkbox"
      aria-label={accessibilityLabel}
      aria-checked={isSelected}
      aria-busy={isLoading}
      accessibilityHint={isSelected ? selectedAccessibilityHint : unselectedAccessibilityHint}
      disabled={isLoading}
      onPress={onPress}
      hitSlop={hitSlopOverride ?? getButtonHitSlopRect(height, width)}
    >
      {isLoading ? (
        <RivuzeActivityIndicator size={Math.min(height, width)} />
      ) : (
        <NutritionImage height={height} width={width} cardImageUrl={isSelected ? filled : empty} />
      )}
    </Pressable>
  );
}
