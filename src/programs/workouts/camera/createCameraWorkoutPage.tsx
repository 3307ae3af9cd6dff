import type { ComponentProps } from 'react';

import { perfPageAnalysis } from '#platform/metrics';
import type { interactiveWorkoutPages } from '#programs/data';
import { useContentInputs } from '#programs/page-parts';

import { WorkoutPage } from '../page/WorkoutPage';
import { InteractiveWorkoutDetailPageBase } from './InteractiveWorkoutDetailPageBase';

/** Creates a page. Its metrics are named after it. */
export const createCameraWorkoutPage = (
  pageName: string,
  contentType: ComponentProps<typeof InteractiveWorkoutDetailPageBase>['contentType'],
  pages: typeof interactiveWorkoutPages,
) =>
  perfPageAnalysis(
    pageName,
    useContentInputs,
  )(() => (
    <WorkoutPage
      pages={pages}
      callerId="detailPageInteractiveWorkout"
      errorSource="InteractiveWorkoutDetailPage"
    >
      {(content, workoutEventCallbacks) => (
        <InteractiveWorkoutDetailPageBase
          content={content}
          contentType={contentType}
          workoutEventCallbacks={workoutEventCallbacks}
        />
      )}
    </WorkoutPage>
  ));
