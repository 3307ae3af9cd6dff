import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { BraskMediaPlayer } from './BraskMediaPlayer';

/** A set of correctives on a page of its own. */
export default function BraskMediaPlayerPage() {
  const params = usePageParams<'BraskMediaPlayer'>();
  return (
    <RivuzeNavigationScrollingChildPage title={params.exercises.title}>
      <BraskMediaPlayer {...params} />
    </RivuzeNavigationScrollingChildPage>
  );
}
