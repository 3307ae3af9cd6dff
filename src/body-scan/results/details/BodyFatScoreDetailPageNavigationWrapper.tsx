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

/** Compares the result with people of the age and sex in the scan, or else in the profile. */
function Content() {
  const { initialChartTypeOption } = usePageParams<'BodyFatScoreDetailPageNavigationWrapper'>();
  const history = useScanHistory();
  const { scans, isComplete } = history;
  const newest = findNewestWithVbf(scans);
  if (!newest && !isComplete) return <HistoryPending {...history} />;

  // Parameters from a link can be any text.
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
