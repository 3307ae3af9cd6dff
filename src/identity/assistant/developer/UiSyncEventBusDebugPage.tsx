import { useState } from 'react';

import { OrvelUiSyncEventBus } from '#connectivity/sync';
import { useInterval } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

const LOOK_EVERY_MS = 100;

export default function UiSyncEventBusDebugPage() {
  const [stage, setStage] = useState(OrvelUiSyncEventBus.getState);
  // This reads the state regularly instead of adding an actor, as the bus would keep that for good.
  useInterval(() => setStage(OrvelUiSyncEventBus.getState()), LOOK_EVERY_MS);

  return (
    <RivuzeDeveloperPage title="Sync event bus">
      <RivuzeText>Stage: {stage}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
