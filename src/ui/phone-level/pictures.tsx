import { Line, Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const { coreDark, coreWhite } = rivuzeColorsV2;

/** Darkens the camera's picture, so that white texts are readable in any room. */
export const ScrimDark = importSvg({
  width: 100,
  height: 100,
  draw: () => <Rect width={100} height={100} fill={coreDark} opacity={0.6} />,
});

/** The line where the level has to end. It's stretched to the screen's width. */
export const AlignmentLevelGuide = importSvg({
  width: 360,
  height: 40,
  draw: () => (
    <>
      <Rect width={360} height={40} fill={coreWhite} opacity={0.24} />
      {[1, 39].map((y) => (
        <Line key={y} x2={360} y1={y} y2={y} stroke={coreWhite} strokeWidth={2} />
      ))}
    </>
  ),
});
