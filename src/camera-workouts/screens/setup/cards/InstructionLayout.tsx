import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { isOldIOS } from '#camera-workouts/base';
import { CloseButton, FADING_END_HEIGHT, FadingEnd, useInsetPadding } from '#camera-workouts/views';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface InstructionLayoutProps {
  title: string;
  picture: Picture;
  /** What the card says, or shows. */
  children?: ReactNode;
  buttons?: ReactNode;
  /** Leaves the workout. */
  onExit: () => void;
}

/** What all cards before a workout look like: the picture beside the text, or above it. */
export function InstructionLayout({ picture: Drawing, ...props }: InstructionLayoutProps) {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const padding = useInsetPadding();

  return (
    <View style={[styles.page, padding]}>
      <View style={[styles.content, isWide && styles.wideContent]}>
        <View style={isWide ? [styles.besides, isOldIOS() && styles.narrow] : styles.above}>
          <Drawing width="100%" height="100%" />
        </View>
        <View style={styles.column}>
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={[styles.texts, isWide && styles.wideTexts]}
          >
            <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
              {props.title}
            </RivuzeText>
            {props.children}
          </ScrollView>
          <FadingEnd />
        </View>
      </View>
      {props.buttons && (
        <View style={[styles.buttons, isWide && styles.wideButtons]}>{props.buttons}</View>
      )}
      <CloseButton tintColor={rivuzeColorsV2.brand600} onPress={props.onExit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  content: { flex: 1 },
  wideContent: { flexDirection: 'row-reverse' },
  above: { height: '26%', marginTop: rivuzeSpacing.large },
  besides: { flex: 2, margin: rivuzeSpacing.large },
  // On a small screen, the text would need to be scrolled.
  narrow: { flex: 1, marginHorizontal: rivuzeSpacing.small },
  column: { flex: 3, overflow: 'hidden' },
  texts: {
    flexGrow: 1,
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.medium,
    paddingBottom: FADING_END_HEIGHT,
  },
  wideTexts: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brand700 },
  buttons: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
  },
  wideButtons: { flexDirection: 'row-reverse', alignItems: 'center' },
});
