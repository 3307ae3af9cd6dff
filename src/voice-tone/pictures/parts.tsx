/*
 * Provides the capture-mode icons, in a brand and a core color, and a success checkmark. The icons
 * are recolored lucide pictures; the checkmark is drawn by hand.
 */
import Clock from 'lucide-react-native/icons/clock';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Watch from 'lucide-react-native/icons/watch';
import { Circle, Path } from 'react-native-svg';

import { importSvg, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

// Icons for how a conversation was captured:
export const IcoVbmLive = wrapSvgWithColor(Smartphone, colors.brand600);
export const IcoVbmLiveCore = wrapSvgWithColor(Smartphone, colors.core700);
export const IcoVbmManual = wrapSvgWithColor(Watch, colors.brand600);
export const IcoVbmManualCore = wrapSvgWithColor(Watch, colors.core700);
/**
 * Exists in the core color alone, so the mode table uses it for both variants.
 */
export const VbmIconModeAuto = wrapSvgWithColor(Clock, colors.core700);

export const VbmSuccessCheckmark = importSvg({
  width: 64,
  height: 64,
  // The check is an open line without fill, painted after the disc so that it stays visible.
  draw: () => (
    <>
      <Circle cx={32} cy={32} r={32} fill={colors.brand600} />
      <Path
        d="m20 33 8.5 8.5L45 24"
        fill="none"
        stroke={colors.coreWhite}
        strokeWidth={4.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
});
