import { StyleSheet, View } from 'react-native';

import { CheckmarkButton } from '#nutrition/parts';
import { AdherenceCheckboxEmpty, AdherenceCheckboxFilled } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { SurfaceButton } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

const MENU_ITEM_HEADER_TEST_ID = 'menu-item-header';
const MENU_ITEM_HEADER_ADHERENCE_BUTTON_TEST_ID = 'menu-item-header-adherence-button';

interface MenuItemHeaderProps {
  /** The type of the meal as a text, such as "Breakfast". */
  mealType: string;
  displayName: string;
  isAdherenceButtonPressed: boolean;
  isAdherenceButtonLoading: boolean;
  onPressAdherence: () => void;
  /** Whether to leave out the tick box, so that the name gets its place. */
  isInEditMode: boolean;
}

/**
 * The upper part of an item: the meal, which represents the whole item to a screen reader, and
 * whether it was eaten.
 */
export function MenuItemHeader({ displayName, isInEditMode, ...props }: MenuItemHeaderProps) {
  return (
    <View testID={MENU_ITEM_HEADER_TEST_ID} style={styles.header}>
      <SurfaceButton style={isInEditMode ? styles.wideTexts : styles.texts}>
        <RivuzeText style={styles.mealType}>{props.mealType}</RivuzeText>
        <RivuzeText style={styles.name} numberOfLines={2} ellipsizeMode="tail">
          {displayName}
        </RivuzeText>
      </SurfaceButton>
      {!isInEditMode && (
        <CheckmarkButton
          testID={MENU_ITEM_HEADER_ADHERENCE_BUTTON_TEST_ID}
          height={rivuzeSpacing.large}
          width={rivuzeSpacing.large}
          isSelected={props.isAdherenceButtonPressed}
          isLoading={props.isAdherenceButtonLoading}
          onPress={props.onPressAdherence}
          accessibilityLabel={displayName}
          emptyCheckbox={AdherenceCheckboxEmpty}
          filledCheckbox={AdherenceCheckboxFilled}
          selectedAccessibilityHint={getString(
            'menu_item_checkmark_button_accessibility_hint_checked',
          )}
          unselectedAccessibilityHint={getString(
            'menu_item_checkmark_button_accessibility_hint_unchecked',
          )}
          hitSlopOverride={TICK_SLOP}
        />
      )}
    </View>
  );
}

/**
 * The touch area of the tick box. The options buttons of this meal and the one before are close
 * below and above.
 */
const TICK_SLOP = {
  top: minTouchSize - rivuzeSpacing.large - rivuzeSpacing.tiny,
  bottom: rivuzeSpacing.tiny,
  left: rivuzeSpacing.medium,
  right: rivuzeSpacing.base,
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  texts: { flexShrink: 1, maxWidth: '80%' },
  wideTexts: { flexShrink: 1, maxWidth: '100%' },
  mealType: {
    ...rivuzeFontsV2.labelText,
    color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
  },
  name: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark },
});
