import Activity from 'lucide-react-native/icons/activity';
import AudioLines from 'lucide-react-native/icons/audio-lines';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Moon from 'lucide-react-native/icons/moon';
import PersonStanding from 'lucide-react-native/icons/person-standing';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const IcoThirdPartyHealthDataSettings = wrapSvgWithColor(HeartPulse, colors.brand700);

export const IcoLabCoinActivity = wrapSvgWithColor(Activity, colors.tropical400);
export const IcoLabCoinSleep = wrapSvgWithColor(Moon, colors.space400);
export const IcoLabCoinVbm = wrapSvgWithColor(AudioLines, colors.brand600);
export const IcoLabCoinVbc = wrapSvgWithColor(PersonStanding, colors.alpine500);

const VOICE = [12, 28, 44, 24, 14];

/** A picture of a speech bubble with a voice. */
export const SayraAsset2 = createPicture(
  'band',
  ({ light, main, accent }) => (
    <>
      <Path d="M88 116h30l-24 26a3.5 3.5 0 0 1-6-2Z" fill={main} />
      <Rect x={62} y={42} width={116} height={80} rx={22} fill={main} />
      <Path d="M84 42v80a22 22 0 0 1-22-22V64a22 22 0 0 1 22-22Z" fill={light} />
      {VOICE.map((height, index) => (
        <Rect
          key={height}
          x={97 + index * 14}
          y={82 - height / 2}
          width={8}
          height={height}
          rx={4}
          fill={accent}
        />
      ))}
    </>
  ),
  { square: true },
);

export const DownloadPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={80} y={38} width={80} height={112} rx={10} fill={main} />
      <Path d="M90 38h6v112h-6a10 10 0 0 1-10-10V48a10 10 0 0 1 10-10Z" fill={light} />
      {[58, 74, 90].map((y) => (
        <Rect key={y} x={106} y={y} width={y === 90 ? 24 : 42} height={7} rx={3.5} fill={accent} />
      ))}
      <Circle cx={160} cy={126} r={24} fill={accent} />
      <G fill="none" stroke={dark} strokeWidth={5} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M160 114v23M150 128l10 10 10-10" />
      </G>
    </>
  ),
  { shadow: 116 },
);

export const DeletionPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Path
        d="M106 52v-6a6 6 0 0 1 6-6h16a6 6 0 0 1 6 6v6"
        fill="none"
        stroke={dark}
        strokeWidth={7}
      />
      <Path d="M82 66h76l-6 75a10 10 0 0 1-10 9H98a10 10 0 0 1-10-9Z" fill={main} />
      <Path d="M82 66h14l4 84h-2a10 10 0 0 1-10-9Z" fill={light} />
      <Rect x={74} y={52} width={92} height={15} rx={7.5} fill={dark} />
      {[106, 121, 136].map((x) => (
        <Rect key={x} x={x} y={84} width={6} height={48} rx={3} fill={accent} />
      ))}
    </>
  ),
  { shadow: 100 },
);
