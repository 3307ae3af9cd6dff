/*
 * Draws a vertical gradient of fixed height that takes no room in the layout, so its parent's
 * later children are painted over it.
 */
import { StyleSheet } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

import { rivuzeColorsV2, selectForMireoLite } from '#ui/tokens';

const HEIGHT = 180;
/**
 * The rectangle finds its gradient by this id, so both must use the same one.
 */
const ID = 'calendar-header';
const BOTTOM_COLOR = selectForMireoLite(rivuzeColorsV2.core100, '#E5F2EC');

/** The colored background of the calendar's header. */
export function GradientHeader() {
  return (
    <Svg width="100%" height={HEIGHT} aria-hidden style={styles.behind}>
      <Defs>
        <LinearGradient id={ID} x1="0%" y1="0%" x2="0%" y2="100%">
          <Stop offset="0%" stopColor={rivuzeColorsV2.core100} />
          <Stop offset="100%" stopColor={BOTTOM_COLOR} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height={HEIGHT} fill={`url(#${ID})`} />
    </Svg>
  );
}

/**
 * Absolute placement ignores the parent's padding, so the gradient also fills the area of the top
 * safe inset.
 */
const styles = StyleSheet.create({ behind: { position: 'absolute', top: 0, left: 0 } });
