import { useMemo, useState } from 'react';

import type { ActivityWorkoutSession } from '#activity/data';
import { useStoreSelector } from '#core/store';
import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import type { WidgetRequest } from '#presentation/client';

import { findPlanWorkout } from './findPlanWorkout';

const SLOT = { pageId: 'PostWorkoutSummary', slotName: 'PageContent' };

type SlotWidgets = NonNullable<ReturnType<typeof useSlotWidgets>['slotWidgets']>;

function getPlanType(session: ActivityWorkoutSession): string {
  if (session.checkInWorkout.featureStatus === 'Available') return 'checkIn';
  return session.workoutsAIMovementsV2?.status === 'Available' ? 'interactive' : '';
}

/** The service chooses the cards by these four texts. */
function createRequest(session: ActivityWorkoutSession, isPfp: boolean): WidgetRequest {
  return {
    getPlacementsRequest: {
      pageSlotMappings: { [SLOT.pageId]: [SLOT.slotName] },
      requestContext: {
        customMetadata: {
          activityType: session.sessionSubtype ?? '',
          isComputerVision: String(!!session.workoutsAIMovementsV2),
          isPfp: String(isPfp),
          planType: getPlanType(session),
        },
      },
    },
  };
}

/**
 * The cards in the service's order. If the workout changes, the old ones stay until the new ones
 * have arrived.
 */
function useCards(slotWidgets: SlotWidgets | undefined, loadingState: LoadingState) {
  const come = useMemo(
    () =>
      slotWidgets
        ?.asScrollingPageListItems()
        .get(SLOT)
        ?.widgets.map(({ data }) => data) ?? [],
    [slotWidgets],
  );
  const [shown, setShown] = useState(come);

  const isSettled = slotWidgets !== undefined || loadingState === LoadingState.Complete;
  if (isSettled && shown !== come) setShown(come);
  return isSettled ? come : shown;
}

/**
 * The summary's cards. Without a workout they aren't requested, as the service would choose other
 * ones that have nothing to show.
 */
export function useSummaryCards(sessionId: string, session: ActivityWorkoutSession | null) {
  const isPfp = useStoreSelector(
    ({ pfpDomain }) => findPlanWorkout(pfpDomain?.adherence, sessionId) !== -1,
  );
  const { loadingState, slotWidgets, reload } = useSlotWidgets(
    session ? createRequest(session, isPfp) : undefined,
    { reloadOnRequestChange: true, pageContext: { biometricPage: { dataSessionId: sessionId } } },
  );
  const cards = useCards(slotWidgets, loadingState);
  const hasBrokenCards = !!slotWidgets?.asElements().get(SLOT)?.failedWidgets.length;

  return {
    cards,
    isLoading: loadingState === LoadingState.Loading,
    /** Whether some or all cards are missing. */
    hasFailed: loadingState === LoadingState.Failed || hasBrokenCards,
    reload,
  };
}

export type SummaryCards = ReturnType<typeof useSummaryCards>;
