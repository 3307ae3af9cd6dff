// Parts that the fake cards, tiles and hub cards share.

import { Circle, Path, Rect } from 'react-native-svg';

import { homePageLog } from '#home/feed';
import { importSvg, pictureTones, type PictureTones } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';
import { RivuzeAnimatedCircleV4 } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

/**
 * One handler for all simulated cards: it writes a debug line and navigates nowhere.
 */
export const onPress = () => homePageLog.debug('simulated card pressed');

/**
 * Draws on a canvas 360 units wide. Heights are shares of the total, so the hills keep their
 * places at any ratio: 16 / 9 gives a height of 202.5, and `at(0.3)` is 60.75. The ratio must be
 * above zero.
 */
function drawHills({ disc, light, main, accent }: PictureTones, ratio: number) {
  const height = 360 / ratio;
  const at = (share: number) => share * height;

  return importSvg({
    width: 360,
    height,
    // Later shapes cover earlier ones, so the order is background, disc, far hill, near hill.
    draw: () => (
      <>
        <Rect width={360} height={height} fill={disc} />
        <Circle cx={270} cy={at(0.3)} r={at(0.13)} fill={accent} />
        <Path
          d={`M0 ${at(0.7)}Q90 ${at(0.3)} 200 ${at(0.65)}T360 ${at(0.6)}V${height}H0Z`}
          fill={light}
        />
        <Path
          d={`M0 ${at(0.9)}Q150 ${at(0.95)} 240 ${at(0.75)}T360 ${at(0.8)}V${height}H0Z`}
          fill={main}
        />
      </>
    ),
  });
}

/** A drawn picture as wide as its parent, so that the scenarios play without a network. */
export function landscape(subject: keyof typeof pictureTones, ratio: number) {
  // The same ratio shapes the drawing and its frame; two different values would no longer fit each
  // other.
  return (
    <RivuzeAsset type="svg" src={drawHills(pictureTones[subject], ratio)} fullWidthRatio={ratio} />
  );
}

/**
 * The score appears twice, as the length of the ring and as the text inside it, both from the one
 * prop.
 */
export function SleepScoreCircle({ score }: { score: number }) {
  return (
    <RivuzeAnimatedCircleV4 type="sleep" form="home-counter-ring" innerRingScore={score} size={88}>
      <RivuzeText style={rivuzeFontsV2.h4}>{score}</RivuzeText>
    </RivuzeAnimatedCircleV4>
  );
}
