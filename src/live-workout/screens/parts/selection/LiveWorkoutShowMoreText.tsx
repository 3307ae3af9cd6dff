/*
 * Draws a centred link with a caret that asks the parent to open the full list of activities. It
 * doesn't know whether the list is open, it just passes the press on.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Pressable, StyleSheet } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, minTouchSize, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/**
 * The icon is wrapped once, outside the component. Wrapping it while drawing would give a new
 * component type each time, and React would mount the icon again.
 */
const IconCaretDown = wrapSvgWithColor(ChevronDown, rivuzeColorsV2.coreWhite, { size: 22 });

interface LiveWorkoutShowMoreTextProps {
  toggleActivityListModalVisible: () => void;
}

export function LiveWorkoutShowMoreText(props: LiveWorkoutShowMoreTextProps) {
  // The label uses the text as it is, while the visible text gets a space in front.
  const text = liveWorkoutLocalization.getString('show_more');

  return (
    <Pressable
      role="link"
      accessibilityLabel={text}
      onPress={props.toggleActivityListModalVisible}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <RivuzeText testID="liveWorkoutShowMoreText" style={styles.text}>{` ${text}`}</RivuzeText>
      <IconCaretDown testID="liveWorkoutShowMoreArrow" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    minHeight: minTouchSize,
  },
  pressed: { opacity: disabledOpacity },
  text: { ...rivuzeFontsV2.linkSmall, color: rivuzeColorsV2.coreWhite },
});
