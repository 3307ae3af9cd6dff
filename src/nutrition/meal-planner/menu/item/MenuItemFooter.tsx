import { Pressable, StyleSheet, View } from 'react-native';

import { NutritionImage } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { IcoOverflow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getDurationStrings } from './getDurationStrings';

interface MenuItemFooterProps {
  /** The address of the provider's logo. */
  logoUrl: string;
  /** The meal's name. */
  displayName: string;
  totalTimeInMinutes?: number;
  onPressOverflow: () => void;
  /** Whether to leave out the options button. */
  isInEditMode: boolean;
}

/**
 * The lower part of an item: the recipe's provider and duration, and the button for the meal's
 * options.
 */
export function MenuItemFooter({ logoUrl, totalTimeInMinutes, ...props }: MenuItemFooterProps) {
  return (
    <View style={styles.footer}>
      <NutritionImage height={SIZE} width={SIZE} cardImageUrl={logoUrl} />
      <RivuzeText style={styles.time}>
        {totalTimeInMinutes !== undefined && getDurationStrings(totalTimeInMinutes * ONE_MINUTE_MS)}
      </RivuzeText>
      {!props.isInEditMode && (
        <Pressable
          testID="overflow-indicator"
          role="button"
          aria-label={getString('menu_item_overflow_accessibility_label', {
            name: props.displayName,
          })}
          onPress={props.onPressOverflow}
          hitSlop={OVERFLOW_SLOP}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <IcoOverflow width={SIZE} height={SIZE} color={rivuzeColorsV2.core800} />
        </Pressable>
      )}
    </View>
  );
}

const { tiny, small, medium } = rivuzeSpacing;
const SIZE = medium;
/** The button's touch area. With more height, it would reach the meal's tick box. */
const OVERFLOW_HEIGHT_SLOP = (minTouchSize - SIZE) / 2;
const OVERFLOW_SLOP = {
  top: OVERFLOW_HEIGHT_SLOP,
  bottom: OVERFLOW_HEIGHT_SLOP,
  left: medium + tiny,
  right: medium,
};

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: small },
  time: { ...rivuzeFontsV2.tiny, flex: 1, color: rivuzeColorsV2.core800 },
  pressed: { opacity: disabledOpacity },
});
