import { Duration } from 'luxon';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeSlider } from '#native/slider';
import { ClockText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { SCREEN_COLOR } from './look';

interface ControlBarProps {
  position: number;
  duration: number;
  onSlide: () => void;
  onSeek: (seconds: number) => void;
  /** The buttons at the bar's end. */
  children: ReactNode;
}

function formatClock(seconds: number): string {
  const time = Duration.fromObject({ seconds: Math.floor(seconds) });
  return time.toFormat(time.as('hours') < 1 ? 'm:ss' : 'h:mm:ss');
}

export function ControlBar({ position, duration, onSlide, onSeek, children }: ControlBarProps) {
  // The position of a thumb that a finger holds. The clip must not move it meanwhile.
  const [held, setHeld] = useState<number>();
  const shown = held ?? position;

  return (
    <View style={styles.bar}>
      <ClockText maxFontSizeMultiplier={1.4} style={styles.time}>
        {getString('time', { position: formatClock(shown), duration: formatClock(duration) })}
      </ClockText>
      <NativeSlider
        accessibilityLabel={getString('position')}
        value={Math.floor(shown)}
        minimumValue={0}
        maximumValue={Math.max(1, Math.floor(duration))}
        step={1}
        disabled={duration === 0}
        color={rivuzeColorsV2.darkActiveLink}
        onValueChange={(seconds) => {
          setHeld(seconds);
          onSlide();
        }}
        onSlidingComplete={(seconds) => {
          setHeld(undefined);
          onSeek(seconds);
        }}
        style={styles.slider}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: rivuzeSpacing.base,
    backgroundColor: SCREEN_COLOR,
  },
  time: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.lightText },
  slider: { flex: 1, marginLeft: rivuzeSpacing.small },
});
