// An active icon has its subject's color. A disabled one is for the hub's gray rows.

import Activity from 'lucide-react-native/icons/activity';
import AudioLines from 'lucide-react-native/icons/audio-lines';
import Dumbbell from 'lucide-react-native/icons/dumbbell';
import Flame from 'lucide-react-native/icons/flame';
import Footprints from 'lucide-react-native/icons/footprints';
import Moon from 'lucide-react-native/icons/moon';
import PersonStanding from 'lucide-react-native/icons/person-standing';

import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2, subjectColors } from '#ui/tokens';

/**
 * One gray for the disabled icons, so that rows without a color of their own look alike.
 */
const DISABLED = rivuzeColorsV2.core800;

/**
 * The color is bound here, once, when the module loads. Cards receive a finished icon component
 * and needn't know the subject's color.
 */
export const IconActivityActive = wrapSvgWithColor(Activity, subjectColors.activity);
export const IconActivityDisabled = wrapSvgWithColor(Activity, DISABLED);
/**
 * Sleep has just the active form here, unlike the other subjects in this group.
 */
export const IconSleepActive = wrapSvgWithColor(Moon, subjectColors.sleep);
export const IconVbmActive = wrapSvgWithColor(AudioLines, subjectColors.tone);
export const IconVbmDisabled = wrapSvgWithColor(AudioLines, DISABLED);
export const IconBodyActive = wrapSvgWithColor(PersonStanding, subjectColors.body);
export const IconBodyDisabled = wrapSvgWithColor(PersonStanding, DISABLED);
export const IconMovementActive = wrapSvgWithColor(Dumbbell, subjectColors.movement);
export const IconMovementDisabled = wrapSvgWithColor(Dumbbell, DISABLED);

/**
 * The same component under a second name, so a change to the active icon shows in the pinned tile
 * too.
 */
export const ActivityPinnedMetricIcon = IconActivityActive;
/**
 * Steps and calories have their own shapes but share the activity color, which marks them as one
 * subject.
 */
export const StepsPinnedMetricIcon = wrapSvgWithColor(Footprints, subjectColors.activity);
export const CaloriesPinnedMetricIcon = wrapSvgWithColor(Flame, subjectColors.activity);
export const VbmPinnedMetricIcon = IconVbmActive;
