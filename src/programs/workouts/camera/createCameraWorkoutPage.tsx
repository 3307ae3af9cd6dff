import type { ComponentProps } from 'react';

import { perfPageAnalysis } from '#platform/metrics';
import type { getInteractiveWorkoutDetailPageMAP } from '#programs/data';

import { WorkoutPage } from '../page/WorkoutPage';
import { InteractiveWorkoutDetailPageBase } from './InteractiveWorkoutDetailPageBase';

/** The metrics go by the page's name. */
export const createCameraWorkoutPage = (
  pageName: string,
  contentType: ComponentProps<typeof InteractiveWorkoutDetailPageBase>['contentType'],
  load: typeof getInteractiveWorkoutDetailPageMAP,
) =>
  perfPageAnalysis(pageName)(() => (
    <WorkoutPage
      load={load}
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
