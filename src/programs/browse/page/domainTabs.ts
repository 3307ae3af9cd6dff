import { Domain } from '#platform/catalog';
import { getString } from '#programs/base';
import type { BrowseContentKey } from '#programs/data';
import type { ScrollTab } from '#ui/buttons';
import { rivuzeColorsV2 as colors, selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

export interface DomainTabMetadata extends ScrollTab {
  domain: Domain;
  /** The kinds of content in the tab, in this order. "Featured" has only the programs' page. */
  contentTypes: readonly BrowseContentKey[];
}

/** Lists the tabs. Experiments decide whether sleep and mindfulness have short sessions. */
export function getDomainTabsWithCohortixStatus(
  hasSleepSingles: boolean,
  hasMindfulnessSingles: boolean,
): readonly DomainTabMetadata[] {
  const tabs: Omit<DomainTabMetadata, 'testID'>[] = [
    {
      domain: Domain.FEATURED,
      tabTitle: getString('ridez_browse_tab_featured'),
      id: 'labs-tabs-whatsnew',
      selectedTabColor: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
      contentTypes: [],
    },
    {
      domain: Domain.ACTIVITY,
      tabTitle: getString('ridez_browse_tab_activity'),
      id: 'labs-tabs-fitness',
      selectedTabColor: colors.tropical400,
      contentTypes: ['WORKOUTS', 'PROGRAMS'],
    },
    {
      domain: Domain.SLEEP,
      tabTitle: getString('ridez_browse_tab_sleep'),
      id: 'labs-tabs-sleep',
      selectedTabColor: colors.space400,
      contentTypes: hasSleepSingles ? ['SLEEP_SINGLES', 'PROGRAMS'] : ['PROGRAMS'],
    },
    {
      domain: Domain.NUTRITION,
      tabTitle: getString('ridez_browse_tab_nutrition'),
      id: 'labs-tabs-nutrition',
      selectedTabColor: colors.desert600,
      contentTypes: ['RECIPES', 'PROGRAMS'],
    },
    {
      domain: Domain.MINDFULNESS,
      tabTitle: getString('ridez_browse_tab_mindfulness'),
      id: 'labs-tabs-mindfulness',
      selectedTabColor: colors.ocean300,
      contentTypes: hasMindfulnessSingles ? ['MINDFULNESS_SINGLES', 'PROGRAMS'] : ['PROGRAMS'],
    },
    {
      domain: Domain.TONE,
      tabTitle: getString('ridez_browse_tab_tone'),
      id: 'labs-tabs-tone',
      selectedTabColor: colors.brand500,
      contentTypes: ['PROGRAMS'],
    },
  ];
  return tabs.map((tab) => ({ ...tab, testID: 'labs-tabs' }));
}
