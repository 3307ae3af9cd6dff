import { usePageParams } from '#core/navigation';
import { Gender } from '#platform/health-data';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { convertVbcScansToVbcScanArray } from '../../charts';
import { VbcProfileLoader } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { HistoryPending } from '../landing/HistoryPending';
import { useScanHistory } from '../landing/useScanHistory';
import { MetricDetailPage } from './MetricDetailPage';
import { toExplainedMetric } from './metrics';

function Content() {
  const { chartType } = usePageParams<'MetricDetailPageNavigationWrapper'>();
  const metricType = toExplainedMetric(chartType);
  const history = useScanHistory();
  const { scans, isComplete } = history;
  const newest = convertVbcScansToVbcScanArray(scans, metricType).at(-1);
  if (!newest && !isComplete) return <HistoryPending {...history} />;

  return (
    // The profile is only for the comparison with others. Until it's loaded, the newest record is
    // used.
    <VbcProfileLoader
      fallback={newest && { ageInYears: newest.ageInYears, gender: Gender[newest.gender] }}
    >
      {({ ageInYears, gender }) => (
        <MetricDetailPage
          ageInYears={ageInYears}
          gender={gender}
          vbcScans={scans}
          metricType={metricType}
        />
      )}
    </VbcProfileLoader>
  );
}

export default function MetricDetailPageNavigationWrapper() {
  return (
    <RivuzeNavigationScrollingChildPage
      testID="metric-page"
      title={vbcLocalization('vbc_domain_page_header')}
      shouldRenderSyncSpinner={false}
    >
      <Content />
    </RivuzeNavigationScrollingChildPage>
  );
}
