import { useCallback, type ReactNode } from 'react';

import { usePageParams } from '#core/navigation';
import type { WorkoutDetailPage, WorkoutEventCallbacks } from '#programs/base';
import { updateMediaAssets } from '#programs/data';
import {
  ContentPage,
  ContentParams,
  LoadedContent,
  RenderErrorWrapper,
} from '#programs/page-parts';

import { getWorkoutString } from '../strings';

type PageOf<Content> = (
  callerId: string,
  contentId: string,
  contentVersion?: string,
) => Promise<Content>;

interface WorkoutPageProps<Content> {
  load: PageOf<Content>;
  /** Names the page to the catalog. */
  callerId: string;
  /** Names it in the log and in metrics. */
  errorSource: string;
  children: (content: Content, workoutEventCallbacks?: WorkoutEventCallbacks) => ReactNode;
}

interface LoadedWorkoutProps<Content> extends WorkoutPageProps<Content> {
  contentId: string;
  contentVersion?: string;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

function LoadedWorkout<Content extends WorkoutDetailPage>({
  load,
  callerId,
  errorSource,
  children,
  contentId,
  contentVersion,
  workoutEventCallbacks,
}: LoadedWorkoutProps<Content>) {
  const loadContent = useCallback(async () => {
    const content = await load(callerId, contentId, contentVersion);
    void updateMediaAssets([content.contentImage, content.provider?.logoAsset]);
    return content;
  }, [load, callerId, contentId, contentVersion]);
  return (
    <LoadedContent load={loadContent} metricName={errorSource}>
      {(workout) => (
        <RenderErrorWrapper errorSource={errorSource}>
          {children(workout, workoutEventCallbacks)}
        </RenderErrorWrapper>
      )}
    </LoadedContent>
  );
}

/** The page of one workout, whatever it's done with. */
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
