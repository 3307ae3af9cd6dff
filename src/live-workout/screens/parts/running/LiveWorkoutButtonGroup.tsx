import Square from 'lucide-react-native/icons/square';
import { Pressable, StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { type Icon, IcoPause, IcoPlay, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors, rivuzeSpacing, selectForMireoLite } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;
const IcoStop = wrapSvgWithColor(Square, colors.coreWhite, { solid: true });

interface RoundButtonProps {
  icon: Icon;
  look: keyof typeof looks;
  accessibilityLabel: string;
  testID: string;
  onPress: () => void;
}

function RoundButton({ icon: ButtonIcon, look, ...button }: RoundButtonProps) {
  const { base, face, sign } = looks[look];
  return (
    <Pressable {...button} role="button" style={styles.button}>
      {({ pressed }) => (
        <>
          <View style={[styles.circle, styles.base, { backgroundColor: base }]} />
          <View style={[styles.circle, { backgroundColor: face }, pressed && styles.base]}>
            <ButtonIcon color={sign} />
          </View>
        </>
      )}
    </Pressable>
  );
}

interface LiveWorkoutButtonGroupProps {
  isActive: boolean;
  onPausePress: () => void;
  onStopPress: () => void;
  onPlayPress: () => void;
}

/** The buttons, over the lower part of the view that contains them. */
export function LiveWorkoutButtonGroup(props: LiveWorkoutButtonGroupProps) {
  const { isActive } = props;

  return (
    <View testID="buttonGroup" style={styles.group}>
      <View testID={isActive ? undefined : 'stopAndPlayButton'} style={styles.pair}>
        {!isActive && (
          <RoundButton
            testID="stopButton"
            icon={IcoStop}
            look="stop"
            accessibilityLabel={getString('live_workout_stop_accessibilitylabel')}
            onPress={props.onStopPress}
          />
        )}
        {/*
         * Pause and resume are the same button, so that screen readers keep their focus after a
         * press.
         */}
        <RoundButton
          look="go"
          {...(isActive
            ? {
                testID: 'pauseButton',
                icon: IcoPause,
                accessibilityLabel: getString('live_workout_pause_accessibilitylabel'),
                onPress: props.onPausePress,
              }
            : {
                testID: 'playButton',
                icon: IcoPlay,
                accessibilityLabel: getString('live_workout_resume_accessibilitylabel'),
                onPress: props.onPlayPress,
              })}
        />
      </View>
    </View>
  );
}

const SIZE = 70;
/** How far the button's base is visible, and how far its face moves down when pressed. */
const RIM = 4;

const styles = StyleSheet.create({
  group: {
    position: 'absolute',
    bottom: '12%',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pair: { flexDirection: 'row', gap: rivuzeSpacing.huge },
  button: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  circle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
  base: { transform: [{ translateY: RIM }] },
});

const looks = {
  // In the lite look, green is replaced by black, which is also the background's color.
  go: selectForMireoLite(
    { base: colors.core500, face: colors.coreWhite, sign: colors.brandText },
    { base: colors.brand700, face: colors.brand600, sign: colors.coreWhite },
  ),
  stop: { base: '#69384E', face: colors.tropical500, sign: colors.coreWhite },
};
