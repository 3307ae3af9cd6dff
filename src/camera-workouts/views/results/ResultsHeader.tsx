import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Rect } from 'react-native-svg';

import { useEventLoggers } from '#camera-workouts/base';
import { aiwStateOf } from '#camera-workouts/slice';
import { AssetType } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';
import { NativePicture } from '#native/picture';
import { importSvg } from '#ui/icons';
import { createFirework } from '#ui/numbers';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { absoluteFillParent } from '../layers';
import { useAssetUri } from '../useAssetUri';

const HEIGHT = 168;

/** A picture of hills in the morning, for workouts without their own. */
const CelebrationPicture = importSvg({
  width: 360,
  height: HEIGHT,
  draw: () => (
    <>
      <Rect width={360} height={HEIGHT} fill={colors.tropical100} />
      <Circle cx={180} cy={92} r={44} fill={colors.desert400} />
      <Path d="M0 116Q70 70 150 108T360 92V168H0Z" fill={colors.tropical200} />
      <Path d="M0 158Q90 128 200 154T360 144V168H0Z" fill={colors.tropical250} />
      <Path d="M0 166Q120 148 230 164T360 158V168H0Z" fill={colors.tropical400} />
    </>
  ),
});

/** These colors are darker than those on white, as most pictures are pale. */
const Firework = createFirework(24, [colors.tropical600, colors.desert800, colors.brand650]);

/** The workout's picture with fireworks. */
export function ResultsHeader() {
  const { log } = useEventLoggers();
  const thumbnail = useStoreSelector((state) => {
    const { assets, experienceState } = aiwStateOf(state);
    return assets.images.get(experienceState.workoutProperties.workoutThumbnail ?? '');
  });
  const { uri } = useAssetUri(thumbnail, AssetType.IMAGE, log);
  const [failedUri, setFailedUri] = useState<string>();

  return (
    <View style={styles.header}>
      {uri && uri !== failedUri ? (
        <NativePicture
          uri={uri}
          kind="bitmap"
          resizeMode="cover"
          style={absoluteFillParent}
          onError={() => setFailedUri(uri)}
        />
      ) : (
        <CelebrationPicture width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
      )}
      <View style={styles.sky}>
        <Firework />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: HEIGHT, overflow: 'hidden', backgroundColor: colors.core100 },
  sky: { position: 'absolute', inset: 24, pointerEvents: 'none' },
});
