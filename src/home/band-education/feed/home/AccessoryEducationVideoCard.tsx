import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { getFullTitle, getString } from '../../strings';
import { tutorials, type Tutorial } from '../../video/tutorials';
import { useVideoStatus } from '../../video/useVideoStatus';
import { useVideoToggle } from '../../video/useVideoToggle';
import { VideoContent } from '../../video/VideoContent';
import type { VideoCardData } from './VideoCardData';
import { noteVisit } from './visited';

const TUTORIALS: Record<VideoCardData['cardIndex'], Tutorial> = {
  1: tutorials.HowToUseNightMode,
  2: tutorials.HowToCheckBloodOxygen,
  3: tutorials.HowToWear,
  4: tutorials.HowToCharge,
};

function VideoCardContent({ cardConfig }: { cardConfig: Tutorial }) {
  const toggle = useVideoToggle(true);
  const [status, setStatus] = useVideoStatus(toggle.resetToggle);

  return (
    <VideoContent
      tutorial={cardConfig}
      metricPrefix="AccessoryEducationCard"
      status={status}
      onStatusChange={setStatus}
      toggleProps={toggle}
    />
  );
}

export default function AccessoryEducationVideoCard(props: VideoCardData & { cardKey?: string }) {
  const { cardIndex, cardKey } = props;
  const tutorial = TUTORIALS[cardIndex];

  function follow() {
    void noteVisit(cardIndex);
    navigate('OrvelVistelTipsAndTricks');
  }

  return (
    <RivuzeFeedSinglePromoCard
      cardKey={cardKey}
      headerText={getString('education_video_card_title')}
      accessibilityLabelForHeaderText={getString('education_card_accessibility_title')}
      contentHeadlineText={getString(getFullTitle(tutorial.title))}
      footerLinkText={getString('education_video_card_learn_more')}
      accessibilityLabelForFooterLinkText={getString(
        'education_video_card_learn_more_accessibility_label',
      )}
      onPress={follow}
    >
      {/* The feed reuses its rows: one video's playback must not pass to the next. */}
      <VideoCardContent key={cardIndex} cardConfig={tutorial} />
    </RivuzeFeedSinglePromoCard>
  );
}
