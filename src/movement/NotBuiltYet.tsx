import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { braskLocalization } from './strings';

/** Holds the place of a page that nobody has built yet. Nothing offers it to a person. */
export default function NotBuiltYet() {
  return (
    <RivuzeDeveloperPage title={braskLocalization.getString('hub_card_title')}>
      <RivuzeText>Not built yet</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
