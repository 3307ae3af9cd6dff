import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

export const CaretIcon = wrapSvgWithColor(ChevronRight, colors.core700);
export const IcoArrowList = wrapSvgWithColor(ChevronRight, colors.core700);
export const ArrowListCore = wrapSvgWithColor(ChevronRight, colors.core700);
export const IconArrowDown = wrapSvgWithColor(ChevronDown, colors.core700);
export const IconArrowUp = wrapSvgWithColor(ChevronUp, colors.core700);
export const IcoBackNav = wrapSvgWithColor(ArrowLeft, colors.brand600);
export const IcoArrowLeft = wrapSvgWithColor(ArrowLeft, colors.brand600);
export const IcoBack = wrapSvgWithColor(ChevronLeft, colors.brand700);
export const IcoGoForward = wrapSvgWithColor(ChevronRight, colors.brand700);
export const backArrow = wrapSvgWithColor(ArrowLeft, colors.brand700);
export const forwardArrow = wrapSvgWithColor(ArrowRight, colors.brand700);
