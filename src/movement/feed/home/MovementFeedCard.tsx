import { braskMetrics } from '#movement/for-workouts';

import { log } from '../../base/log';
import { BraskInsightHighestScore, BraskInsightTopImprovement } from '../../pages/results/widgets';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { StretchPicture } from '../../views/explanations';
import { BraskFeedEducation } from './BraskFeedEducation';
import { BraskFeedFTUE } from './BraskFeedFTUE';
import { skipEducationIteration } from './educationRotation';
import type { MovementFeedCardData } from './loadFeedCard';

const PICTURES = [StretchPicture, BraskInsightHighestScore, BraskInsightTopImprovement];

function noteInteraction(sessionIndex: number, videoIndex: number) {
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_feed_education_content_interact', {
    sessionIndex: String(sessionIndex),
    videoIndex: String(videoIndex),
  });
  log.info('Education Feed Card - User interacted with the education card');
  braskMetrics.recordCounter('braskFeedEducationInteraction', 'Count', 1);
  void skipEducationIteration();
}

export default function MovementFeedCard(props: MovementFeedCardData & { cardKey?: string }) {
  if (props.card === 'ftue') return <BraskFeedFTUE cardKey={props.cardKey} />;
  const { title, braskVideo, iteration, videoIndex, cardKey } = props;

  return (
    <BraskFeedEducation
      cardKey={cardKey}
      title={title}
      braskVideo={braskVideo}
      braskImages={braskVideo ? undefined : PICTURES}
      onInteraction={() => noteInteraction(iteration, videoIndex)}
    />
  );
}
