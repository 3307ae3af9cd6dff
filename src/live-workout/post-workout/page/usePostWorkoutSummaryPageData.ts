import { useMemo, useState } from 'react';

import { refreshWorkoutDataSilo, type ActivityWorkoutSession } from '#activity/data';
import { useStoreSelector } from '#core/store';
import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import { useNewestWorkout } from '#live-workout/sections';
import { useNetworkStatus } from '#platform/utilities';
import { ClientNetworkError, type WidgetRequest } from '#presentation/client';

import { useWorkout } from '../useWorkout';
import { findPlanWorkout } from './findPlanWorkout';

const SLOT = { pageId: 'PostWorkoutSummary', slotName: 'PageContent' };

type SlotWidgets = NonNullable<ReturnType<typeof useSlotWidgets>['slotWidgets']>;

export type SummaryState = 'Loading' | 'Error' | 'Success';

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

/** In the service's order. Those on screen stay until others have come for the changed workout. */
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

export function usePostWorkoutSummaryPageData(sessionId: string) {
  const { state: sessionState, session } = useWorkout(sessionId);
  const isPfp = useStoreSelector(
    ({ pfpDomain }) => findPlanWorkout(pfpDomain?.adherence, sessionId) !== -1,
  );

  const isOffline = useNetworkStatus()?.isInternetReachable === false;

  // Without the workout the service would choose other cards, and they would have nothing to show.
  const { loadingState, error, slotWidgets, reload } = useSlotWidgets(
    session ? createRequest(session, isPfp) : undefined,
    { reloadOnRequestChange: true, pageContext: { biometricPage: { dataSessionId: sessionId } } },
  );
  const scrollingPageItems = useCards(slotWidgets, loadingState);
  const hasBrokenCards = !!slotWidgets?.asElements().get(SLOT)?.failedWidgets.length;
  const hasFailed = loadingState === LoadingState.Failed;

  async function onRefresh() {
    if (hasFailed || hasBrokenCards || scrollingPageItems.length === 0) reload();
    await refreshWorkoutDataSilo(sessionId);
  }

  function getState(): SummaryState {
    if (loadingState === LoadingState.Loading || sessionState === 'Loading') return 'Loading';
    return hasFailed || sessionState === 'Error' ? 'Error' : 'Success';
  }
  const state = getState();
  useNewestWorkout(sessionId, { hasFailed: sessionState === 'Error' });

  return {
    state,
    scrollingPageItems,
    /** Nothing came because the phone is offline. */
    isOffline: error instanceof ClientNetworkError || (state === 'Error' && isOffline),
    hasBrokenCards,
    isMissing: !session,
    onRefresh,
  };
}
