import { useEffect, useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { navigate } from '#core/navigation';
import { isStoreBuild } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeDatePager } from '#ui/calendar';
import { RivuzeSectionHeaderShaded } from '#ui/headers';
import { isoToFormattedDate } from '#ui/strings';

import { vbcMetricsRecorder } from '../../common';
import type { VbcSwitches } from '../../common/views';
import { findNewestWithVbf, isManualWeightRecord, type VbcScans } from '../../history';
import type { VbcScan } from '../../store';
import { vbcLocalization } from '../../strings';
import { BodyModelSection } from '../body';
import { MainFigure, OtherFigures } from './ScanFigures';

/** Gives the scan to show. Until the person has chosen one, it is the latest. */
function useShownScan(scans: VbcScans) {
  const [chosenId, setChosenId] = useState<string>();
  const inOrder = [...scans.values()].toSorted(
    (a, b) => a.scanStartTime.toMillis() - b.scanStartTime.toMillis(),
  );
  const chosen = inOrder.findIndex(({ sessionId }) => sessionId === chosenId);
  const place = chosen < 0 ? inOrder.length - 1 : chosen;

  return {
    scan: inOrder[place],
    earlier: inOrder[place - 1],
    later: inOrder[place + 1],
    show: (scan: VbcScan | undefined) => scan && setChosenId(scan.sessionId),
  };
}

interface ScanSectionProps {
  /** There has to be at least one scan. */
  scans: VbcScans;
  switches: VbcSwitches | undefined;
}

/**
 * Shows one scan with its results, and leads to the others. At midnight it's drawn again, as it
 * says "today".
 */
export function ScanSection({ scans, switches }: ScanSectionProps) {
  useMidnightRolloverLocalDateRefresh();
  const { scan, earlier, later, show } = useShownScan(scans);
  const latestScan = findNewestWithVbf(scans);
  const sessionId = scan?.sessionId;

  useEffect(() => {
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency(
      'vbc_vbf_user_perceived_latency',
      false,
      sessionId,
    );
  }, [sessionId]);

  if (!scan) return null;
  const isByHand = isManualWeightRecord(scan);

  return (
    <>
      <RivuzeSectionHeaderShaded
        title={vbcLocalization(isByHand ? 'vbc_metric_weight' : 'vbc_body_fat_title')}
      />
      <RivuzeDatePager
        date={isoToFormattedDate(scan.scanStartTime.toISODate() ?? '', 'd')}
        previousLabel={vbcLocalization('accessibility_header_prev_btn')}
        onPressPrevious={earlier && (() => show(earlier))}
        nextLabel={vbcLocalization('accessibility_header_next_btn')}
        onPressNext={later && (() => show(later))}
      />
      <BodyModelSection
        scan={scan}
        mainFigure={
          <MainFigure
            scan={scan}
            latestScan={latestScan}
            onPressLatestScan={() => show(latestScan)}
          />
        }
        otherFigures={<OtherFigures scan={scan} switches={switches} />}
      />
      {!isByHand && !isStoreBuild() && (
        <RivuzeButtonTextTransparent
          title={vbcLocalization('vbc_give_feedback')}
          testID="giveScanFeedback"
          onPress={() => navigate('VbcFeedbackPage', { vbcSessionId: scan.sessionId })}
        />
      )}
    </>
  );
}
