import AlarmClock from 'lucide-react-native/icons/alarm-clock';
import AudioLines from 'lucide-react-native/icons/audio-lines';
import Bell from 'lucide-react-native/icons/bell';
import Compass from 'lucide-react-native/icons/compass';
import Heart from 'lucide-react-native/icons/heart';
import Link from 'lucide-react-native/icons/link';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import UserRound from 'lucide-react-native/icons/user-round';
import { Circle, Path } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importLineIcon } from '../making/importLineIcon';
import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

export const IcoProfileSettings = wrapSvgWithColor(UserRound, colors.brand700);
export const IcoNotificationsSettings = wrapSvgWithColor(Bell, colors.brand700);
export const IcoToneSettings = wrapSvgWithColor(AudioLines, colors.brand700);
export const IcoWellnessObjectivesSettings = wrapSvgWithColor(Compass, colors.brand700);
export const IcoAccountLinkingSettings = wrapSvgWithColor(Link, colors.brand700);
export const IcoSayra = wrapSvgWithColor(MessageCircle, colors.brand700);
export const IcoHealthDataSettings = wrapSvgWithColor(ShieldCheck, colors.brand700);
export const IcoAlarmsSettings = wrapSvgWithColor(AlarmClock, colors.brand700);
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
