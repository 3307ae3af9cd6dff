/*
 * Puts the kit's component samples on one page, below a header with a back button. The entries are
 * plain data from the neighboring modules, and the kit's debug page receives the whole list and
 * does the rendering. Nothing registers itself: a new sample has to be imported here and added to
 * the list.
 */
import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { MireoDebugPage, type MireoDebugPageEntry } from '#ui/mireo';
import { RivuzeChildPageContainer } from '#ui/pages';

import {
  MireoButtonDebug,
  MireoSelectableButtonDebug,
  MireoSelectableButtonGroupDebug,
} from './buttonEntries';
import { ColorsTokenDebug } from './ColorsTokenDebug';
import { MireoIconDebug, MireoTextDebugPage } from './inkEntries';
import { LayoutDebugPage } from './LayoutDebugPage';
import { MireoInterstitialPageDebug } from './MireoInterstitialPageDebug';
import { MireoPrimerPagesDebug } from './MireoPrimerPagesDebug';
import {
  ExampleComponentDebugPage,
  MireoPaginationDebug,
  MireoSpinnerDebug,
} from './singleComponentEntries';

/**
 * Built once at module level, so the debug page gets the same array on each render. The entries
 * are passed on in this order, unsorted.
 */
const debugPageList: readonly MireoDebugPageEntry[] = [
  MireoInterstitialPageDebug,
  MireoSelectableButtonGroupDebug,
  MireoSelectableButtonDebug,
  MireoSpinnerDebug,
  MireoButtonDebug,
  MireoPrimerPagesDebug,
  ColorsTokenDebug,
  MireoPaginationDebug,
  MireoIconDebug,
  ExampleComponentDebugPage,
  LayoutDebugPage,
  MireoTextDebugPage,
];

export function MireoComponentsDebugPage() {
  return (
    <RivuzeChildPageContainer
      title="Mireo components"
      headerLeft={<RivuzeHeaderBackButton onPress={back} />}
    >
      <MireoDebugPage entries={debugPageList} />
    </RivuzeChildPageContainer>
  );
}
