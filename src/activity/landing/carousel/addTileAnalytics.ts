import { useEffect, useState } from 'react';

import { activityLocalization } from '#activity/strings';
import { sendAppDomainLogEvent } from '#platform/analytics';

const describeAddTile = () => ({
  objectName: 'manual_activity_click_add_carousel',
  objectValue: activityLocalization.getString('new_activity_add_button_newline'),
  objectType: 'BUTTON',
  action: 'TAP',
  domainName: 'ACTIVITY',
});

export function logAddTileInteraction(workoutCount: number): void {
  sendAppDomainLogEvent('INTERACTION', {
    ...describeAddTile(),
    horizontalContainerName: 'ACTIVITIES',
    horizontalPosition: '1',
    totalHorizontalPositions: String(workoutCount + 1),
  });
}

export function useAddTileImpression(): void {
  const [createdAt] = useState(() => Date.now());

  useEffect(() => {
    const mountedAt = Date.now();
    return () =>
      sendAppDomainLogEvent(
        'IMPRESSION',
        { ...describeAddTile(), isPressable: '1', isVisible: '1' },
        { duration: Date.now() - mountedAt, latency: mountedAt - createdAt },
      );
  }, [createdAt]);
}
