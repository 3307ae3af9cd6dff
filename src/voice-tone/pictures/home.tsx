/*
 * Exports lucide's microphone icon in the brand600 color.
 */
import Mic from 'lucide-react-native/icons/mic';

import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const IcoMicStatusReady = wrapSvgWithColor(Mic, colors.brand600);
