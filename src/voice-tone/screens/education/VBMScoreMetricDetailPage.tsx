import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { BinaryFeatureAwareComponent } from '#ui/second-generation';

import { VbmSummaryPageWithToneCapableAccessoryFeature } from '../../features';
import { vbmL10n } from '../../strings';
import { ScoreMetricContent, ScoreMetricWithAccessoryContent } from './ScoreMetricContent';

export default function VBMScoreMetricDetailPage() {
  return (
    <RivuzeNavigationScrollingChildPage title={vbmL10n.getString('score_metric_page_title')}>
      <BinaryFeatureAwareComponent
        {...VbmSummaryPageWithToneCapableAccessoryFeature}
        unlockedComponent={<ScoreMetricWithAccessoryContent />}
        lockedComponent={<ScoreMetricContent />}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}
