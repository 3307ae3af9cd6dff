import { useRef } from 'react';

import { usePageParams } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { convertVbcScansToVbcScanArray } from '../../charts';
import { getRivuzeProfile, type RivuzeProfile } from '../../common';
import { VbcLoader } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { HistoryPending } from '../landing/HistoryPending';
import { useScanHistory } from '../landing/useScanHistory';
import { MetricDetailPage } from './MetricDetailPage';
import { toExplainedMetric } from './metrics';

const log = createLogger('VbcMetricPage');

/** The profile only says where others lie: a figure that is known shows without it. */
function useProfileIfPossible() {
  const last = useRef<RivuzeProfile>({});
  return async () => {
    try {
      last.current = await getRivuzeProfile();
    } catch (error) {
      log.warn(`The page doesn't know the profile: ${describeError(error)}`);
    }
    return last.current;
  };
}

function Content() {
  const { chartType } = usePageParams<'MetricDetailPageNavigationWrapper'>();
  const metricType = toExplainedMetric(chartType);
  const history = useScanHistory();
  const fetchProfileIfPossible = useProfileIfPossible();
  const { scans, isComplete } = history;
  const hasValue = convertVbcScansToVbcScanArray(scans, metricType).length > 0;
  if (!hasValue && !isComplete) return <HistoryPending {...history} />;

  return (
    <VbcLoader load={hasValue ? fetchProfileIfPossible : getRivuzeProfile}>
      {({ ageInYears, gender }) => (
        <MetricDetailPage
          ageInYears={ageInYears}
          gender={gender}
          vbcScans={scans}
          metricType={metricType}
        />
      )}
    </VbcLoader>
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
