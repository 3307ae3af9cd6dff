import { checkInWorkoutPages } from '#programs/data';

import { createCameraWorkoutPage } from './camera/createCameraWorkoutPage';

export default createCameraWorkoutPage(
  'CheckInWorkoutDetailPage',
  'CHECK_IN_WORKOUT',
  checkInWorkoutPages,
);
