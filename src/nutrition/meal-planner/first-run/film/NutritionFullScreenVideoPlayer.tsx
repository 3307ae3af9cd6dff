import { Pressable, StatusBar, StyleSheet, View } from 'react-native';

import { type PageParams, useIsPageFocused, usePageHandle } from '#core/navigation';
import { isIOS } from '#native';
import {
  logNutritionStandardizedEvent,
  mealPlannerFtueVideoCloseButtonTapEvent,
} from '#nutrition/base';
import { getString } from '#nutrition/strings';
import { IcoCancel } from '#ui/icons';
import { RivuzeJWMediaPlayer, usePlayerInFront } from '#ui/media-player';
import { KeepScreenAliveView } from '#ui/pages';
import { disabledOpacity, minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const NUTRITION_FULL_SCREEN_PLAYER = 'nutrition-full-screen-player';

type NutritionFullScreenVideoPlayerProps = PageParams['RivuzeNutritionVideoPlayer'];

/** Plays one film on the whole page. The page closes after it. */
export function NutritionFullScreenVideoPlayer(props: NutritionFullScreenVideoPlayerProps) {
  const { videoUrl, assetId, mediaId = '' } = props;
  return videoUrl ? <Film playlist={[{ mediaId, assetId, file: videoUrl }]} /> : <View />;
}

function Film({ playlist }: Pick<React.ComponentProps<typeof RivuzeJWMediaPlayer>, 'playlist'>) {
  // This only closes this page, even if the film ends while the button is pressed.
  const { goBack } = usePageHandle();
  const isInFront = useIsPageFocused();
  const player = usePlayerInFront();

  function close() {
    logNutritionStandardizedEvent(mealPlannerFtueVideoCloseButtonTapEvent);
    goBack();
  }

  return (
    <View style={styles.page}>
      {isInFront && <StatusBar hidden />}
      <RivuzeJWMediaPlayer
        ref={player}
        testID={NUTRITION_FULL_SCREEN_PLAYER}
        playlist={playlist}
        contentType="NutritionOOBE"
        audioMode="ExclusivePlayback"
        onComplete={goBack}
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        role="button"
        aria-label={getString('close')}
        onPress={close}
        hitSlop={(minTouchSize - DISC_SIZE) / 2}
        style={({ pressed }) => [
          styles.close,
          { top: (isIOS() ? 40 : 20) - RIM },
          pressed && styles.pressed,
        ]}
      >
        <IcoCancel width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.coreDark} />
      </Pressable>
      <KeepScreenAliveView />
    </View>
  );
}

const ICON_SIZE = rivuzeSpacing.medium;
const RIM = rivuzeSpacing.tiny;
const DISC_SIZE = ICON_SIZE + 2 * RIM;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  close: {
    position: 'absolute',
    right: 14 - RIM,
    padding: RIM,
    borderRadius: DISC_SIZE / 2,
    // Without this background, the dark close button would be invisible on a dark film.
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { opacity: disabledOpacity },
});
