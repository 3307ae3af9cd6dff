import type { LucideIcon } from 'lucide-react-native';
import Eraser from 'lucide-react-native/icons/eraser';
import Info from 'lucide-react-native/icons/info';
import Power from 'lucide-react-native/icons/power';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import Settings from 'lucide-react-native/icons/settings';
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const tones = pictureTones.band;

function drawGesture(marks: ReactNode) {
  return createPicture(
    'band',
    () => (
      <>
        <Rect x={94} y={16} width={52} height={140} rx={12} fill={tones.main} />
        <Rect x={77} y={39} width={86} height={94} rx={22} fill={colors.toneDomain} />
        <Rect x={83} y={45} width={74} height={82} rx={17} fill={tones.dark} />
        <G
          fill="none"
          stroke={tones.accent}
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          {marks}
        </G>
      </>
    ),
    { square: true },
  );
}

export const TapGesture = drawGesture(
  <>
    <Circle cx={120} cy={86} r={8} fill={tones.accent} />
    <Circle cx={120} cy={86} r={22} opacity={0.6} />
  </>,
);
export const ScrollGesture = drawGesture(
  <Path d="M120 60v52M109 71l11-11 11 11M109 101l11 11 11-11" />,
);
export const BackGesture = drawGesture(<Path d="M98 86h44M131 75l11 11-11 11" />);

function drawScreen(content: ReactNode) {
  return importSvg({
    width: 96,
    height: 96,
    draw: () => (
      <>
        <Rect width={96} height={96} rx={24} fill={colors.toneDomain} />
        <Rect x={5} y={5} width={86} height={86} rx={20} fill={tones.dark} />
        {content}
      </>
    ),
  });
}

/** Draws a screen with one large symbol. */
function drawSymbolScreen(Sign: LucideIcon) {
  return drawScreen(
    <G transform="translate(28 28)">
      <Sign size={40} color={tones.accent} strokeWidth={1.75} />
    </G>,
  );
}

/** Draws a screen with three rows. The middle one has to be chosen. */
function drawListScreen(Sign: LucideIcon) {
  return drawScreen(
    <>
      <Path d="M24 22h40M24 74h48" stroke={tones.light} strokeWidth={6} strokeLinecap="round" />
      <Rect x={13} y={34} width={70} height={28} rx={10} fill={tones.accent} />
      <G transform="translate(20 39)">
        <Sign size={18} color={tones.dark} strokeWidth={2.25} />
      </G>
      <Path d="M47 48h26" stroke={tones.dark} strokeWidth={6} strokeLinecap="round" />
    </>,
  );
}

const SettingsScreen = drawSymbolScreen(Settings);

export const sampleScreens = {
  sync: [SettingsScreen, drawListScreen(RefreshCw), drawSymbolScreen(RefreshCw)],
  restart: [SettingsScreen, drawListScreen(Info), drawSymbolScreen(Power)],
  factory_reset: [SettingsScreen, drawListScreen(RotateCcw), drawSymbolScreen(Eraser)],
} as const;
