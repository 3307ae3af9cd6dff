/*
 * Shows a header that can be pressed and, while the card is open, the children below it. The open
 * state belongs to the card itself: a press logs the tap and flips the state, and an effect then
 * turns the arrow to match.
 */
import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Pressable, StyleSheet, useAnimatedValue, View } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { IconArrowDown } from '#ui/icons';
import { easeTo } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeDurations, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { logTap } from './logTap';

export type ActivitySessionDropdownCardProps = PropsWithChildren<{
  /** The card's id in analytics. */
  cardId: string;
  /**
   * Serves as the visible header and as the button's accessible name.
   */
  label: string;
  /**
   * Read at the first render. A later change of it doesn't open or close the card.
   */
  defaultOpen: boolean;
}>;

/** A card that opens and closes. */
export function ActivitySessionDropdownCard(props: ActivitySessionDropdownCardProps) {
  const { cardId, label, defaultOpen, children } = props;
  const [isOpen, setIsOpen] = useState(defaultOpen);
  // 0 is closed and 1 is open, which the arrow shows as 0 and 180 degrees. It starts at its
  // target, so nothing turns when the card appears.
  const turn = useAnimatedValue(defaultOpen ? 1 : 0);
  useEffect(() => {
    easeTo(turn, isOpen ? 1 : 0, rivuzeDurations.press).start();
  }, [turn, isOpen]);

  function toggle() {
    // isOpen is still the state before the press, so a press on an open card is logged as 'close'.
    logTap({
      eventId: `activity_session_dropdown_${isOpen ? 'close' : 'open'}_click`,
      objectName: 'card_id',
      objectValue: cardId,
    });
    setIsOpen(!isOpen);
  }

  // The children are unmounted when the card closes, so they lose their own state and start anew
  // at the next opening.
  return (
    <View testID="activity-dropdown-card" style={styles.card}>
      <Pressable
        {...extendsBaseProps({ accessibilityRole: 'button', accessibilityLabel: label })}
        aria-expanded={isOpen}
        onPress={toggle}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.label}>{label}</RivuzeText>
        <Animated.View
          style={{
            transform: [
              { rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] }) },
            ],
          }}
        >
          <IconArrowDown />
        </Animated.View>
      </Pressable>
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core400 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  label: { ...rivuzeFontsV2.h4, flex: 1, color: rivuzeColorsV2.brand700 },
});
