/*
 * Draws an invitation to review one device, or nothing at all. The device's namespace is turned
 * into a family name, which both the check for an invitation and the invitation itself take.
 */
import { useCallback, useEffect } from 'react';

import { mapDeviceType, OrvelSolvyDeviceType, type DeviceIdentifier } from '#connectivity/devices';
import { navigate } from '#core/navigation';
import {
  corvaneReviewFeatureEventLogger,
  corvaneReviewMetrics,
  CorvaneReviewSettingsIngress,
  shouldShowSettingsCorvaneReview,
} from '#feedback/review';
import { useAsyncLoader } from '#platform/loading';

export default function DeviceReviewRow({ deviceId }: { deviceId: DeviceIdentifier }) {
  const { namespace } = deviceId;
  const family = namespace === OrvelSolvyDeviceType ? 'OrvelSolvy' : mapDeviceType(namespace);
  // Stays the same function until the family changes, so drawing again doesn't hand the loader a
  // new one.
  const ask = useCallback(() => shouldShowSettingsCorvaneReview(family), [family]);
  const { value: isInvited } = useAsyncLoader(ask, false);

  // Counted in an effect that waits for the invitation, so rows that draw nothing aren't counted.
  useEffect(() => {
    if (!isInvited) return;
    corvaneReviewMetrics.recordCounter('CorvaneReviewSettingsSection', 'SettingsWidgetRenderCount');
    void corvaneReviewFeatureEventLogger('corvane_review_settings_section_showed');
  }, [isInvited, family]);

  if (!isInvited) return null;
  return CorvaneReviewSettingsIngress(family, (page) => navigate('RivuzeWebView', page));
}
