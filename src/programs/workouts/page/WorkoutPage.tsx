import { useCallback, type ReactNode } from 'react';

import { usePageParams } from '#core/navigation';
import { useLabDomain, type WorkoutDetailPage, type WorkoutEventCallbacks } from '#programs/base';
import { updateMediaAssets, type ContentPageDao } from '#programs/data';
import {
  ContentPage,
  ContentParams,
  LoadedContent,
  RenderErrorWrapper,
} from '#programs/page-parts';

import { getWorkoutString } from '../strings';

interface WorkoutPageProps<Content> {
  pages: ContentPageDao<Content>;
  /** The page's name in requests to the catalog. */
  callerId: string;
  /** The page's name in the log and in metrics. */
  errorSource: string;
  children: (content: Content, workoutEventCallbacks?: WorkoutEventCallbacks) => ReactNode;
}

interface LoadedWorkoutProps<Content> extends WorkoutPageProps<Content> {
  contentId: string;
  contentVersion?: string;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

function LoadedWorkout<Content extends WorkoutDetailPage>({
  pages,
  callerId,
  errorSource,
  children,
  contentId,
  contentVersion,
  workoutEventCallbacks,
}: LoadedWorkoutProps<Content>) {
  const loadContent = useCallback(async () => {
    const content = await pages.load(callerId, contentId, contentVersion);
    void updateMediaAssets([content.contentImage, content.provider?.logoAsset]);
    return content;
  }, [pages, callerId, contentId, contentVersion]);
  const known = useLabDomain((labDomain) => pages.find(labDomain, contentId));
  return (
    <LoadedContent load={loadContent} known={known} metricName={errorSource}>
      {(workout) => (
        <RenderErrorWrapper errorSource={errorSource}>
          {children(workout, workoutEventCallbacks)}
        </RenderErrorWrapper>
      )}
    </LoadedContent>
  );
}

/** The page of a workout, for videos and for the camera. */
export function WorkoutPage<Content extends WorkoutDetailPage>(props: WorkoutPageProps<Content>) {
  const params = usePageParams<'MyLabsWorkoutDetailPage'>();

  return (
    <ContentPage title={getWorkoutString('page_title')} schema={ContentParams} params={params}>
      {(content) => (
        <LoadedWorkout
          {...props}
          {...content}
          workoutEventCallbacks={params.workoutEventCallbacks}
        />
      )}
    </ContentPage>
  );
}
