import { back } from '#core/navigation';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { DebugEnvironmentOverride } from './overrides/DebugEnvironmentOverride';
import { DebugHomeFeedSleepPriorityOverride } from './overrides/DebugHomeFeedSleepPriorityOverride';
import { DebugProcessingOverride } from './overrides/DebugProcessingOverride';
import { DebugSleepScoreOverride } from './overrides/DebugSleepScoreOverride';
import { DebugSourceAttributesOverride } from './overrides/DebugSourceAttributesOverride';

/** Puts the sleep screens into a state that is hard to come by. */
export default function SleepComponentsPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Sleep overrides">
      <DebugHomeFeedSleepPriorityOverride onRequestParentClose={() => back()} />
      <DebugSleepScoreOverride />
      <DebugSourceAttributesOverride />
      <DebugProcessingOverride />
      <RivuzeSectionHeaderEmphasized title="Bedroom" />
      <DebugEnvironmentOverride />
    </RivuzeNavigationScrollingChildPage>
  );
}
