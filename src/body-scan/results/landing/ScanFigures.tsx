import { StyleSheet, View } from 'react-native';

import { navigate, type PageParams } from '#core/navigation';
import { type BiometricRow, RivuzeBiometricList } from '#ui/lists';
import {
  createNumberLockupFormatPropsPercentage,
  createNumberLockupFormatPropsPrecision1,
  createNumberLockupFormatPropsWeight,
  createNumberLockupFormatPropsWhr,
  type NumberLockupFormatProps,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { kilogramsToPounds } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcSecondaryMetric, type VbcSwitches } from '../../common/views';
import { fetchScale, isManualWeightRecord } from '../../history';
import type { VbcScan } from '../../store';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { BodyFatScale, findRange, nameOfRange } from './BodyFatScale';

const weightOf = ({ weightInKg }: VbcScan) =>
  createNumberLockupFormatPropsWeight(kilogramsToPounds(weightInKg), 'imperial');

interface MainFigureProps {
  scan: VbcScan;
  /** The latest scan by the camera. */
  latestScan: VbcScan | undefined;
  onPressLatestScan: () => void;
}

/**
 * Shows the main result: body fat with its range, or a weight that was entered in place of a scan.
 */
export function MainFigure({ scan, latestScan, onPressLatestScan }: MainFigureProps) {
  const { vbf, ageInYears, gender } = scan;
  if (isManualWeightRecord(scan)) {
    return (
      <View style={[styles.main, styles.weight]}>
        <RivuzeNumberLockup {...weightOf(scan)} size="hero" testID="scan-weight" />
        {latestScan && (
          <VbcSecondaryMetric
            metricLabel={vbcLocalization('vbc_body_score_detail_page_last_scan')}
            numberLockupFormatProps={createNumberLockupFormatPropsPercentage(latestScan.vbf, 1)}
            onPress={onPressLatestScan}
          />
        )}
      </View>
    );
  }

  const scale = fetchScale(ageInYears, gender);
  const range = vbf === undefined ? undefined : scale?.[findRange(scale, vbf)];
  return (
    <View style={styles.main}>
      <View style={styles.statement}>
        <RivuzeNumberLockup
          {...createNumberLockupFormatPropsPercentage(vbf, 1)}
          size="hero"
          testID="scan-body-fat"
        />
        {range && <RivuzeText style={styles.range}>{nameOfRange(range)}</RivuzeText>}
      </View>
      {scale && vbf !== undefined && <BodyFatScale scale={scale} vbf={vbf} />}
    </View>
  );
}

type ChartType = PageParams['MetricDetailPageNavigationWrapper']['chartType'];

function row(
  title: VbcStringKey,
  { valueUnitPairs, prefixUnit }: NumberLockupFormatProps,
  onPress: () => void,
): BiometricRow {
  return {
    key: title,
    testID: title,
    title: vbcLocalization(title),
    biometricDataPairs: valueUnitPairs,
    prefixUnit,
    onPress,
  };
}

interface OtherFiguresProps {
  scan: VbcScan;
  switches: VbcSwitches | undefined;
}

/** Each row leads to the page that explains its figure. */
export function OtherFigures({ scan, switches }: OtherFiguresProps) {
  const { bmi, waistHipRatio, ffmi, mmp } = scan.circumferenceData ?? {};
  const isByHand = isManualWeightRecord(scan);
  const open = (chartType: ChartType) => () =>
    navigate('MetricDetailPageNavigationWrapper', { chartType });
  const openWeight = () =>
    navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'WEIGHT' });

  const rows = [
    !isByHand && row('vbc_metric_weight', weightOf(scan), openWeight),
    row('vbc_metric_page_bmi_title', createNumberLockupFormatPropsPrecision1(bmi), open('BMI')),
    !isByHand &&
      row(
        'vbc_metric_page_whr_title',
        createNumberLockupFormatPropsWhr(waistHipRatio),
        open('WAIST AND HIP'),
      ),
    !isByHand &&
      switches?.isFfmiEnabled &&
      row(
        'vbc_metric_page_ffmi_title',
        createNumberLockupFormatPropsPrecision1(ffmi),
        open('FFMI'),
      ),
    !isByHand &&
      switches?.isMmpEnabled &&
      row(
        'vbc_metric_page_mmp_title',
        createNumberLockupFormatPropsPercentage(mmp, 1),
        open('MMP'),
      ),
  ];
  return (
    <RivuzeBiometricList
      headerTitle={vbcLocalization('vbc_measurements_header')}
      itemProps={rows.filter((one) => !!one)}
    />
  );
}

const styles = StyleSheet.create({
  main: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  weight: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  statement: { flexDirection: 'row', alignItems: 'baseline', gap: rivuzeSpacing.base },
  range: {
    ...rivuzeFontsV2.large,
    flex: 1,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
