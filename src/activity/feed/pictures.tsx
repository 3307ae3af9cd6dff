import { StyleSheet, View } from 'react-native';
import { Circle, Path, Rect } from 'react-native-svg';

import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import type { SessionSubtype } from '#platform/health-data';
import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const tones = pictureTones.activity;
const SPORT_SIZE = 112;

const Hills = importSvg({
  width: 320,
  height: 180,
  draw: () => (
    <>
      <Rect width={320} height={180} fill={rivuzeColorsV2.desert200} />
      <Circle cx={262} cy={74} r={26} fill={rivuzeColorsV2.desert300} />
      <Path d="M0 92Q60 50 140 96T320 84V180H0Z" fill={tones.light} />
      <Path d="M0 128Q90 88 190 122T320 116V180H0Z" fill={tones.main} />
      <Path d="M0 156Q150 122 320 160V180H0Z" fill={tones.dark} />
    </>
  ),
});

function createScene(sport: SessionSubtype) {
  const Sport = mapSessionSubtypeToThumbnail(sport);
  return function Scene() {
    return (
      <View style={styles.scene}>
        <View style={StyleSheet.absoluteFill}>
          <Hills width="100%" height="100%" />
        </View>
        <Sport width={SPORT_SIZE} />
      </View>
    );
  };
}

export const GettingStartedCard1 = createScene('Running');
export const GettingStartedCard2 = createScene('Cycling');
export const GettingStartedCard3 = createScene('Hiking');
export const GettingStartedCard5 = createScene('Walking');
export const GettingStartedCard6 = createScene('Yoga');

export const IconActivityFtueHubCard = mapSessionSubtypeToThumbnail('Running');
export const IconActivityHubNoActivityCard = mapSessionSubtypeToThumbnail('Walking');

const styles = StyleSheet.create({
  scene: { width: '100%', aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center' },
});
