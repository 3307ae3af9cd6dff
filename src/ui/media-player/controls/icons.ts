/*
 * Gives five Lucide icons the white of the controls, so that they can be used as the `icon` of a
 * `ControlButton`. Each comes from its own path, which avoids loading the package's whole set.
 */
import Captions from 'lucide-react-native/icons/captions';
import CaptionsOff from 'lucide-react-native/icons/captions-off';
import Maximize from 'lucide-react-native/icons/maximize';
import Minimize from 'lucide-react-native/icons/minimize';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';

import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const IcoCaptions = wrapSvgWithColor(Captions, colors.coreWhite);
export const IcoCaptionsOff = wrapSvgWithColor(CaptionsOff, colors.coreWhite);
export const IcoEnterFullscreen = wrapSvgWithColor(Maximize, colors.coreWhite);
export const IcoExitFullscreen = wrapSvgWithColor(Minimize, colors.coreWhite);
export const IcoReplay = wrapSvgWithColor(RotateCcw, colors.coreWhite);
