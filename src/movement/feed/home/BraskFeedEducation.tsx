import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { IconMovementActive, RivuzeFeedCard } from '#home/cards';
import { braskMetrics } from '#movement/for-workouts';
import type { Picture } from '#ui/icons';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';

import { braskAnalyticsEventLogger } from '../../services/analytics';
import type { BraskVideo } from '../../services/catalog';
import { braskLocalization } from '../../strings';
import { BraskVideoContainer } from './BraskVideoContainer';
import { CardPicture } from './CardPicture';

const { getString } = braskLocalization;

interface BraskFeedEducationProps {
  title: string;
  /** The card shows one of the next two. */
  braskVideo?: BraskVideo;
  braskImages?: readonly Picture[];
  /** Called when the person has looked into the card. */
  onInteraction?: () => void;
  cardKey?: string;
}

/**
 * Shows a film or some pictures on movement. Presses elsewhere on the card lead to the domain page.
 */
export function BraskFeedEducation(props: BraskFeedEducationProps) {
  const { title, braskVideo, braskImages, onInteraction, cardKey } = props;

  function openDomainPage() {
    braskMetrics.recordCounter('braskFeedEducationPressed', 'Count', 1);
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_feed_education_navigate_to_domain');
    onInteraction?.();
    navigate('BraskMainPageWrapper', { pageToShow: 'DomainPage' });
  }

  return (
    <RivuzeFeedCard
      testID="BraskFeedEducation"
      cardKey={cardKey}
      header={getString('feed_assessment_reminder_header')}
      headerIcon={IconMovementActive}
      title={title}
      footer={getString('feed_assessment_reminder_footer')}
      onPress={openDomainPage}
      hero={
        <>
          {braskVideo && (
            <BraskVideoContainer
              video={braskVideo}
              onVideoPressed={onInteraction}
              videoMetricName="FeedEducationVideo"
              containerStyle={styles.film}
            />
          )}
          {braskImages && (
            <RivuzeHorizontalSwiperSection
              data={braskImages}
              renderItemContent={(picture) => <CardPicture picture={picture} />}
            />
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ film: { width: '100%', aspectRatio: 1 } });
