/*
 * Shows developer controls that put the tone screens into chosen states. The sections are built
 * anew with each render from the shared day summaries, two flags in the store and three values
 * that are read asynchronously. Store and context changes arrive by themselves, while the feed
 * cards' values have to be read again after a write.
 */
import { use, useCallback, useEffect, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import {
  getDOUCardFirstShownTimestamp,
  getIsLastKnownMicStatusEnabled,
  getLastVisitedToneIngressTimestamp,
} from '../../data/band';
import { DailySummaryDataContext } from '../../data/summaries';
import { attempt } from '../attempt';
import { HelperButtonsList } from './HelperButtonsList';
import { createAccessorySection } from './sections/createAccessorySection';
import { createEnrollmentSection } from './sections/createEnrollmentSection';
import { createFeedCardsSection, type FeedCardValues } from './sections/createFeedCardsSection';
import { createLandingPageSection } from './sections/createLandingPageSection';
import { createToneTileSection } from './sections/createToneTileSection';

/**
 * The values behind the feed's cards. They are read again whenever the page comes to the front,
 * because other pages change them.
 */
function useFeedCardValues() {
  const isFocused = useIsPageFocused();
  // These stand in until the first read ends, and look the same as values that were never stored.
  const [values, setValues] = useState<FeedCardValues>({
    isLastKnownMicStatusEnabled: false,
    lastVisit: null,
    douCardFirstShown: null,
  });

  // The empty dependency list keeps this function the same between renders, so the effect below
  // runs only when the focus changes.
  const read = useCallback(async () => {
    // If one read fails, none of the values is replaced, and attempt logs the error.
    const [isLastKnownMicStatusEnabled, lastVisit, douCardFirstShown] = await Promise.all([
      getIsLastKnownMicStatusEnabled(),
      getLastVisitedToneIngressTimestamp(),
      getDOUCardFirstShownTimestamp(),
    ]);
    setValues({ isLastKnownMicStatusEnabled, lastVisit, douCardFirstShown });
  }, []);

  useEffect(() => {
    if (isFocused) attempt(read);
  }, [isFocused, read]);

  // The write has to end before the read starts, or the switches could get the old values again.
  // If the write fails, the read is skipped and the values stay as they were.
  function change(write: () => Promise<void>) {
    attempt(async () => {
      await write();
      await read();
    });
  }

  return { values, change };
}

/** A developers' menu that puts the tone screens into rare states. */
export default function VBMDebugHelpersLandingPage() {
  const summaries = use(DailySummaryDataContext);
  const feedCards = useFeedCardValues();
  // The domain may be absent from the store. The comparison turns that into false, so the switch
  // gets a boolean in any case.
  const isEnrolled = useStoreSelector(
    ({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus === true,
  );
  const hasHistoricalData = useStoreSelector(
    ({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData === true,
  );

  return (
    <RivuzeNavigationScrollingChildPage title="Voice tone states">
      <HelperButtonsList
        sections={[
          createToneTileSection(summaries),
          createEnrollmentSection({ isEnrolled, hasHistoricalData }),
          createAccessorySection(),
          createLandingPageSection(summaries),
          createFeedCardsSection(feedCards.values, feedCards.change),
        ]}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}
