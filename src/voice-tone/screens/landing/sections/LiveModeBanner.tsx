import { useEffect } from 'react';

import { liveNavigate } from '#core/navigation';

import {
  getShouldDismissLiveBannerFromStorage,
  setShouldDismissLiveBannerInStorage,
} from '../../../data/band';
import { vbmDomainLogEvent } from '../../../features';
import { vbmL10n } from '../../../strings';
import { useDismissal } from '../useDismissal';
import { LandingBanner } from './LandingBanner';

const { getString } = vbmL10n;

const DISMISSAL = {
  read: getShouldDismissLiveBannerFromStorage,
  write: setShouldDismissLiveBannerInStorage,
};

const BANNER = { pageId: 'VBMLandingPage', objectId: 'live_mode_banner' };

const logEvent = (name: string, attributes: Record<string, string>) =>
  void vbmDomainLogEvent({ name, attributes: { ...BANNER, ...attributes }, metrics: {} });

const logTap = (eventId: string, objectName: string) =>
  logEvent('INTERACTION', {
    eventId: `live_mode_banner_${eventId}_interaction`,
    domainName: 'TONE',
    action: 'TAP',
    objectType: 'BUTTON',
    objectName,
  });

/** Tells that the phone can listen too. It stays until somebody closes it. */
export function LiveModeBanner() {
  const { isDismissed, dismiss } = useDismissal(DISMISSAL);
  const isShown = isDismissed === false;

  useEffect(() => {
    if (!isShown) return;
    logEvent('IMPRESSION', {
      eventId: 'live_mode_banner_impression',
      objectName: 'Live Mode banner',
      objectType: 'MODAL',
    });
  }, [isShown]);

  if (!isShown) return null;
  return (
    <LandingBanner
      isTip
      bannerID="vbm-landing-page-live-mode"
      testID="vbm-landing-page-live-mode-banner"
      bodyText={getString('live_mode_banner_title')}
      actionText1={getString('live_mode_banner_button')}
      actionIconType="dismiss"
      onBannerPress={() => {
        logTap('try_now', getString('live_mode_banner_button'));
        liveNavigate('VBMLiveSentiment');
      }}
      onDismiss={() => {
        logTap('dismiss', 'x_dismiss');
        dismiss();
      }}
    />
  );
}
