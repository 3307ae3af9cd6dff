import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { generateTestId, NutritionImage } from '#nutrition/parts';
import { getPictureUrl, IconFtuePlay } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { PRESSED_OPACITY } from '#ui/base';
import { RivuzeShadow } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const PLACEHOLDER_TEST_ID_PREFIX = 'placeholder';
const PLAY_BTN_TEST_ID_PREFIX = 'play-btn';
const PICTURE_SIZE = 245;
const BUTTON_SIZE = 63;

interface FtueVideoLauncherProps {
  /** Without one there is only the picture. */
  videoUrl: string;
  testID: string;
  assetId: string;
  mediaId: string;
}

/** A film's picture, which plays it on a page of its own. */
export function FtueVideoLauncher({ testID, ...film }: FtueVideoLauncherProps) {
  const play = () =>
    navigate('RivuzeNutritionVideoPlayer', { ...film, videoName: 'ftue-video', autoPlay: true });

  return (
    <View style={styles.launcher}>
      <Pressable
        testID={generateTestId(testID, PLACEHOLDER_TEST_ID_PREFIX)}
        role="button"
        aria-label={getString('ftue_hero_video_accessibility_label')}
        accessibilityHint={getString('ftue_hero_video_accessibility_hint')}
        disabled={!film.videoUrl}
        onPress={play}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <NutritionImage
          width={PICTURE_SIZE}
          height={PICTURE_SIZE}
          cardImageUrl={getPictureUrl('hzjsxvjsuq.jpg')}
        />
        {!!film.videoUrl && (
          <View testID={generateTestId(testID, PLAY_BTN_TEST_ID_PREFIX)} style={styles.button}>
            <RivuzeShadow shadowStyle="shadow100" borderRadius={BUTTON_SIZE / 2}>
              <View style={styles.disc}>
                <View style={styles.paper} />
                {/* Only a view lies above the paper in a browser too. */}
                <View>
                  <IconFtuePlay width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
                </View>
              </View>
            </RivuzeShadow>
          </View>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  launcher: { alignSelf: 'stretch', alignItems: 'center' },
  pressed: { opacity: PRESSED_OPACITY },
  // Its centre lies on the picture's lower edge.
  button: { alignSelf: 'center', marginTop: -BUTTON_SIZE / 2 },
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
