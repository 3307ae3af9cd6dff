/*
 * Draws the card with details of the phrase at the caret and animates it as that phrase changes.
 * On each change, an effect compares the new phrase with the one it saw last, asks
 * tooltipAnimation what kind of change it is and whether to animate it, and then sets or eases
 * opacity and scale. The card's content comes from a separate state that keeps the last phrase, so
 * there is still something to draw while the card fades out.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeDurations,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getPEBinEmoji, type Phrase } from '../../../data/records';
import { adjustForSmallScreens } from '../../../parts';
import { calculateTooltipAnimationEvent, shouldPerformAnimation } from './tooltipAnimation';
import {
  PhraseTooltipDescriptors,
  PhraseTooltipHeaderInformation,
  PhraseTooltipPlayback,
} from './tooltipRows';

/**
 * The tooltip's minimum height: that of one line of words, so that the content below doesn't move.
 */
const LEAST_HEIGHT = 88;
/** The height of a line of words. A narrow phone needs two. */
const LINE_HEIGHT = rivuzeFontsV2.serifBase.lineHeight;

const DEFAULT_SCALE = 0.96;
const FULL_OPACITY = 1;
const EMPTY_OPACITY = 0;

/** Animates the tooltip when another phrase comes under the caret. */
function useTooltipMotion(phrase: Phrase | undefined) {
  const [opacity] = useState(() => new Animated.Value(EMPTY_OPACITY));
  const [scale] = useState(() => new Animated.Value(DEFAULT_SCALE));
  const isStill = useReducedMotion();
  // The phrase that the effect handled last. It's a ref because updating it must not cause another
  // render.
  const previous = useRef<Phrase>(undefined);

  useEffect(() => {
    const event = calculateTooltipAnimationEvent(previous.current, phrase);
    const isAnimated = shouldPerformAnimation(event, previous.current, phrase);
    // Both calls above compare with the old phrase, so it may be replaced only after them. It has
    // to happen before the returns below, or the next change would be compared with an outdated
    // phrase.
    previous.current = phrase;
    if (event.type === 'NO_EVENT') return undefined;

    const visibility = event.type === 'ANIMATE_OUT' ? EMPTY_OPACITY : FULL_OPACITY;
    // A change too short to animate takes effect at once. For example, a phrase of 1500 ms that
    // follows a silence is below the threshold of 2000 ms, so the card appears at full opacity and
    // size.
    if (!isAnimated) {
      opacity.setValue(visibility);
      scale.setValue(1);
      return undefined;
    }
    // A new phrase starts from transparent, even if the card was visible. A fade-out continues
    // from the current values instead. With reduced motion, the scale stays at 1 and only the
    // opacity changes.
    if (event.type !== 'ANIMATE_OUT') {
      opacity.setValue(EMPTY_OPACITY);
      scale.setValue(isStill ? 1 : DEFAULT_SCALE);
    }
    const duration = event.type === 'QUICK_FADE' ? rivuzeDurations.press : rivuzeDurations.fade;
    const animation = Animated.parallel([
      easeTo(opacity, visibility, duration),
      easeTo(scale, 1, duration),
    ]);
    animation.start();
    // Runs before the next effect and on unmount, so two animations don't drive the same values.
    return () => animation.stop();
  }, [phrase, opacity, scale, isStill]);

  return { opacity, transform: [{ scale }] };
}

/** Details of the phrase under the caret. Without one, the tooltip's place stays empty. */
export function PhraseTooltip({ phrase }: { phrase: Phrase | undefined }) {
  const motion = useTooltipMotion(phrase);
  const minHeight = adjustForSmallScreens(LEAST_HEIGHT, LEAST_HEIGHT + LINE_HEIGHT);
  // The last phrase stays visible while it fades.
  const [shown, setShown] = useState(phrase);
  // Setting state while rendering makes React render again before it draws the children, so the
  // card doesn't show the old phrase first. The comparison ends the repetition, and an undefined
  // phrase leaves the last one in place.
  if (phrase && phrase !== shown) setShown(phrase);

  // After a fade-out the card stays mounted at zero opacity, so it's hidden from screen readers as
  // soon as there is no phrase.
  return (
    <View style={{ minHeight }}>
      {shown && (
        <Animated.View aria-hidden={!phrase} style={[styles.card, motion]}>
          <PhraseTooltipHeaderInformation {...shown} color={rivuzeColorsV2.coreDark} />
          <PhraseTooltipDescriptors
            descriptors={shown.descriptors}
            color={rivuzeColorsV2.coreDark}
            Emoji={getPEBinEmoji(shown.peBin)}
          />
          <PhraseTooltipPlayback />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...rivuzeShadowsV2.shadow100,
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
