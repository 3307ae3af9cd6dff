/*
 * Provides the icons for alarms, lights and Wi-Fi strength, and two round buttons. Library icons
 * and the Wi-Fi drawings both pass through wrapSvgWithColor for their color, while the buttons go
 * straight to importSvg because they combine two fixed colors. The components are created once,
 * when the module loads, so a render doesn't produce new component types.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Moon from 'lucide-react-native/icons/moon';
import Sun from 'lucide-react-native/icons/sun';
import Sunrise from 'lucide-react-native/icons/sunrise';
import Sunset from 'lucide-react-native/icons/sunset';
import Timer from 'lucide-react-native/icons/timer';
import Volume2 from 'lucide-react-native/icons/volume-2';
import Waves from 'lucide-react-native/icons/waves-horizontal';
import { Circle, G, Path } from 'react-native-svg';

import { importLineIcon, importSvg, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const CaretListIcon = wrapSvgWithColor(ChevronDown, colors.core700, { size: 20 });

// Icons for alarms and lights:
export const IconAlarmVolume = wrapSvgWithColor(Volume2, colors.brand700);
export const IconSmartAlarm = wrapSvgWithColor(Waves, colors.brand700);
export const IconWakeUpLight = wrapSvgWithColor(Sunrise, colors.brand700);
export const IconBedtime = wrapSvgWithColor(Moon, colors.brand700);
export const IconSunsetLight = wrapSvgWithColor(Sunset, colors.brand700);
export const IconLightDuration = wrapSvgWithColor(Timer, colors.brand700);
export const IconLightBrightness = wrapSvgWithColor(Sun, colors.brand700);

/**
 * Ordered from the dot outwards, because createWifiIcon counts strength from the start of this
 * list.
 */
const BARS = [
  'M12 19.5v.01',
  'M8.5 15.5a5 5 0 0 1 7 0',
  'M5 12a10 10 0 0 1 14 0',
  'M1.5 8.5a15 15 0 0 1 21 0',
];

/** Creates an icon with that many of its four bars in full color, and the others pale. */
function createWifiIcon(strength: number) {
  // A strength of 2 leaves indexes 0 and 1 opaque, the dot and the smallest arc. At 0 the whole
  // icon is pale, and at 4 it is in full color. The arcs are open lines, so they need a fill of
  // none.
  const Drawing = importLineIcon(() => (
    <G fill="none">
      {BARS.map((bar, index) => (
        <Path key={bar} d={bar} opacity={index < strength ? 1 : 0.25} />
      ))}
    </G>
  ));
  return wrapSvgWithColor(Drawing, colors.brand700);
}

export const WifiIcon0 = createWifiIcon(0);
export const WifiIcon1 = createWifiIcon(1);
export const WifiIcon2 = createWifiIcon(2);
export const WifiIcon3 = createWifiIcon(3);
export const WifiIcon4 = createWifiIcon(4);

function createRoundButton(chevron: string) {
  return importSvg({
    width: 40,
    height: 40,
    // The circle leaves a margin of 20 - 16 = 4 on each side. The chevron is given in the same 40
    // by 40 coordinates and should be centered on 20, 20.
    draw: () => (
      <>
        <Circle cx={20} cy={20} r={16} fill={colors.brand100} />
        <Path
          d={chevron}
          fill="none"
          stroke={colors.brand700}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ),
  });
}

/**
 * The two chevrons are 12 wide, from 14 to 26, and differ in whether their tip is at the bottom or
 * the top.
 */
export const ExpandButton = createRoundButton('M14 18l6 6 6-6');
export const CollapseButton = createRoundButton('M14 22l6-6 6 6');
