import { navigate } from '#core/navigation';
import type { ContentType, Domain } from '#platform/catalog';

import { labPlatformDynamicLogEvent } from './analytics';

/** Callbacks for a workout that was started from its card. */
export interface WorkoutEventCallbacks {
  /** Called when the person has left before the workout counted. */
  onWorkoutCancel?: () => void;
  /**
   * Called when the workout is done. If there is an activity session, this has its id, but it isn't
   * stored yet.
   */
  onWorkoutComplete?: (activitySessionId?: string, adhered?: boolean) => void;
  /**
   * Called after `onWorkoutComplete` when the workout's activity session is stored, which may be
   * late.
   */
  onWorkoutDetailsAvailable?: (activitySessionId: string, adhered: boolean) => void;
}

interface Content {
  contentId: string;
  revisionId: string;
  contentType: ContentType;
  domainId?: Domain;
}

const WORKOUT_PAGES = {
  WORKOUT: 'MyLabsWorkoutDetailPage',
  AI_WORKOUT: 'MyLabsInteractiveWorkoutDetailPage',
  CHECK_IN_WORKOUT: 'MyLabsCheckInWorkoutDetailPage',
} as const;

function open(
  { contentId, revisionId, contentType }: Content,
  workoutEventCallbacks?: WorkoutEventCallbacks,
) {
  switch (contentType) {
    case 'PROGRAM':
      return navigate('MyLabsExperimentDetailPage', {
        catalogExperimentId: contentId,
        revisionId,
      });
    case 'RECIPE':
      return navigate('MyLabsRecipeDetailPage', { contentId, contentVersion: revisionId });
    case 'SLEEP_SINGLE':
    case 'MINDFULNESS_SINGLE':
      return navigate('MyLabsDomainDetailPage', {
        pageId: 'SleepSinglesDetails',
        slotName: 'DetailPageContent',
        requestCustomMetadata: { singlesId: contentId },
        content: { contentId, contentType, revisionId },
      });
    default:
      return navigate(WORKOUT_PAGES[contentType], {
        contentId,
        contentVersion: revisionId,
        workoutEventCallbacks,
      });
  }
}

/** Opens the page of a card's content. */
export function launchDetailsPage(
  content: Content,
  /** The page or widget that shows the card, for analytics. */
  embeddedPageName: string,
  workoutEventCallbacks?: WorkoutEventCallbacks,
): void {
  const { contentId, revisionId, contentType, domainId } = content;
  void labPlatformDynamicLogEvent('INTERACTION', {
    objectName: 'labs_content_card',
    objectType: 'CARD',
    eventAction: 'TAP',
    contentId,
    contentVersionId: revisionId,
    contentType,
    ...(domainId && { domainName: domainId }),
    ...(embeddedPageName && { pageId: embeddedPageName }),
  });
  open(content, workoutEventCallbacks);
}
