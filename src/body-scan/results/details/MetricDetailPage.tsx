import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Gender } from '#platform/health-data';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  convertVbcScansToVbcScanArray,
  fetchStats,
  MetricType,
  recordCountToDisplayOptions,
} from '../../charts';
import { vbcLogEvent } from '../../common';
import { MedicalDisclaimer } from '../../common/views';
import { findNewestWithVbf, isManualWeightRecord, type VbcScans } from '../../history';
import { vbcLocalization } from '../../strings';
import { BodyFatVsBmi } from './bodyFatSections';
import { LatestValue } from './LatestValue';
import { type ExplainedMetric, METRIC_PAGES } from './metrics';
import { nameOfPeople } from './people';
import { ScanInvitation } from './ScanInvitation';
import { WaistHipRatioExamplesView } from './WaistHipRatioExamplesView';

interface Person {
  /** The age from the profile. If it's missing, the page can't compare values. */
  ageInYears?: number;
  gender?: Gender;
}

/** Describes the values of other people. Empty if the person is in no age band. */
function describeStatistics(metric: ExplainedMetric, { ageInYears, gender }: Person): string {
  const statistics =
    ageInYears === undefined || !gender ? undefined : fetchStats(ageInYears, gender, metric);
  if (!statistics || !gender) return '';
  return vbcLocalization(METRIC_PAGES[metric].statistics, {
    gender: nameOfPeople(gender),
    ageMin: String(statistics.lowerAgeLimit),
    ageMax: String(statistics.upperAgeLimit),
    p01: String(statistics.p01),
    p99: String(statistics.p99),
  });
}

const Paragraph = ({ text }: { text: string }) =>
  text && <RivuzeText style={rivuzeFontsV2.paragraphBase}>{text}</RivuzeText>;

interface MetricTextsProps extends Person {
  metricType: ExplainedMetric;
  hasValue: boolean;
}

/** Says what the metric means, and how high the values of others are. */
function MetricTexts({ metricType, hasValue, ...person }: MetricTextsProps) {
  const description = vbcLocalization(METRIC_PAGES[metricType].description);
  const statistics = describeStatistics(metricType, person);

  switch (metricType) {
    case MetricType.WaistAndHip:
      return (
        <>
          {hasValue && <Paragraph text={description} />}
          <WaistHipRatioExamplesView
            gender={person.gender}
            showBottomString
            contentString={hasValue ? statistics : description}
          />
        </>
      );
    case MetricType.BMI:
      return (
        <>
          <Paragraph text={description} />
          {hasValue && <Paragraph text={statistics} />}
        </>
      );
    case MetricType.FFMI:
      return <Paragraph text={description + statistics} />;
    case MetricType.MMP:
      return <Paragraph text={hasValue ? description + statistics : description} />;
  }
}

interface MetricDetailPageProps extends Person {
  vbcScans: VbcScans;
  metricType: ExplainedMetric;
}

/** One metric: the newest value, how it has changed, and what it means. */
export function MetricDetailPage(props: MetricDetailPageProps) {
  const { ageInYears, gender, vbcScans, metricType } = props;
  const { title, eventName, Chart, read, format } = METRIC_PAGES[metricType];
  const { width } = useSafeWindowDimensions();
  const newest = convertVbcScansToVbcScanArray(vbcScans, metricType).at(-1);
  const hasValue = newest !== undefined;

  useEffect(() => {
    if (!hasValue) return;
    void vbcLogEvent({
      name: 'PageInteraction',
      attributes: { event_name: eventName },
      metrics: {},
    });
  }, [hasValue, eventName]);

  return (
    <>
      <LatestValue
        title={vbcLocalization(title)}
        value={format(newest && read(newest))}
        testID={hasValue ? 'weightText' : 'noDataText'}
        source={
          newest && {
            label: vbcLocalization(
              isManualWeightRecord(newest)
                ? 'vbc_detail_page_last_entry'
                : 'vbc_body_score_detail_page_last_scan',
            ),
            date: newest.scanStartTime,
          }
        }
      />
      {newest ? (
        <Chart
          scans={vbcScans}
          gender={gender ?? newest.gender}
          ageInYears={ageInYears ?? newest.ageInYears}
          metricType={metricType}
          recordCount={recordCountToDisplayOptions[1]}
          chartWidth={width}
        />
      ) : (
        <ScanInvitation />
      )}
      <View style={styles.about}>
        <RivuzeText role="heading" aria-level={2} style={styles.heading}>
          {vbcLocalization('vbc_metric_page_about')}
        </RivuzeText>
        <MetricTexts
          metricType={metricType}
          hasValue={hasValue}
          ageInYears={ageInYears}
          gender={gender}
        />
      </View>
      {metricType === MetricType.BMI && findNewestWithVbf(vbcScans) && <BodyFatVsBmi />}
      <MedicalDisclaimer />
    </>
  );
}

const styles = StyleSheet.create({
  about: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  heading: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
});
