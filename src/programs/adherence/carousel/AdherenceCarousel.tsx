import { ScrollView, StyleSheet, View } from 'react-native';

import { perfComponentAnalysis } from '#platform/metrics';
import { useLabDomain } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { AutoAdherenceCard } from './AutoAdherenceCard';
import { getActiveLabInfo } from './getActiveLabInfo';
import { ManualAdherenceCard } from './ManualAdherenceCard';

const adherenceCarouselTestId = 'LabsAdherenceCarousel';

interface AdherenceCarouselProps {
  /** Also those whose day is done, or whose reminder is still to come. */
  alwaysShowCards?: boolean;
}

function BaseAdherenceCarouselMain({ alwaysShowCards }: AdherenceCarouselProps) {
  const labs = useLabDomain(getActiveLabInfo);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      testID={adherenceCarouselTestId}
      style={styles.row}
      contentContainerStyle={styles.cards}
    >
      {labs?.map((program) => {
        const isManual = program.catalogExperiment.collectionType === 'BOOLEAN';
        const Card = isManual ? ManualAdherenceCard : AutoAdherenceCard;
        const { experimentInstanceId } = program.userExperimentWrapper.userExperimentInstance;
        return <Card key={experimentInstanceId} {...program} alwaysShowCard={alwaysShowCards} />;
      })}
    </ScrollView>
  );
}

/** A card for each program that runs. */
export const BaseAdherenceCarousel =
  perfComponentAnalysis(adherenceCarouselTestId)(BaseAdherenceCarouselMain);

/** The same, with room above it. */
export const AdherenceCarousel = (props: AdherenceCarouselProps) => (
  <View style={styles.below}>
    <BaseAdherenceCarousel {...props} />
  </View>
);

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
