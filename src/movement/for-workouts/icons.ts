import Check from 'lucide-react-native/icons/check';

import { IcoAdd, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

export const WarmUpCooldownPlus = IcoAdd;
export const WarmUpCooldownCheckmark = wrapSvgWithColor(Check, rivuzeColorsV2.brand600);
