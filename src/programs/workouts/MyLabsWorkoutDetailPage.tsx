import { perfPageAnalysis } from '#platform/metrics';
import { workoutPages } from '#programs/data';

import { WorkoutPage } from './page/WorkoutPage';
import { WorkoutDetailPageBase } from './video/WorkoutDetailPageBase';

const MyLabsWorkoutDetailPage = () => (
  <WorkoutPage pages={workoutPages} callerId="detailPageWorkout" errorSource="WorkoutDetailPage">
    {(content, workoutEventCallbacks) => (
      <WorkoutDetailPageBase content={content} workoutEventCallbacks={workoutEventCallbacks} />
    )}
  </WorkoutPage>
);

export default perfPageAnalysis('RiDezWorkoutDetailPage')(MyLabsWorkoutDetailPage);
