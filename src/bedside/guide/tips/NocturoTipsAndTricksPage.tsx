/*
 * Puts the list of films into a scrolling page with a localized title and a separate accessibility
 * label for it; loading, errors and playback are left to the content component.
 */
import { bedsideLocalization } from '#bedside/strings';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { NocturoTipsAndTricksPageContent } from './NocturoTipsAndTricksPageContent';

const { getString } = bedsideLocalization;

/** Shows six short films about the device. */
export default function NocturoTipsAndTricksPage() {
  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('tips_and_tricks_page_name')}
      accessibilityLabelForTitle={getString('tips_and_tricks_accessibility_page_name')}
    >
      <NocturoTipsAndTricksPageContent />
    </RivuzeNavigationScrollingChildPage>
  );
}
