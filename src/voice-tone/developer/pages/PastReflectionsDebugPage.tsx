import { RivuzeDeveloperPage } from '#ui/pages';

import { vbmL10n } from '../../strings';

/** Empty so far: nobody has said what past reflections show. */
export default function PastReflectionsDebugPage() {
  return <RivuzeDeveloperPage title={vbmL10n.getString('voice_journal_see_past_reflections')} />;
}
