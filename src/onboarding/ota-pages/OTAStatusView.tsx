import { useEffect } from 'react';

import { useStoreSelector } from '#core/store';
import type { FirmwareUpdateState } from '#native';
import { Centered } from '#onboarding/frame';
import { oobeMetrics } from '#onboarding/ota';
import { appDomainLogEvent, appDomainTrackAnalytics } from '#platform/analytics';

import type { StringKey } from './strings';
import { FooterText, OtaCheckBase } from './views/OtaCheckBase';
import { BandAtWork, FirmwareUpdatePicture } from './views/pictures';

/** The names of the statuses' events. They are also the keys of their texts. */
const EVENTS = {
  InProgress: 'oobe_ota_status_in_progress',
  Completed: 'oobe_ota_status_completed',
  CompletedWithError: 'oobe_ota_status_completed_with_error',
  Idle: 'oobe_ota_status_idle',
  Unknown: 'oobe_ota_status_unknown',
} satisfies Record<FirmwareUpdateState, StringKey>;

/** Shows the band's last report about an update, whatever has started that. */
function OTAStatusView() {
  const status = useStoreSelector(
    ({ common }) => common?.accessory.firmwareUpdateStatus.type ?? 'Unknown',
  );

  useEffect(() => {
    void appDomainLogEvent(EVENTS[status]);
    oobeMetrics.recordCounter('OtaStatus', status);
  }, [status]);

  return (
    <OtaCheckBase
      titleKey="oobe_ota_status_title"
      renderFooter={() => <FooterText textKey={EVENTS[status]} />}
    >
      <Centered>{status === 'InProgress' ? <BandAtWork /> : <FirmwareUpdatePicture />}</Centered>
    </OtaCheckBase>
  );
}

export default appDomainTrackAnalytics('oobe_info_rossel_ota_status')(OTAStatusView);
