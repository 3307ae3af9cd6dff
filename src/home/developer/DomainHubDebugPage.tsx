/*
 * Shows the real hub page with a manager of its own, filled with the fake domains of the "Default"
 * scenario.
 */
import { useState } from 'react';

import { back } from '#core/navigation';
import { DomainHubManager } from '#home/feed';
import { DomainHubPage } from '#home/page';

import { getRivuzeFakeManifests } from './simulated/getRivuzeFakeManifests';
import { WithWayBack } from './WithWayBack';

export default function DomainHubDebugPage() {
  // Kept in state, so a new render doesn't replace the manager and lose its cards.
  const [manager] = useState(() => {
    const own = DomainHubManager();
    own.setManifests(
      getRivuzeFakeManifests('Default', { requestFeedReload: own.requestDataReload }),
    );
    return own;
  });

  return (
    <WithWayBack onBack={() => back()}>
      <DomainHubPage manager={manager} />
    </WithWayBack>
  );
}
