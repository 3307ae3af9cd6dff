import AudioLines from 'lucide-react-native/icons/audio-lines';
import Bell from 'lucide-react-native/icons/bell';
import Heart from 'lucide-react-native/icons/heart';
import UserRound from 'lucide-react-native/icons/user-round';
import { Circle, Path } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importLineIcon } from '../making/importLineIcon';
import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

export const IcoProfileSettings = wrapSvgWithColor(UserRound, colors.brand700);
export const IcoNotificationsSettings = wrapSvgWithColor(Bell, colors.brand700);
export const IcoToneSettings = wrapSvgWithColor(AudioLines, colors.brand700);
export const IcoLiveHeartRate = wrapSvgWithColor(Heart, colors.tropical400);

const Runner = importLineIcon(() => (
  <>
    <Circle cx={15.5} cy={4.5} r={2} />
    <Path
      d="M6 11l2.5-2.8 4.7.6 2.8 3.7 4 .5M13.2 8.8 10.5 14.5l4 2.5-1 5M10.5 14.5 8.5 18.5 4 18"
      fill="none"
    />
  </>
));

export const IcoRunningFigure = wrapSvgWithColor(Runner, colors.coreDark);
