import { useCallback, type ReactNode } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import type { WorkoutDetailPage, WorkoutEventCallbacks } from '#programs/base';
import { updateMediaAssets } from '#programs/data';
import {
  ConnectivityCheckActivityIndicator,
  RenderErrorWrapper,
  useAsyncLoader,
} from '#programs/page-parts';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getWorkoutString } from '../strings';

/** Links open these pages too, and give null for what they don't mean. */
const Params = v.object({
  contentId: v.pipe(v.string(), v.nonEmpty()),
  contentVersion: v.nullish(v.string()),
});

type PageOf<Content> = (
  callerId: string,
  contentId: string,
  contentVersion?: string,
) => Promise<Content>;

interface WorkoutPageProps<Content> {
  load: PageOf<Content>;
  /** Names the page to the catalog. */
  callerId: string;
  /** Names it in the log. */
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
    const pictures = [content.contentImage, content.provider?.logoAsset];
    void updateMediaAssets(
      callerId,
      pictures.filter((id) => id !== undefined),
    );
    return content;
  }, [load, callerId, contentId, contentVersion]);
  const workout = useAsyncLoader(loadContent);

  if (workout.status !== 'success') {
    return (
      <ConnectivityCheckActivityIndicator
        hasFailed={workout.status === 'error'}
        onReconnect={workout.reload}
      />
    );
  }
  // It stays when the network is lost: a workout that goes on comes back to it.
  return (
    <RenderErrorWrapper errorSource={errorSource}>
      {children(workout.value, workoutEventCallbacks)}
    </RenderErrorWrapper>
  );
}

/** The page of one workout, whatever it's done with. */
export function WorkoutPage<Content extends WorkoutDetailPage>(props: WorkoutPageProps<Content>) {
  const given = usePageParams<'MyLabsWorkoutDetailPage'>();
  const params = v.safeParse(Params, given);

  return (
    <RivuzeNavigationScrollingChildPage title={getWorkoutString('page_title')}>
      {params.success ? (
        <LoadedWorkout
          // A link may give the open page another workout.
          key={params.output.contentId}
          {...props}
          contentId={params.output.contentId}
          contentVersion={params.output.contentVersion ?? undefined}
          workoutEventCallbacks={given.workoutEventCallbacks}
        />
      ) : (
        <RivuzeFullPageErrorMessage />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
