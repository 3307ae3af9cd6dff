/*
 * Shows whether a health store is available and requests access to it on a press, with plain list
 * items placed straight on the page. The result of the request appears as the description of the
 * row that was pressed.
 */
import { useState } from 'react';

import { ThirdPartyHealthDataModule } from '#connectivity/accessory';
import { describeError } from '#platform/utilities';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { useHasHealthStore } from './useHasHealthStore';

export default function HealthKitDebugPage() {
  const hasHealthStore = useHasHealthStore();
  const [outcome, setOutcome] = useState<string>();

  function requestAccess() {
    // Both outcomes end in setOutcome, so a rejection shows as text and doesn't go unhandled. A
    // second press replaces the earlier text.
    ThirdPartyHealthDataModule.requestOSFitnessDataAccess().then(
      () => setOutcome('Answered'),
      (error: unknown) => setOutcome(describeError(error)),
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage title="HealthKit module">
      <RivuzeListItem
        name="Available"
        description={String(hasHealthStore ?? 'Loading...')}
        isSeparatorEnabled
      />
      <RivuzeListItem name="Request access" description={outcome} onPress={requestAccess} />
    </RivuzeNavigationScrollingChildPage>
  );
}
