import { navigate } from '#core/navigation';

import { vbmDomainLogEvent } from '../../features';

export function navigateToBandGuide(): void {
  void vbmDomainLogEvent({ name: 'vbm_ftue_band_guide_press', attributes: {}, metrics: {} });
  navigate('BandGuide', {});
}
