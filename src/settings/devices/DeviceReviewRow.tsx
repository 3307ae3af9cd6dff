import { useEffect, useState } from 'react';

import { mapDeviceType, OrvelSolvyDeviceType, type DeviceIdentifier } from '#connectivity/devices';
import { navigate } from '#core/navigation';
import {
  corvaneReviewFeatureEventLogger,
  corvaneReviewMetrics,
  CorvaneReviewSettingsIngress,
  shouldShowSettingsCorvaneReview,
} from '#feedback/review';

export default function DeviceReviewRow({ deviceId }: { deviceId: DeviceIdentifier }) {
  const { namespace } = deviceId;
  const family = namespace === OrvelSolvyDeviceType ? 'OrvelSolvy' : mapDeviceType(namespace);
  const [invitedFamily, setInvitedFamily] = useState<string>();

  useEffect(() => {
    let isWanted = true;

    async function invite() {
      if (!(await shouldShowSettingsCorvaneReview(family)) || !isWanted) return;
      setInvitedFamily(family);
      corvaneReviewMetrics.recordCounter(
        'CorvaneReviewSettingsSection',
        'SettingsWidgetRenderCount',
      );
      void corvaneReviewFeatureEventLogger('corvane_review_settings_section_showed');
    }

    void invite();
    return () => {
      isWanted = false;
    };
  }, [family]);

  if (invitedFamily !== family) return null;
  return CorvaneReviewSettingsIngress(family, (page) => navigate('RivuzeWebView', page));
}
