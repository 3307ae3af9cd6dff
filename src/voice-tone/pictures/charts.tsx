import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import { Path } from 'react-native-svg';

import { importSvg, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const VbmZoomIn = wrapSvgWithColor(ZoomIn, colors.brand700);
export const VbmZoomOut = wrapSvgWithColor(ZoomOut, colors.coreWhite);

/** The caret points up to a bar, and its line leads down to the bar's description. */
export const VbmChartCaret = importSvg({
  width: 40,
  height: 28,
  draw: () => <Path d="M20 2l8 10h-7v16h-2V12h-7z" fill={colors.brand700} />,
});
