import Check from 'lucide-react-native/icons/check';
import { Pressable, StyleSheet } from 'react-native';

import { wrapSvgWithColor } from '#ui/icons';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

interface BraskCheckboxProps {
  selected: boolean;
  disabled?: boolean;
  onPress?: (selected: boolean) => void;
}

const CheckMark = wrapSvgWithColor(Check, rivuzeColorsV2.coreWhite);
const CHECK_MARK_SIZE = 17;

/** The check box is only for fingers: screen readers and keyboards use the row around it. */
export const BraskCheckbox = ({ selected, disabled = false, onPress }: BraskCheckboxProps) => (
  <Pressable
    testID="brask-checkbox"
    accessible={false}
    aria-hidden
    tabIndex={-1}
    disabled={disabled || !onPress}
    hitSlop={rivuzeSpacing.base}
    onPress={() => onPress?.(!selected)}
    style={[
      styles.box,
      disabled && styles.disabled,
      selected && (disabled ? styles.selectedDisabled : styles.selected),
    ]}
  >
    {selected && <CheckMark width={CHECK_MARK_SIZE} height={CHECK_MARK_SIZE} />}
  </Pressable>
);

const active = selectV2ColorFromKeyForMireoLite('coreDark', 'brand600');
const inactive = selectV2ColorFromKeyForMireoLite('core400', 'core500');

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rivuzeSpacing.medium,
    height: rivuzeSpacing.medium,
    borderWidth: 2,
    borderRadius: cornerRadius,
    borderColor: selectV2ColorFromKeyForMireoLite('core800', 'core700'),
  },
  disabled: { borderColor: inactive },
  selected: { borderColor: active, backgroundColor: active },
  selectedDisabled: { borderColor: inactive, backgroundColor: inactive },
});
