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
  /** Also those whose day is done, or whose reminder is still to come. */
  alwaysShowCards?: boolean;
  style?: StyleProp<ViewStyle>;
}

function BaseAdherenceCarouselMain({ alwaysShowCards = false, style }: AdherenceCarouselProps) {
  const programs = useReminderCards(alwaysShowCards);
  if (programs.length === 0) return null;

  return (
    <ScrollView
      horizontal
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

/** A card for each program that runs. Without any, it takes no room. */
export const BaseAdherenceCarousel =
  perfComponentAnalysis(adherenceCarouselTestId)(BaseAdherenceCarouselMain);

const loadPrograms = () => loadDao('AdherenceCarousel', 'activeProgramComponentsDao');

/** The same for a page that doesn't load them itself, with room above it. */
export function AdherenceCarousel(props: AdherenceCarouselProps) {
  useAsyncLoader(loadPrograms);
  return <BaseAdherenceCarousel {...props} style={styles.below} />;
}

const styles = StyleSheet.create({
  below: { marginTop: rivuzeSpacing.base },
  row: { flexGrow: 0, marginLeft: rivuzeSpacing.base },
  // On all sides, room for the shadows.
  cards: {
    gap: rivuzeSpacing.base,
    paddingLeft: rivuzeSpacing.small,
    paddingRight: rivuzeSpacing.medium,
    paddingTop: rivuzeSpacing.micro,
    paddingBottom: rivuzeSpacing.base,
  },
});
