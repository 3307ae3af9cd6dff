import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { BraskMediaPlayer } from './BraskMediaPlayer';

/** A set of correctives on a page of its own. */
function BraskMediaPlayerPage() {
  const params = usePageParams<'BraskMediaPlayer'>();
  return (
    <RivuzeNavigationScrollingChildPage title={params.exercises.title}>
      <BraskMediaPlayer {...params} />
    </RivuzeNavigationScrollingChildPage>
  );
}

export default perfPageAnalysis('BraskMediaPlayer', usePageParams)(BraskMediaPlayerPage);
