import { RivuzePaginationTabs } from '#ui/buttons';
import { capitals } from '#ui/tokens';

import { vbmDomainLogEvent } from '../../features';
import { vbmL10n } from '../../strings';

/** The figure that determines the bars' heights. */
export type EmotionType = 'positivity' | 'energy';

const INDEX_OPTION_MAPPING = [
  {
    title: vbmL10n.getString('vbm_positivity_label'),
    value: 'positivity',
    testID: 'positivity',
  },
  { title: vbmL10n.getString('vbm_energy_label'), value: 'energy', testID: 'energy' },
] as const;

interface PETabsProps {
  selectedPETab: EmotionType;
  onPETabSelect: (tab: EmotionType) => void;
}

export function PETabs({ selectedPETab, onPETabSelect }: PETabsProps) {
  function select(index: number) {
    const tab = INDEX_OPTION_MAPPING[index]?.value;
    if (!tab) return;
    void vbmDomainLogEvent({
      name: `vbm_phrases_PETab_${tab}_select`,
      attributes: {},
      metrics: {},
    });
    onPETabSelect(tab);
  }

  return (
    <RivuzePaginationTabs
      options={INDEX_OPTION_MAPPING}
      selectedIndex={INDEX_OPTION_MAPPING.findIndex(({ value }) => value === selectedPETab)}
      onTabSelect={select}
      textStyle={capitals}
    />
  );
}
