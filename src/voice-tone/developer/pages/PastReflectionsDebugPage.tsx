import { RivuzeDeveloperPage } from '#ui/pages';

import { vbmL10n } from '../../strings';

/** An empty page, because the content of past reflections isn't decided yet. */
export default function PastReflectionsDebugPage() {
  return <RivuzeDeveloperPage title={vbmL10n.getString('voice_journal_see_past_reflections')} />;
}
