/*
 * Puts the tips list into a scrolling page with a navigation title, and gives that title a longer
 * wording for screen readers than the one shown.
 */
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getString } from '../strings';
import { TipsAndTricksContent } from './TipsAndTricksContent';

export default function TipsAndTricksPage() {
  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('tips_and_tricks_page_name')}
      accessibilityLabelForTitle={getString('tips_and_tricks_accesibility_page_name')}
      testID="tips-and-tricks-page"
    >
      <TipsAndTricksContent />
    </RivuzeNavigationScrollingChildPage>
  );
}
