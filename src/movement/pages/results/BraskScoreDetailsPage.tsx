import { Info } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { isoToFormattedDate } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { BodyRegionScore, FitnessMetric, Score, SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';
import {
  BraskHealthDisclaimer,
  BraskList,
  type BraskListItemProps,
} from '../../views/explanations';
import {
  getScoreData,
  getScoreMetricOverWeekFromDate,
  getValueOfMetric,
  MetricTrend,
  useShownAssessment,
} from '../../views/scores';
import { MissingResult } from './MissingResult';
import { useMovementHistory } from './useMovementHistory';
import { ScoreRangeChart } from './widgets';

const { getString } = braskLocalization;

const REGIONS: Record<FitnessMetric, readonly BodyRegionScore[]> = {
  mobility: ['upperMobility', 'hipsMobility', 'lowerMobility'],
  stability: ['upperStability', 'hipsStability', 'trunkStability', 'lowerStability'],
  posture: [],
};

const toRow = (title: string, score: Score): BraskListItemProps => ({
  title,
  biometricDataPairs: createNumberLockupFormatPropsPercentage(score).valueUnitPairs,
});

interface ScoreListProps {
  title: string;
  rows: readonly BraskListItemProps[];
}

const ScoreList = ({ title, rows }: ScoreListProps) => (
  <>
    <RivuzeSectionHeaderEmphasized title={title} />
    <BraskList hideDivider itemProps={rows} />
  </>
);

interface DetailsProps {
  metric: FitnessMetric;
  selected: SessionDataResult;
  previous: SessionDataResult | undefined;
  results: readonly SessionDataResult[];
}

function Details({ metric, selected, previous, results }: DetailsProps) {
  const { score, prevScore, range } = getScoreData(
    metric,
    getValueOfMetric(selected.sessionSummary, metric),
    previous ? getValueOfMetric(previous.sessionSummary, metric) : null,
  );
  const regions = REGIONS[metric].map((region) =>
    toRow(getString(region), selected.sessionSummary.bodyRegionsScores[region]),
  );
  const days = Info.weekdays('long');
  const week = getScoreMetricOverWeekFromDate(results, metric).flatMap((one, index) =>
    one === null ? [] : toRow(days[index] ?? '', one),
  );

  return (
    <>
      <View style={styles.section}>
        <RivuzeText style={styles.date}>{isoToFormattedDate(selected.dayString, 'd')}</RivuzeText>
        <View style={styles.score}>
          <RivuzeNumberLockup size="huge" {...createNumberLockupFormatPropsPercentage(score)} />
          {score !== null && (
            <MetricTrend
              newScore={score}
              prevScore={prevScore}
              arrowSize="large"
              numberSize="medium"
              scoreToDisplay="delta"
            />
          )}
        </View>
        {range && (
          <View>
            <RivuzeText style={styles.range}>{range.title}</RivuzeText>
            <RivuzeText style={rivuzeFontsV2.paragraphBase}>{range.description}</RivuzeText>
          </View>
        )}
        <ScoreRangeChart score={score} />
      </View>
      {regions.length > 0 && (
        <ScoreList title={getString('score_details_body_regions')} rows={regions} />
      )}
      {/* A single day would only repeat the score above. */}
      {week.length > 1 && <ScoreList title={getString('score_details_this_week')} rows={week} />}
      <RivuzeSectionHeaderEmphasized title={getString('score_details_about')} />
      <RivuzeText style={styles.about}>{getString(`${metric}_description`)}</RivuzeText>
      <BraskHealthDisclaimer />
    </>
  );
}

/** Explains one metric of the selected assessment. */
function BraskScoreDetailsPage() {
  const { metric } = usePageParams<'BraskScoreDetailsPage'>();
  const { selected, previous, results = [], isLoading } = useShownAssessment();
  const tryAgain = useMovementHistory();

  function renderContent() {
    if (selected) return <Details {...{ metric, selected, previous, results }} />;
    if (!isLoading) return <MissingResult onTryAgain={tryAgain} />;
    return (
      <RivuzeFixedSkeletonLoading
        loading
        lines={5}
        width="100%"
        height={20}
        containerStyle={styles.section}
      />
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-score-details-page"
      title={getString(metric)}
      shouldRenderSyncSpinner={false}
    >
      {renderContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default perfPageAnalysis('BraskScoreDetailsPage', usePageParams)(BraskScoreDetailsPage);

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  date: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.secondaryText },
  score: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  range: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  about: { ...rivuzeFontsV2.paragraphBase, padding: rivuzeSpacing.outsideGutter },
});
