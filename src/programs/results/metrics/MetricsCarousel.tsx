/*
 * Lays out the results of a program as a row of cards that scrolls sideways, under a heading and,
 * if needed, a notice about absent figures. The parent supplies the metric data and says whether
 * it is still loading; the only state here is whether the explanation is open. The catalog's
 * metrics decide which cards there are and in which order, and the data is matched to them. Cards
 * that don't depend on metric data show up while the rest still loads.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ProgramComponents, ProgramMetric, UserExperimentWrapper } from '#programs/base';
import { DomainIcon } from '#programs/cards';
import type { MetricData } from '#programs/data';
import { RivuzeBanner } from '#ui/banners';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { AdherenceCard } from './AdherenceCard';
import { DomainSpecificCard, isDomainSpecific } from './DomainSpecificCard';
import { LongTermBenefitCard } from './LongTermBenefitCard';
import { MetricsCard } from './MetricsCard';
import { UnderstandingResultsBottomSheet } from './UnderstandingResultsBottomSheet';

const resultMetricsCarouselTestId = 'result-metrics-carousel';
const understandingResultsButtonTestId = 'understanding-results-button';
const noResultsBannerTestId = 'no-results-banner';
const noBaselineDataBannerTestId = 'no-baseline-data-banner';

interface MetricsCarouselProps {
  userExperiment: UserExperimentWrapper;
  relatedCatalogExperiment: ProgramComponents;
  primaryMetricData?: MetricData;
  secondaryMetricsData: readonly MetricData[];
  metricsLoading: boolean;
}

interface NoticeProps {
  metrics: readonly ProgramMetric[];
  data: readonly MetricData[];
}

/** Says that there are no figures, or none from before the program. */
function Notice({ metrics, data }: NoticeProps) {
  // An empty list passes this test too, so a program without metrics gets no notice.
  // Domain-specific metrics show no figures here, so their absence needs no explanation.
  if (metrics.every(({ key }) => isDomainSpecific(key))) return null;
  // Also true if there is no data at all. This has to come before the check of the baseline, or a
  // program without any values would be told only that the earlier ones are missing.
  if (data.every(({ trialValues }) => trialValues.length === 0)) {
    return (
      <RivuzeBanner
        bannerID={noResultsBannerTestId}
        testID={noResultsBannerTestId}
        bodyText={getString('no_results')}
      />
    );
  }
  // One metric with a baseline is enough to drop the notice, even if others have none.
  if (data.some(({ baselineAggregateValue }) => baselineAggregateValue !== undefined)) return null;
  return (
    <RivuzeBanner
      bannerID={noBaselineDataBannerTestId}
      testID={noBaselineDataBannerTestId}
      bodyText={getString('no_baseline')}
    />
  );
}

/** Shows what a program has changed, with its main metric first. */
export function MetricsCarousel(props: MetricsCarouselProps) {
  const { userExperiment, relatedCatalogExperiment: program, metricsLoading } = props;
  const { primaryMetrics, secondaryMetrics, longTermBenefits } = program;
  const [isExplaining, setIsExplaining] = useState(false);

  const { primaryMetricData, secondaryMetricsData } = props;
  // Undefined if the list is empty, and then no main card is drawn.
  const [primaryMetric] = primaryMetrics;

  // Both kinds of metrics go through here, so that a domain-specific one gets its link card in
  // either place. A metric without data still reaches MetricsCard, which then draws nothing.
  const drawMetric = (metric: ProgramMetric, metricData?: MetricData) =>
    isDomainSpecific(metric.key) ? (
      <DomainSpecificCard key={metric.key} metricKey={metric.key} />
    ) : (
      <MetricsCard key={metric.key} metric={metric} metricData={metricData} />
    );

  // The notice waits for the end of loading, or it would report missing results too early. Its
  // data leaves out an undefined main entry, because flat() removes the empty array put in its
  // place. Secondary data is found by key, so its order doesn't matter.
  return (
    <View testID={resultMetricsCarouselTestId} style={styles.band}>
      <View style={styles.header}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {getString('metrics_title')}
        </RivuzeText>
        <DomainIcon domain={program.domain} width={PICTURE_WIDTH} height={PICTURE_HEIGHT} />
      </View>
      {!metricsLoading && (
        <Notice
          metrics={[...primaryMetrics, ...secondaryMetrics]}
          data={[primaryMetricData ?? [], secondaryMetricsData].flat()}
        />
      )}
      <ScrollView
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.cards}
      >
        {metricsLoading && <MetricsCard loading />}
        {!metricsLoading && primaryMetric && drawMetric(primaryMetric, primaryMetricData)}
        <AdherenceCard userExperiment={userExperiment} catalogExperiment={program} />
        {!metricsLoading &&
          secondaryMetrics.map((metric) =>
            drawMetric(
              metric,
              secondaryMetricsData.find(({ key }) => key === metric.key),
            ),
          )}
        {!!longTermBenefits?.description && (
          <LongTermBenefitCard longTermBenefitDescription={longTermBenefits.description} />
        )}
      </ScrollView>
      <RivuzeLinkButton
        testID={understandingResultsButtonTestId}
        text={getString('understanding_link')}
        onPress={() => setIsExplaining(true)}
      />
      <UnderstandingResultsBottomSheet
        isVisible={isExplaining}
        onDismiss={() => setIsExplaining(false)}
      />
    </View>
  );
}

const PICTURE_WIDTH = 80;
const PICTURE_HEIGHT = 60;

/**
 * The band has no side padding of its own. The header and the content of the row bring theirs,
 * which lets cards scroll up to the edges. A ScrollView grows by default, and flexGrow 0 keeps the
 * row as high as its cards.
 */
const styles = StyleSheet.create({
  band: {
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.base,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core400,
    backgroundColor: rivuzeColorsV2.core100,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.h3, flex: 1, color: rivuzeColorsV2.brandText },
  row: { flexGrow: 0 },
  // This leaves room above and below for the shadows.
  cards: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.tiny,
    paddingBottom: rivuzeSpacing.base,
  },
});
