/*
 * Draws the banner for one piece of news, choosing texts and icon by its stage. Pressing it opens
 * the download page when the data are ready, and dismissing it changes the stored record, whose
 * change signal then makes the parent read the news again.
 */
import Download from 'lucide-react-native/icons/download';
import Hourglass from 'lucide-react-native/icons/hourglass';

import { openExternalWebContentWithMetrics } from '#platform/usage';
import { type Banner, RivuzeBanner } from '#ui/banners';
import { wrapSvgWithColor } from '#ui/icons';
import { inCapitals } from '#ui/strings';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getString } from '../strings';
import { showToast } from '../toasts';
import { getDownloadPageUrl } from './DataDeliveryServiceClient';
import { dismissDsarNews, type DsarNews, logFailure } from './dsarBannerStatus';

/**
 * Each stage needs an entry here, or the type check fails. The texts are looked up once, when this
 * module is first loaded.
 */
const BANNERS = {
  preparing: {
    bannerID: 'DsarPreparingBanner',
    bannerIcon: wrapSvgWithColor(Hourglass, rivuzeColorsV2.brandText),
    headerText: getString('privacy_data_download_banner_header'),
    bodyText: getString('privacy_data_download_banner_message'),
  },
  ready: {
    bannerID: 'DsarReadyBanner',
    bannerIcon: wrapSvgWithColor(Download, rivuzeColorsV2.brandText),
    headerText: getString('privacy_data_download_ready_banner_header'),
    bodyText: getString('privacy_data_download_ready_banner_message'),
    actionText1: inCapitals(getString('download_the_data_now')),
  },
} satisfies Record<DsarNews['stage'], Banner>;

function openDownloadPage(requestId: string) {
  // Building the address is inside the try too, so a failure there also ends in a toast instead of
  // an exception in the press handler.
  try {
    openExternalWebContentWithMetrics(getDownloadPageUrl(requestId));
  } catch (error) {
    logFailure(error);
    showToast('error', 'DsarDownloadPageError', getString('privacy_error_view_message'));
  }
}

/**
 * The news shown is passed on when dismissing, so that a stage which changed meanwhile isn't
 * dismissed unseen.
 */
export default function DsarNewsBanner(news: DsarNews) {
  return (
    <RivuzeBanner
      {...BANNERS[news.stage]}
      testID="dsar-banner"
      actionIconType="dismiss"
      onDismiss={() => void dismissDsarNews(news).catch(logFailure)}
      onBannerPress={news.stage === 'ready' ? () => openDownloadPage(news.requestId) : undefined}
    />
  );
}
