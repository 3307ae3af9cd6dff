import { useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { labDomainDynamicLogEvent } from '#programs/base';
import { workoutPages } from '#programs/data';
import { useContentInputs } from '#programs/page-parts';

import { WorkoutPage } from './page/WorkoutPage';
import { WorkoutDetailPageBase } from './video/WorkoutDetailPageBase';

function MyLabsWorkoutDetailPage() {
  const { contentId, contentVersion } = usePageParams<'MyLabsWorkoutDetailPage'>();
  useEffect(() => {
    void labDomainDynamicLogEvent('INTERACTION', {
      objectName: 'labs_workout_detail_page_view',
      objectValue: '',
      contentId,
      // Callers may use null.
      contentVersionId: contentVersion ?? undefined,
      objectType: 'CARD',
      contentType: 'WORKOUT',
      eventAction: 'TAP',
      domainName: 'ACTIVITY',
    });
  }, [contentId, contentVersion]);

  return (
    <WorkoutPage pages={workoutPages} callerId="detailPageWorkout" errorSource="WorkoutDetailPage">
      {(content, workoutEventCallbacks) => (
        <WorkoutDetailPageBase content={content} workoutEventCallbacks={workoutEventCallbacks} />
      )}
    </WorkoutPage>
  );
}

export default perfPageAnalysis(
  'RiDezWorkoutDetailPage',
  useContentInputs,
)(MyLabsWorkoutDetailPage);
