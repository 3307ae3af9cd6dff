import type { ReactNode } from 'react';
import {
  Animated,
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { getString } from '#nutrition/strings';
import { IcoCancel } from '#ui/icons';
import { FadingBand } from '#ui/layout';
import { KeepClear, SheetWindow } from '#ui/sheets';
import { disabledOpacity, minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getDeviceWidth } from '../measures';

interface NutritionBottomSheetProps {
  visible: boolean;
  /** Called for the close button and the back button. Answer by hiding the sheet. */
  onCloseTouch: () => void;
  /** Called for the phone's back button instead, by a sheet from which one can go back a step. */
  onSystemBack?: () => void;
  /** Content that stays at the top. */
  title?: ReactNode;
  /** Content that stays at the bottom. */
  footer?: ReactNode;
  /** Whether to fade content that extends beyond the top edge. The next prop is for the bottom. */
  showTopScrim?: boolean;
  showBottomScrim?: boolean;
  scrimColor?: ColorValue;
  contentContainerStyleOverride?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

/** A sheet as high as the screen, whose content scrolls. The close button is above it. */
export function NutritionBottomSheet({
  visible,
  onCloseTouch,
  onSystemBack = onCloseTouch,
  title,
  footer,
  showTopScrim = false,
  showBottomScrim = false,
  scrimColor = rivuzeColorsV2.coreWhite,
  ...props
}: NutritionBottomSheetProps) {
  // In a low window, the fixed parts at the top and bottom would leave little room for the content.
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  const scrim = (
    <FadingBand
      color={scrimColor}
      width={getDeviceWidth()}
      height={isLow ? rivuzeSpacing.medium : rivuzeSpacing.huge}
    />
  );

  return (
    <SheetWindow
      visible={visible}
      accessibilityLabel={props.accessibilityLabel}
      onRequestClose={onSystemBack}
    >
      {(motion) => (
        <>
          <Animated.View style={[styles.backdrop, motion.backdrop]} />
          <KeepClear>
            <Animated.View style={[styles.above, motion.closeButton]}>
              <Pressable
                role="button"
                aria-label={getString('close')}
                onPress={onCloseTouch}
                style={({ pressed }) => [styles.cross, pressed && styles.pressed]}
              >
                <IcoCancel
                  width={rivuzeSpacing.medium}
                  height={rivuzeSpacing.medium}
                  color={rivuzeColorsV2.coreWhite}
                />
              </Pressable>
            </Animated.View>
            <Animated.View
              testID={props.testID}
              style={[styles.card, isLow && styles.lowCard, motion.card]}
            >
              {!!title && <View style={[styles.title, isLow && styles.lowTitle]}>{title}</View>}
              <Animated.View style={[styles.fill, motion.content]}>
                <View style={[styles.content, props.contentContainerStyleOverride]}>
                  {props.children}
                </View>
                {showTopScrim && <View style={[styles.scrim, styles.topScrim]}>{scrim}</View>}
                {showBottomScrim && <View style={[styles.scrim, styles.bottomScrim]}>{scrim}</View>}
              </Animated.View>
              {!!footer && <View style={styles.footer}>{footer}</View>}
            </Animated.View>
          </KeepClear>
        </>
      )}
    </SheetWindow>
  );
}

const LOW_WINDOW = 640;
/** This is `coreDark` at 90 %. */
const BACKDROP_COLOR = 'rgba(35, 47, 62, 0.9)';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: BACKDROP_COLOR },
  above: {
    height: rivuzeSpacing.xxl,
    marginHorizontal: rivuzeSpacing.insideGutter,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
  cross: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
  card: {
    flex: 1,
    marginHorizontal: rivuzeSpacing.insideGutter,
    marginBottom: rivuzeSpacing.xxl,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  lowCard: { marginBottom: rivuzeSpacing.small },
  title: { alignItems: 'center', paddingVertical: rivuzeSpacing.medium },
  lowTitle: { paddingTop: rivuzeSpacing.base, paddingBottom: rivuzeSpacing.small },
  content: { flex: 1, padding: rivuzeSpacing.base },
  footer: { padding: rivuzeSpacing.base },
  scrim: { position: 'absolute', left: 0, zIndex: 10, pointerEvents: 'none' },
  topScrim: { top: 0 },
  bottomScrim: { bottom: 0, transform: [{ scaleY: -1 }] },
});
