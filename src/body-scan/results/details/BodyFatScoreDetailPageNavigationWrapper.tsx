import { usePageParams } from '#core/navigation';
import { Gender } from '#platform/health-data';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { MetricType } from '../../charts';
import { VbcProfileLoader } from '../../common/views';
import { findNewestWithVbf } from '../../history';
import { vbcLocalization } from '../../strings';
import { HistoryPending } from '../landing/HistoryPending';
import { useScanHistory } from '../landing/useScanHistory';
import { BodyFatScoreDetailPage } from './BodyFatScoreDetailPage';

/** Reads the result against the age and sex that it was made with, else against the profile's. */
function Content() {
  const { initialChartTypeOption } = usePageParams<'BodyFatScoreDetailPageNavigationWrapper'>();
  const history = useScanHistory();
  const { scans, isComplete } = history;
  const newest = findNewestWithVbf(scans);
  if (!newest && !isComplete) return <HistoryPending {...history} />;

  // A link's parameters are any texts.
  const chartType =
    initialChartTypeOption === MetricType.Weight ? MetricType.Weight : MetricType.BodyFat;
  const shared = { scans, initialChartTypeOption: chartType };
  if (newest?.ageInYears) {
    return (
      <BodyFatScoreDetailPage
        key={chartType}
        {...shared}
        ageInYears={newest.ageInYears}
        gender={newest.gender === 'Female' ? Gender.Female : Gender.Male}
      />
    );
  }
  return (
    <VbcProfileLoader>
      {({ ageInYears, gender }) => (
        <BodyFatScoreDetailPage
          key={chartType}
          {...shared}
          ageInYears={ageInYears}
          gender={gender}
        />
      )}
    </VbcProfileLoader>
  );
}

export default function BodyFatScoreDetailPageNavigationWrapper() {
  return (
    <RivuzeNavigationScrollingChildPage
      testID="body-fat-page"
      title={vbcLocalization('vbc_domain_page_header')}
      shouldRenderSyncSpinner={false}
    >
      <Content />
    </RivuzeNavigationScrollingChildPage>
  );
}
