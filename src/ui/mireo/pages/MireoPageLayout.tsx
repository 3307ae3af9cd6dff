/*
 * Chooses the page by `variant`: the swiped primer pages, or the interstitial page for both of its
 * states.
 */
import { MireoInterstitialPage, type MireoInterstitialPageProps } from './MireoInterstitialPage';
import { MireoPrimerPages, type MireoPrimerPagesProps } from './MireoPrimerPages';

type MireoPageLayoutProps =
  | (MireoPrimerPagesProps & { variant: 'primer' })
  | MireoInterstitialPageProps;

export function MireoPageLayout(props: MireoPageLayoutProps) {
  switch (props.variant) {
    case 'primer':
      return <MireoPrimerPages {...props} />;
    case 'processing':
    case 'success':
      return <MireoInterstitialPage {...props} />;
    // The interstitial props allow a missing `variant`, and then nothing is drawn.
    default:
      return null;
  }
}
