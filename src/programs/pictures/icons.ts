import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Bookmark from 'lucide-react-native/icons/bookmark';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Music from 'lucide-react-native/icons/music';
import Search from 'lucide-react-native/icons/search';
import Slash from 'lucide-react-native/icons/slash';

import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

// The icon for saving. On saved contents it's filled: set `interior` to the icon's own color.
export const IcoSave = wrapSvgWithColor(Bookmark, colors.brand600);

export const IcoSearch = wrapSvgWithColor(Search, colors.brand600);
/** An icon for the search field. */
export const SearchMagnifyingGlass = wrapSvgWithColor(Search, colors.core700);

export const DownArrowBrand = wrapSvgWithColor(ChevronDown, colors.brand600, { size: 20 });
export const LabMusicIcon = wrapSvgWithColor(Music, colors.brand600);

// Icons beside the figures of a program's results. They have no color, as up isn't always better.
export const LabTrendArrowUp = wrapSvgWithColor(ArrowUp, colors.core800);
export const LabTrendArrowDown = wrapSvgWithColor(ArrowDown, colors.core800);
export const LabSlash = wrapSvgWithColor(Slash, colors.core500);
