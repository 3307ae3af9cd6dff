import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { perfComponentAnalysis } from '#platform/metrics';
import { loadDao } from '#programs/data';
import { rivuzeSpacing } from '#ui/tokens';

import { AutoAdherenceCard } from './AutoAdherenceCard';
import { ManualAdherenceCard } from './ManualAdherenceCard';
import { useReminderCards } from './useReminderCards';

const adherenceCarouselTestId = 'LabsAdherenceCarousel';

interface AdherenceCarouselProps {
  /** Shows cards even if their day is done, or their reminder is still to come. */
  alwaysShowCards?: boolean;
  style?: StyleProp<ViewStyle>;
}

function BaseAdherenceCarouselMain({ alwaysShowCards = false, style }: AdherenceCarouselProps) {
  const programs = useReminderCards(alwaysShowCards);
  if (programs.length === 0) return null;

  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      testID={adherenceCarouselTestId}
      style={[styles.row, style]}
      contentContainerStyle={styles.cards}
    >
      {programs.map((program) => {
        const isManual = program.catalogExperiment.collectionType === 'BOOLEAN';
        const Card = isManual ? ManualAdherenceCard : AutoAdherenceCard;
        const { experimentInstanceId } = program.userExperimentWrapper.userExperimentInstance;
        return (
          <Card key={experimentInstanceId} program={program} isAlone={programs.length === 1} />
        );
      })}
    </ScrollView>
  );
}

/** Shows a card for each running program. Without any, it takes no room. */
export const BaseAdherenceCarousel =
  perfComponentAnalysis(adherenceCarouselTestId)(BaseAdherenceCarouselMain);

const loadPrograms = () => loadDao('AdherenceCarousel', 'activeProgramComponentsDao');

/** The carousel for pages that don't load the programs themselves, with room above it. */
export function AdherenceCarousel(props: AdherenceCarouselProps) {
  useAsyncLoader(loadPrograms);
  return <BaseAdherenceCarousel {...props} style={styles.below} />;
}

const styles = StyleSheet.create({
  below: { marginTop: rivuzeSpacing.base },
  row: { flexGrow: 0, marginLeft: rivuzeSpacing.base },
  // This leaves room for the shadows on all sides.
  cards: {
    gap: rivuzeSpacing.base,
    paddingLeft: rivuzeSpacing.small,
    paddingRight: rivuzeSpacing.medium,
    paddingTop: rivuzeSpacing.micro,
    paddingBottom: rivuzeSpacing.base,
  },
});
