import Apple from 'lucide-react-native/icons/apple';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ChartPie from 'lucide-react-native/icons/chart-pie';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Heart from 'lucide-react-native/icons/heart';
import Pencil from 'lucide-react-native/icons/pencil';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import Salad from 'lucide-react-native/icons/salad';
import Share from 'lucide-react-native/icons/share';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import ThumbsDown from 'lucide-react-native/icons/thumbs-down';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Trash2 from 'lucide-react-native/icons/trash-2';
import Utensils from 'lucide-react-native/icons/utensils';
import WheatOff from 'lucide-react-native/icons/wheat-off';
import X from 'lucide-react-native/icons/x';

import { wrapSvgWithColor } from '#ui/icons';
import {
  rivuzeColorsV2 as colors,
  selectV2ColorFromKeyForMireoLite,
  subjectColors,
} from '#ui/tokens';

/** The color of icons that can be pressed. */
const ACTION_COLOR = selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650');

export const IconNutrition = wrapSvgWithColor(Salad, subjectColors.food);
export const IconNutritionSky300 = wrapSvgWithColor(Salad, colors.ocean300);

// These icons stand for the preferences.
export const IconGroceryCart = wrapSvgWithColor(ShoppingCart, colors.coreDark);
export const IconMealsCoreDark = wrapSvgWithColor(Utensils, colors.coreDark);
export const IconRestrictionsCoreDark = wrapSvgWithColor(WheatOff, colors.coreDark);
export const IconDislikeCoreDark = wrapSvgWithColor(ThumbsDown, colors.coreDark);
export const IconActivity = wrapSvgWithColor(Heart, colors.coreDark);
export const IconLikeCoreDark = wrapSvgWithColor(ThumbsUp, colors.coreDark);
export const IconNutritionApple = wrapSvgWithColor(Apple, colors.coreDark);

// These icons stand for actions on a meal, a menu or a list.
export const IconEditCoreWhite = wrapSvgWithColor(Pencil, colors.coreWhite);
export const IconGroceryListCoreWhite = wrapSvgWithColor(ShoppingCart, colors.coreWhite);
export const IconShoppingCartBrand650 = wrapSvgWithColor(ShoppingCart, ACTION_COLOR);
export const IconDeleteBrand650 = wrapSvgWithColor(Trash2, ACTION_COLOR);
export const IconShare = wrapSvgWithColor(Share, ACTION_COLOR);
export const PlusSign = wrapSvgWithColor(Plus, ACTION_COLOR);
export const IconCloseBrand650 = wrapSvgWithColor(X, ACTION_COLOR);
export const IconFtuePlay = wrapSvgWithColor(Play, colors.brand600, { solid: true });

export const IconArrowRightBrand600 = wrapSvgWithColor(ArrowRight, colors.brand600);
export const IconCaretUpBrand650 = wrapSvgWithColor(ChevronUp, ACTION_COLOR);
export const IconCaretDownBrand650 = wrapSvgWithColor(ChevronDown, ACTION_COLOR);
export const IconCaretLeftBrand650 = wrapSvgWithColor(ChevronLeft, ACTION_COLOR);
export const IconCaretRightBrand650 = wrapSvgWithColor(ChevronRight, ACTION_COLOR);
export const IconCaretRightCore600 = wrapSvgWithColor(ChevronRight, colors.core600);

// These icons show how well a menu suits its eating style.
export const IconResultsCheckBrand500 = wrapSvgWithColor(CircleCheck, colors.brand500);
export const IconChartCoreDark = wrapSvgWithColor(ChartPie, colors.coreDark);
