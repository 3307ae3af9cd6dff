import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import type { CollectionType } from '#platform/catalog';
import { getString, labDomainDynamicLogEvent, type AdherenceRecord } from '#programs/base';
import { DomainIcon, NumberWithSticker } from '#programs/cards';
import { countDays, type DomainCounts } from '#programs/data';
import { LabClipboard, LabCompleteBanner, LabResultsReward } from '#programs/pictures';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { formatFigure } from '#ui/numbers';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EditAnswers } from './EditAnswers';

const heroCarouselTestId = 'results-hero-carousel';
const completedExperimentSummaryCardTestId = 'completed-experiment-summary-card';
const lowAdherenceExperimentSummaryCardTestId = 'low-adherence-experiment-summary-card';
const completedSummaryCardTestId = 'completed-summary-card';
const tryAgainTestId = 'try-again-button';

const BANNER_SIZE = { width: 160, height: 32 };
const PICTURE_SIZE = { width: 128, height: 96 };
const STICKER_SIZE = 80;
const ICON_SIZE = 40;

interface HeroCarouselProps {
  totalCompletedExperiments: number;
  domainCountMap?: DomainCounts;
  adherence?: AdherenceRecord;
  experimentDurationInDays: number;
  /** The program's end, in epoch milliseconds. */
  experimentEndTime: number;
  /** The program's content id. */
  experimentId: string;
  adherenceCollectionType: CollectionType;
  toggleAdherenceBottomSheet: () => void;
}

function tryAgain(catalogExperimentId: string): void {
  void labDomainDynamicLogEvent('INTERACTION', {
    objectName: 'labs_results_try_it_again_clicked',
    contentId: catalogExperimentId,
    contentVersionId: 'undefined',
    objectType: 'BUTTON',
    objectValue: 'Try Again',
    eventAction: 'TAP',
  });
  navigate('MyLabsExperimentDetailPage', { catalogExperimentId });
}

interface SummaryProps {
  testID: string;
  summary: string;
  title: string;
  text: string;
}

const Summary = ({ testID, summary, title, text, children }: PropsWithChildren<SummaryProps>) => (
  <View testID={testID} style={styles.card}>
    {children}
    <RivuzeText style={styles.summary}>{summary}</RivuzeText>
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {title}
    </RivuzeText>
    <RivuzeText style={styles.text}>{text}</RivuzeText>
  </View>
);

/** Shows how well the person has kept to the program. */
function ExperimentSummaryCard(props: HeroCarouselProps) {
  const { adherence } = props;
  const { count, total, needed } = countDays(adherence, props.experimentDurationInDays);
  const summary = getString('ridez_results_adherence_summary', { count, total });
  const isAdhered = adherence?.rate.isAdhered === true;

  return (
    <View style={styles.content}>
      {isAdhered ? (
        <Summary
          testID={completedExperimentSummaryCardTestId}
          summary={summary}
          title={getString('ridez_results_stick_with_it')}
          text={getString('ridez_results_consistency')}
        >
          <LabCompleteBanner {...BANNER_SIZE} />
          <LabResultsReward {...PICTURE_SIZE} />
        </Summary>
      ) : (
        <Summary
          testID={lowAdherenceExperimentSummaryCardTestId}
          summary={summary}
          title={getString('ridez_results_so_close')}
          text={getString('ridez_results_low_adherence', { number: needed })}
        >
          <LabClipboard {...PICTURE_SIZE} />
        </Summary>
      )}
      {!isAdhered && (
        <RivuzeButtonTextStandard
          testID={tryAgainTestId}
          title={getString('ridez_try_it_again')}
          onPress={() => tryAgain(props.experimentId)}
        />
      )}
      <EditAnswers
        adherenceCollectionType={props.adherenceCollectionType}
        experimentEndTime={props.experimentEndTime}
        onPress={props.toggleAdherenceBottomSheet}
      />
    </View>
  );
}

/** Counts all programs that the person has kept to, domain by domain. */
const CompletedSummaryCard = ({
  totalCompletedExperiments,
  domainCountMap,
}: Pick<HeroCarouselProps, 'totalCompletedExperiments' | 'domainCountMap'>) => (
  <View testID={completedSummaryCardTestId} style={styles.content}>
    <View style={styles.total}>
      <NumberWithSticker
        count={totalCompletedExperiments}
        size={STICKER_SIZE}
        badgeColor="green"
        countStyles={rivuzeFontsV2.numberExtraLarge}
      />
      <RivuzeText role="heading" aria-level={2} style={[styles.title, styles.besideTotal]}>
        {getString('ridez_completed_labs_2lines')}
      </RivuzeText>
    </View>
    {domainCountMap?.map(({ domain, count }) => (
      <View key={domain} style={styles.row}>
        <DomainIcon domain={domain} width={ICON_SIZE} height={ICON_SIZE} />
        <RivuzeText style={styles.domain}>
          {domain === 'ACTIVITY'
            ? getString('ridez_browse_tab_activity')
            : capitalizeOnlyFirstLetter(domain)}
        </RivuzeText>
        <RivuzeText style={styles.count}>{formatFigure(count)}</RivuzeText>
      </View>
    ))}
  </View>
);

const CARDS = [{ id: 'program' }, { id: 'all programs' }] as const;

export const HeroCarousel = (props: HeroCarouselProps) => (
  <RivuzeHorizontalSwiperSection
    testID={heroCarouselTestId}
    data={CARDS}
    enablePaginationDots
    containerCustomStyle={styles.carousel}
    renderItemContent={({ id }) =>
      id === 'program' ? <ExperimentSummaryCard {...props} /> : <CompletedSummaryCard {...props} />
    }
  />
);

const styles = StyleSheet.create({
  carousel: { paddingBottom: rivuzeSpacing.base },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.base,
  },
  card: { alignItems: 'center', gap: rivuzeSpacing.small },
  summary: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.secondaryText },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800, textAlign: 'center' },
  total: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  besideTotal: { flex: 1, textAlign: 'left' },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  domain: { ...rivuzeFontsV2.capsBase, flex: 1, color: rivuzeColorsV2.core800 },
  count: { ...rivuzeFontsV2.numberLarge, color: rivuzeColorsV2.numbersLightBackground },
});
