import Bluetooth from 'lucide-react-native/icons/bluetooth';
import Image from 'lucide-react-native/icons/image';
import Info from 'lucide-react-native/icons/info';
import MicOff from 'lucide-react-native/icons/mic-off';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import WifiOff from 'lucide-react-native/icons/wifi-off';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

export const IcoInfo = wrapSvgWithColor(Info, colors.core700);
export const IcoInfoWhite = wrapSvgWithColor(Info, colors.coreWhite);
export const IcoWarning = wrapSvgWithColor(TriangleAlert, colors.error);
export const IcoWifiOffWhite = wrapSvgWithColor(WifiOff, colors.coreWhite);
export const IcoBluetooth = wrapSvgWithColor(Bluetooth, colors.brand700);
export const IcoMicStatusMute = wrapSvgWithColor(MicOff, colors.brand700);
export const IcoMicStatusDisabled = wrapSvgWithColor(MicOff, colors.core700);
export const icoStatusSyncStill = wrapSvgWithColor(RefreshCw, colors.brand700);
export const ImagePlaceholder = wrapSvgWithColor(Image, colors.core600);
