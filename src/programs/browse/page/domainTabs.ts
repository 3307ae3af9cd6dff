import { Domain } from '#platform/catalog';
import { getString } from '#programs/base';
import type { BrowseContentKey } from '#programs/data';
import type { ScrollTab } from '#ui/buttons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export interface DomainTab extends ScrollTab {
  domain: Domain;
  /** What people switch between, in this order. "Featured" shows the programs' page alone. */
  contentKeys: readonly BrowseContentKey[];
}

const testID = 'labs-tabs';

const FEATURED: DomainTab = {
  domain: Domain.FEATURED,
  tabTitle: getString('ridez_browse_tab_featured'),
  id: 'labs-tabs-whatsnew',
  selectedTabColor: colors.brand650,
  testID,
  contentKeys: [],
};
const FITNESS: DomainTab = {
  domain: Domain.ACTIVITY,
  tabTitle: getString('ridez_browse_tab_activity'),
  id: 'labs-tabs-fitness',
  selectedTabColor: colors.tropical400,
  testID,
  contentKeys: ['WORKOUTS', 'PROGRAMS'],
};
const SLEEP: DomainTab = {
  domain: Domain.SLEEP,
  tabTitle: getString('ridez_browse_tab_sleep'),
  id: 'labs-tabs-sleep',
  selectedTabColor: colors.space400,
  testID,
  contentKeys: ['PROGRAMS'],
};
const NUTRITION: DomainTab = {
  domain: Domain.NUTRITION,
  tabTitle: getString('ridez_browse_tab_nutrition'),
  id: 'labs-tabs-nutrition',
  selectedTabColor: colors.desert600,
  testID,
  contentKeys: ['RECIPES', 'PROGRAMS'],
};
const MINDFULNESS: DomainTab = {
  domain: Domain.MINDFULNESS,
  tabTitle: getString('ridez_browse_tab_mindfulness'),
  id: 'labs-tabs-mindfulness',
  selectedTabColor: colors.ocean300,
  testID,
  contentKeys: ['PROGRAMS'],
};
const TONE: DomainTab = {
  domain: Domain.TONE,
  tabTitle: getString('ridez_browse_tab_tone'),
  id: 'labs-tabs-tone',
  selectedTabColor: colors.brand500,
  testID,
  contentKeys: ['PROGRAMS'],
};

/** Whether sleep and mindfulness have short sessions is for each person to say. */
export function getDomainTabsWithCohortixStatus(
  hasSleepSingles: boolean,
  hasMindfulnessSingles: boolean,
): readonly DomainTab[] {
  return [
    FEATURED,
    FITNESS,
    hasSleepSingles ? { ...SLEEP, contentKeys: ['SLEEP_SINGLES', 'PROGRAMS'] } : SLEEP,
    NUTRITION,
    hasMindfulnessSingles
      ? { ...MINDFULNESS, contentKeys: ['MINDFULNESS_SINGLES', 'PROGRAMS'] }
      : MINDFULNESS,
    TONE,
  ];
}
