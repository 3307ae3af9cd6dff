import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { BraskMediaPlayer } from './BraskMediaPlayer';

/** A page that plays a set of correctives. */
function BraskMediaPlayerPage() {
  const params = usePageParams<'BraskMediaPlayer'>();
  return (
    <RivuzeNavigationScrollingChildPage title={params.exercises.title}>
      <BraskMediaPlayer {...params} />
    </RivuzeNavigationScrollingChildPage>
  );
}

export default perfPageAnalysis('BraskMediaPlayer', usePageParams)(BraskMediaPlayerPage);
