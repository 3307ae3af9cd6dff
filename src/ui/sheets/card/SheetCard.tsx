import type { ReactNode } from 'react';
import {
  Animated,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CloseButton, CROSS_RIM, CROSS_SIZE } from '../CloseButton';
import type { SheetMotion } from '../window/useSheetMotion';

export interface SheetCardProps {
  /** A title that stays at the top while the content scrolls. */
  title?: ReactNode;
  /** A footer that stays at the bottom. */
  footer?: ReactNode;
  /**
   * The content's style. Without padding at the top, the content begins under the close button, for
   * a picture.
   */
  contentContainerStyleOverride?: StyleProp<ViewStyle>;
  titleContainerStyleOverride?: StyleProp<ViewStyle>;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  testID?: string;
  children?: ReactNode;
}

const CROSS_INSET = rivuzeSpacing.base;

/** How far to move padded content down, so that its first line is below the close button. */
function clearanceAbove(contentStyle: StyleProp<ViewStyle>): number {
  const style = StyleSheet.flatten(contentStyle);
  const top = style?.paddingTop ?? style?.paddingVertical ?? style?.padding;
  return typeof top === 'number' && top > 0 ? Math.max(0, CROSS_INSET + CROSS_SIZE - top) : 0;
}

/**
 * The card of a sheet. It's as high as its content, up to the whole screen. Longer content scrolls.
 */
export function SheetCard({
  motion,
  onClose,
  title,
  footer,
  ...props
}: SheetCardProps & { motion: SheetMotion; onClose?: () => void }) {
  const contentStyle = [styles.content, props.contentContainerStyleOverride];

  return (
    <Animated.View {...createTestIDProp(props.testID)} style={[styles.card, motion.card]}>
      {onClose && (
        <Animated.View style={[styles.cross, motion.closeButton]}>
          <View style={styles.crossDisc} />
          <CloseButton onPress={onClose} />
        </Animated.View>
      )}
      <Animated.View style={[styles.shrinking, motion.content]}>
        {!!title && (
          <View style={[styles.title, props.titleContainerStyleOverride]}>
            {typeof title === 'string' ? (
              <RivuzeText role="heading" autoAccessibilityFocus style={styles.titleText}>
                {title}
              </RivuzeText>
            ) : (
              title
            )}
          </View>
        )}
        <ScrollView
          style={styles.shrinking}
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps={props.keyboardShouldPersistTaps ?? 'handled'}
        >
          {onClose && !title && <View style={{ height: clearanceAbove(contentStyle) }} />}
          <View style={contentStyle}>{props.children}</View>
        </ScrollView>
        {!!footer && <View style={styles.footer}>{footer}</View>}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    marginHorizontal: rivuzeSpacing.insideGutter,
    marginVertical: rivuzeSpacing.outsideGutter,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  cross: {
    position: 'absolute',
    top: CROSS_INSET - CROSS_RIM,
    right: CROSS_INSET - CROSS_RIM,
    zIndex: 1,
  },
  // The disc keeps the close button readable over a picture or scrolling text.
  crossDisc: {
    ...StyleSheet.absoluteFill,
    margin: rivuzeSpacing.small,
    borderRadius: minTouchSize / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  shrinking: { flexGrow: 0, flexShrink: 1 },
  title: { alignItems: 'center', paddingVertical: rivuzeSpacing.medium },
  titleText: {
    ...rivuzeFontsV2.h3,
    marginHorizontal: minTouchSize,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  content: { padding: rivuzeSpacing.base },
  footer: { padding: rivuzeSpacing.base, paddingTop: rivuzeSpacing.small },
});
