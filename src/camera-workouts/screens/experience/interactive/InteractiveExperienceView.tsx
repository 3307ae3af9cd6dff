import { useApisContext } from '#camera-workouts/base';
import { InteractiveAudioController } from '#camera-workouts/trainer';
import { DomainStats } from '#camera-workouts/vocabulary';
import { useBehaviorSubject } from '#platform/utilities';

import { WorkoutOverviewAnimationCardController } from '../../overlays/card/WorkoutOverviewAnimationCardController';
import { VideoSkipButton } from '../../overlays/VideoSkipButton';
import { useLoadTimeAfterSkip } from '../../players/useLoadTimeAfterSkip';
import { ExperienceView } from '../ExperienceView';
import { TrainerFilm } from '../TrainerFilm';
import { CurrentRepetitionCount } from './CurrentRepetitionCount';
import { PlaceHolderIndicator } from './PlaceHolderIndicator';
import { StageProgress } from './StageProgress';

/** The view of an interactive workout. Its clips depend on what the person does. */
export function InteractiveExperienceView() {
  DomainStats.renderStats.count('InteractiveExperienceController');
  const { playback } = useApisContext();
  const [{ currentVideo }] = useBehaviorSubject(playback.orders);
  const recordLoadTime = useLoadTimeAfterSkip();

  return (
    <ExperienceView film={<TrainerFilm resizeMode="cover" onVideoFirstProgress={recordLoadTime} />}>
      <PlaceHolderIndicator video={currentVideo} />
      <CurrentRepetitionCount />
      <StageProgress />
      <VideoSkipButton />
      <WorkoutOverviewAnimationCardController />
      <InteractiveAudioController />
    </ExperienceView>
  );
}
