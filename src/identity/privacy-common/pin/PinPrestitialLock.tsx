import { Circle, Path, Rect } from 'react-native-svg';

import { createPicture, pictureTones } from '#ui/icons';

const { light, main, dark, accent } = pictureTones.band;

/** A padlock, on the canvas of `createPicture`. Its four dots represent the PIN. */
export function Padlock() {
  return (
    <>
      <Path d="M94 76V56a26 26 0 0 1 52 0v20" fill="none" stroke={dark} strokeWidth={12} />
      <Rect x={70} y={72} width={100} height={78} rx={14} fill={main} />
      <Path d="M84 72h14v78H84a14 14 0 0 1-14-14V86a14 14 0 0 1 14-14Z" fill={light} />
      <Rect x={81} y={98} width={78} height={26} rx={13} fill={dark} />
      {[96, 112, 128, 144].map((cx) => (
        <Circle key={cx} cx={cx} cy={111} r={5} fill={accent} />
      ))}
    </>
  );
}

export const PinPrestitialLock = createPicture('band', () => <Padlock />, { shadow: 124 });
