import { EmptyCard, useIsTooYoungForScans } from '../../common/views';
import { VbcEmptyChart } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { openScan } from '../landing/openScan';

/** Invites to a scan, in place of a chart without values. */
export function ScanInvitation() {
  const isTooYoung = useIsTooYoungForScans();
  if (isTooYoung !== false) return null;

  return (
    <EmptyCard
      image={VbcEmptyChart}
      titleText={vbcLocalization('vbc_metric_page_empty_title')}
      linkText={vbcLocalization('vbc_domain_page_empty_take_scan')}
      onPressLink={openScan}
      testId="emptyBodyFatChart"
    />
  );
}
