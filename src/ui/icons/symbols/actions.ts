import Calendar from 'lucide-react-native/icons/calendar';
import Check from 'lucide-react-native/icons/check';
import ChevronsLeftRight from 'lucide-react-native/icons/chevrons-left-right';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import ThumbsDown from 'lucide-react-native/icons/thumbs-down';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Trash2 from 'lucide-react-native/icons/trash-2';
import X from 'lucide-react-native/icons/x';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

export const IcoCancel = wrapSvgWithColor(X, colors.coreDark);
export const IcoCancelBrand = wrapSvgWithColor(X, colors.brand600);
export const IcoCancelCore = wrapSvgWithColor(X, colors.core700);
export const IcoDoneWhite = wrapSvgWithColor(Check, colors.coreWhite);
export const IcoAdd = wrapSvgWithColor(Plus, colors.brand600);
export const DeleteIcon = wrapSvgWithColor(Trash2, colors.core700);
export const IcoOverflow = wrapSvgWithColor(Ellipsis, colors.coreDark);
export const IcoCalendar = wrapSvgWithColor(Calendar, colors.brand600);
export const IcoRefresh = wrapSvgWithColor(RefreshCw, colors.brand600);
export const IcoThumbsUp = wrapSvgWithColor(ThumbsUp, colors.brand600);
export const IcoThumbsDown = wrapSvgWithColor(ThumbsDown, colors.brand600);
export const IcoHypnogramGrabber = wrapSvgWithColor(ChevronsLeftRight, colors.brand700);
export const IcoPlay = wrapSvgWithColor(Play, colors.coreWhite, { solid: true });
export const IcoPause = wrapSvgWithColor(Pause, colors.coreWhite, { solid: true });
