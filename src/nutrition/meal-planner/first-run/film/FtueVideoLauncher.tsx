import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { generateTestId } from '#nutrition/parts';
import { getPictureUrl, IconFtuePlay } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { PRESSED_OPACITY } from '#ui/base';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const PLACEHOLDER_TEST_ID_PREFIX = 'placeholder';
const PLAY_BTN_TEST_ID_PREFIX = 'play-btn';
const PICTURE_SIZE = 245;
const BUTTON_SIZE = 63;

/**
 * The launcher's height, including the lower half of the button, which extends beyond the picture.
 */
export const FILM_LAUNCHER_HEIGHT = PICTURE_SIZE + BUTTON_SIZE / 2;

interface FtueVideoLauncherProps {
  /** The film's address. Without one, only the picture shows. */
  videoUrl: string;
  testID: string;
  assetId: string;
  mediaId: string;
}

/** A film's picture, as high as there is room. It plays the film on its own page. */
export function FtueVideoLauncher({ testID, ...film }: FtueVideoLauncherProps) {
  const play = () =>
    navigate('RivuzeNutritionVideoPlayer', { ...film, videoName: 'ftue-video', autoPlay: true });

  return (
    <Pressable
      testID={generateTestId(testID, PLACEHOLDER_TEST_ID_PREFIX)}
      role="button"
      aria-label={getString('ftue_hero_video_accessibility_label')}
      accessibilityHint={getString('ftue_hero_video_accessibility_hint')}
      disabled={!film.videoUrl}
      onPress={play}
      style={({ pressed }) => [styles.launcher, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <RivuzeAsset
          type="image"
          src={getPictureUrl('hzjsxvjsuq.jpg')}
          containerStyle={StyleSheet.absoluteFill}
        />
      </View>
      {!!film.videoUrl && (
        <View testID={generateTestId(testID, PLAY_BTN_TEST_ID_PREFIX)} style={styles.button}>
          <RivuzeShadow shadowStyle="shadow100" borderRadius={BUTTON_SIZE / 2}>
            <View style={styles.disc}>
              <View style={styles.paper} />
              {/* This view puts the button above the picture in a browser, too. */}
              <View>
                <IconFtuePlay width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
              </View>
            </View>
          </RivuzeShadow>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  launcher: {
    height: '100%',
    // The picture alone gives the launcher no width in a browser.
    aspectRatio: PICTURE_SIZE / FILM_LAUNCHER_HEIGHT,
    alignItems: 'center',
    paddingBottom: BUTTON_SIZE / 2,
  },
  pressed: { opacity: PRESSED_OPACITY },
  picture: { flex: 1, aspectRatio: 1 },
  // The button's center is on the picture's lower edge.
  button: { position: 'absolute', bottom: 0 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
  },
  paper: {
    ...StyleSheet.absoluteFill,
    borderRadius: BUTTON_SIZE / 2,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core200,
    backgroundColor: rivuzeColorsV2.coreWhite,
    opacity: 0.88,
  },
});
