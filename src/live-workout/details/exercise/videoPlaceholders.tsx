import { Pressable, StyleSheet, View } from 'react-native';

import { appLocalization } from '#activity/strings';
import { usePageParams } from '#core/navigation';
import type { VideoPlaceholderProps } from '#live-workout/sections';
import { extendsBaseProps } from '#ui/base';
import { IcoPlay } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface VideoPlaceholderLook extends VideoPlaceholderProps {
  iconSize: number;
  /** Over the picture. */
  name?: string;
}

function VideoPlaceholder({ iconSize, name, onPlay, onError }: VideoPlaceholderLook) {
  const { frameMediaId } = usePageParams<'InteractiveExerciseInformationPage'>();
  const disc = Math.max(minTouchSize, iconSize + 2 * rivuzeSpacing.base);

  return (
    <View style={styles.area}>
      <RivuzeAsset
        type="image"
        src={frameMediaId ?? ''}
        onError={onError}
        containerStyle={StyleSheet.absoluteFill}
      />
      {!!name && (
        <View style={styles.caption}>
          <RivuzeText numberOfLines={1} style={styles.name}>
            {name}
          </RivuzeText>
        </View>
      )}
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: appLocalization.getString('live_workout_play_accessibilitylabel'),
          testID: 'interactive-exercise-play-button',
        })}
        onPress={onPlay}
        style={({ pressed }) => [
          styles.disc,
          { width: disc, height: disc, borderRadius: disc / 2 },
          pressed && styles.pressed,
        ]}
      >
        <IcoPlay width={iconSize} height={iconSize} />
      </Pressable>
    </View>
  );
}

export function SummaryVideoPlaceholder(props: VideoPlaceholderProps) {
  return <VideoPlaceholder {...props} iconSize={24} />;
}

export function DetailsVideoPlaceholder(props: VideoPlaceholderProps) {
  const { exerciseDescriptiveName } = usePageParams<'InteractiveExerciseInformationPage'>();
  return <VideoPlaceholder {...props} iconSize={50} name={exerciseDescriptiveName} />;
}

const DIM = `${rivuzeColorsV2.coreDark}b3`;

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
    backgroundColor: DIM,
  },
  name: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: DIM },
  pressed: { backgroundColor: rivuzeColorsV2.coreDark },
});
