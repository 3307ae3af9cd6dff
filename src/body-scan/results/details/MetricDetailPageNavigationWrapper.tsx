import { usePageParams } from '#core/navigation';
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
  const hasValue = convertVbcScansToVbcScanArray(scans, metricType).length > 0;
  if (!hasValue && !isComplete) return <HistoryPending {...history} />;

  return (
    // The profile only says where others lie: a figure that is known shows without it.
    <VbcProfileLoader fallback={hasValue ? {} : undefined}>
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
