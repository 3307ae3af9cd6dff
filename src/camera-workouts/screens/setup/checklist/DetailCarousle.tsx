import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useEventLoggers } from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import {
  absoluteFillParent,
  CloseButton,
  TouchableOpacityButton,
  useInsetPadding,
  ZIndices,
} from '#camera-workouts/views';
import { useSystemBack } from '#core/navigation';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const SLIDES = [
  {
    analyticsName: 'HelpPlace',
    title: aiwLocalization('HELP_PLACE_TITLE'),
    subtitle: aiwLocalization('HELP_PLACE_SUBTITLE'),
    points: aiwLocalization('HELP_PLACE_POINTS'),
  },
  {
    analyticsName: 'HelpPhone',
    title: aiwLocalization('HELP_PHONE_TITLE'),
    subtitle: aiwLocalization('HELP_PHONE_SUBTITLE'),
    points: aiwLocalization('HELP_PHONE_POINTS'),
  },
  {
    analyticsName: 'HelpLight',
    title: aiwLocalization('HELP_LIGHT_TITLE'),
    subtitle: aiwLocalization('HELP_LIGHT_SUBTITLE'),
    points: aiwLocalization('HELP_LIGHT_POINTS'),
  },
] as const;

const SNAP_DELAY_MS = 250;

interface DetailCarousleProps {
  onClose: () => void;
  onGetStatred: () => void;
}

/** Pages that only turn with the buttons. After the last page, the first one follows. */
export function DetailCarousle({ onClose, onGetStatred }: DetailCarousleProps) {
  const { analytics } = useEventLoggers();
  const padding = useInsetPadding();
  const { width } = useSafeWindowDimensions();
  const slider = useRef<ScrollViewInstance>(null);
  const [index, setIndex] = useState(0);
  const { analyticsName } = SLIDES[index] ?? SLIDES[0];
  // Otherwise, the phone's back button would leave the workout.
  useSystemBack(onClose);

  const reportSlide = useEffectEvent(() =>
    analytics.logImpression(analyticsName, analyticsName, 'CARD'),
  );
  useEffect(() => reportSlide(), [index]);
  useEffect(() => {
    const snap = setTimeout(() => slider.current?.scrollTo({ x: index * width }), SNAP_DELAY_MS);
    return () => clearTimeout(snap);
  }, [index, width]);

  function getStarted() {
    analytics.logInteraction(analyticsName, analyticsName, 'BUTTON', 'TAP', 'carousel_get_started');
    onGetStatred();
  }

  return (
    <View role="dialog" aria-modal style={[absoluteFillParent, styles.overlay, padding]}>
      <ScrollView
        ref={slider}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
      >
        {SLIDES.map((slide, at) => (
          <View key={slide.analyticsName} aria-hidden={at !== index} style={{ width }}>
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.slide}>
              <RivuzeText role="heading" style={styles.title}>
                {slide.title}
              </RivuzeText>
              <RivuzeText style={styles.text}>{slide.subtitle}</RivuzeText>
              <RivuzeBulletPointList texts={slide.points.split('\n')} textStyle={styles.text} />
            </ScrollView>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {SLIDES.map((slide, at) => (
          <View key={slide.analyticsName} style={[styles.dot, at !== index && styles.otherDot]} />
        ))}
      </View>
      <View style={styles.buttons}>
        <TouchableOpacityButton
          kind="secondary"
          title={aiwLocalization('TEXT_DETAILS_NEXT_BUTTON')}
          buttonContainerStyle={styles.button}
          onPress={() => setIndex((index + 1) % SLIDES.length)}
        />
        <TouchableOpacityButton
          title={aiwLocalization('FTUE_CHECKLIST_BUTTON_ON_NEXT')}
          buttonContainerStyle={styles.button}
          onPress={getStarted}
        />
      </View>
      <CloseButton tintColor={rivuzeColorsV2.coreWhite} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The background is opaque, as it covers the checklist.
  overlay: { zIndex: ZIndices.Override, backgroundColor: rivuzeColorsV2.coreDark },
  slide: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.coreWhite },
  text: { color: rivuzeColorsV2.coreWhite },
  dots: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.small,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: rivuzeColorsV2.coreWhite },
  otherDot: { opacity: 0.5 },
  buttons: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.medium,
  },
  button: { flex: 1 },
});
