import { useState } from 'react';

import { OrvelUiSyncEventBus } from '#connectivity/sync';
import { useInterval } from '#platform/utilities';
import { RivuzeText } from '#ui/text';

import { DebugPage } from './DebugPage';

const LOOK_EVERY_MS = 100;

export default function UiSyncEventBusDebugPage() {
  const [stage, setStage] = useState(OrvelUiSyncEventBus.getState);
  // Not an actor: the bus would keep it for good.
  useInterval(() => setStage(OrvelUiSyncEventBus.getState()), LOOK_EVERY_MS);

  return (
    <DebugPage title="Sync event bus">
      <RivuzeText>Stage: {stage}</RivuzeText>
    </DebugPage>
  );
}
