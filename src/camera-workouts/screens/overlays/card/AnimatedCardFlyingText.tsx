import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';
import { useReducedMotion } from '#ui/base';
import { RivuzeText } from '#ui/text';

const DISTANCE = 200;
const LETTER_DURATION = 200;

/** A text whose letters jump up into their place, beginning with the last one. */
export function AnimatedCardFlyingText({
  text,
  style,
}: {
  text: string;
  style: StyleProp<TextStyle>;
}) {
  const isMotionReduced = useReducedMotion();
  // A normal space has no width when it's alone.
  const letters = Array.from(text, (letter) => (letter === ' ' ? '\u00A0' : letter));
  return (
    <View style={styles.word} role="img" aria-label={text}>
      {letters.map((letter, index) => (
        <Letter
          key={index}
          letter={letter}
          style={style}
          duration={isMotionReduced ? 0 : (letters.length - index) * LETTER_DURATION}
        />
      ))}
    </View>
  );
}

interface LetterProps {
  letter: string;
  style: StyleProp<TextStyle>;
  duration: number;
}

function Letter({ letter, style, duration }: LetterProps) {
  const [way] = useState(() => new Animated.Value(DISTANCE));
  useEffect(() => {
    const animation = Animated.timing(way, {
      toValue: 0,
      duration,
      easing: Easing.in(Easing.bounce),
      useNativeDriver: hasNativeAnimationDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [way, duration]);

  return (
    <Animated.View style={{ transform: [{ translateY: way }] }}>
      <RivuzeText style={style}>{letter}</RivuzeText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ word: { flexDirection: 'row' } });
