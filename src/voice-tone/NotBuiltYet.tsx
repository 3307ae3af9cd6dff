import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { vbmL10n } from './strings';

/** Holds the place of a page that nobody has built yet. */
export default function NotBuiltYet() {
  return (
    <RivuzeDeveloperPage title={vbmL10n.getString('vbm_domain_name')}>
      <RivuzeText>Not built yet</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
