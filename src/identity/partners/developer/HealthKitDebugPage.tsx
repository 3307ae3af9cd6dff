/*
 * Lets a developer see whether the phone has a health store and ask for access to its data, with
 * both results shown in a row list. The outcome row stays empty until the request settles.
 */
import { useState } from 'react';

import { ThirdPartyHealthDataModule } from '#connectivity/accessory';
import { describeError } from '#platform/utilities';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { useHasHealthStore } from '../health-store/useHasHealthStore';

export default function HealthKitDebugPage() {
  const hasHealthStore = useHasHealthStore();
  const [outcome, setOutcome] = useState<string>();

  function requestAccess() {
    // "Answered" only means that the request ended without an error, not that access was granted.
    ThirdPartyHealthDataModule.requestOSFitnessDataAccess().then(
      () => setOutcome('Answered'),
      (error: unknown) => setOutcome(describeError(error)),
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage title="HealthKit module">
      <RowList>
        <RivuzeListItem name="Available" description={String(hasHealthStore ?? 'Loading...')} />
        <RivuzeListItem name="Request access" description={outcome} onPress={requestAccess} />
      </RowList>
    </RivuzeNavigationScrollingChildPage>
  );
}
