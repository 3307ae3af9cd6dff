import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Gender } from '#platform/health-data';
import { useSafeWindowDimensions } from '#ui/base';
import { createNumberLockupFormatPropsPercentage } from '#ui/numbers';
import { rivuzeColorsV2 } from '#ui/tokens';

import { MetricType, recordCountToDisplayOptions, VbcProgressChart } from '../../charts';
import { MedicalDisclaimer } from '../../common/views';
import { findNewestWithVbf, type VbcScans } from '../../history';
import { vbcLocalization } from '../../strings';
import {
  About,
  Accuracy,
  BodyFatGuide,
  BodyFatVsBmi,
  Expectations,
  Understanding,
} from './bodyFatSections';
import { LatestValue } from './LatestValue';
import { ScanInvitation } from './ScanInvitation';

type ChartType = typeof MetricType.BodyFat | typeof MetricType.Weight;

interface BodyFatScoreDetailPageProps {
  ageInYears?: number;
  gender?: Gender;
  scans: VbcScans;
  initialChartTypeOption: ChartType;
}

/** The person's body fat, and what it says. */
export function BodyFatScoreDetailPage(props: BodyFatScoreDetailPageProps) {
  const { ageInYears, gender, scans } = props;
  const [chartType, setChartType] = useState<MetricType>(props.initialChartTypeOption);
  const { width } = useSafeWindowDimensions();
  const newest = findNewestWithVbf(scans);

  return (
    <>
      <LatestValue
        title={vbcLocalization('vbc_body_fat_title')}
        value={createNumberLockupFormatPropsPercentage(newest?.vbf, 1)}
        testID={newest ? 'weightText' : 'noDataText'}
        source={
          newest && {
            label: vbcLocalization('vbc_body_score_detail_page_last_scan'),
            date: newest.scanStartTime,
          }
        }
      />
      {!newest && <ScanInvitation />}
      {!scans.isEmpty() && (
        <VbcProgressChart
          vbcScans={scans}
          chartTypeOption={chartType}
          onChartTypePress={setChartType}
          recordCountToDisplayOption={recordCountToDisplayOptions[1]}
          windowWidth={width}
          hasVbfScan={!!newest}
        />
      )}
      <Understanding gender={gender} />
      <BodyFatGuide containerStyle={styles.tinted} />
      <About ageInYears={ageInYears} gender={gender} />
      <Expectations containerStyle={styles.tinted} />
      <BodyFatVsBmi />
      <Accuracy containerStyle={styles.tinted} />
      <MedicalDisclaimer />
    </>
  );
}

const styles = StyleSheet.create({ tinted: { backgroundColor: rivuzeColorsV2.brand000 } });
