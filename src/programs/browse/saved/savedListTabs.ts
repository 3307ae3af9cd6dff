import type { ContentType } from '#platform/catalog';
import type { ScrollTab } from '#ui/buttons';

import { getString } from '../page/strings';

export interface SavedListTab extends ScrollTab {
  contentTypes: readonly ContentType[];
}

export const PROGRAMS_TAB: SavedListTab = {
  id: 'saved-programs',
  tabTitle: getString('programs'),
  contentTypes: ['PROGRAM'],
};

/** The tabs of the saved list. Each kind of content is in one of them. */
export const SAVED_LIST_TABS: readonly SavedListTab[] = [
  PROGRAMS_TAB,
  {
    id: 'saved-workouts',
    tabTitle: getString('workouts'),
    contentTypes: ['WORKOUT', 'AI_WORKOUT', 'CHECK_IN_WORKOUT'],
  },
  { id: 'saved-recipes', tabTitle: getString('recipes'), contentTypes: ['RECIPE'] },
  {
    id: 'saved-sessions',
    tabTitle: getString('sessions'),
    contentTypes: ['SLEEP_SINGLE', 'MINDFULNESS_SINGLE'],
  },
];
