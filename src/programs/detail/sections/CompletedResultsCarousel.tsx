/*
 * Draws a band with one result card for each completed run, under a title with their count.
 * Nothing is fetched or kept here, as the runs come in as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { getString, type UserExperimentWrapper } from '#programs/base';
import { ProgramResultsCard } from '#programs/cards';
import { RivuzeCarouselTitle, RivuzeHorizontalSwiperSection } from '#ui/lists';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface CompletedResultsCarouselProps {
  /**
   * If absent, it becomes an empty list, and the band is left out.
   */
  relatedCompletedExperiments?: readonly UserExperimentWrapper[];
}

/** Shows the times that the person has completed this program. */
export function CompletedResultsCarousel({
  relatedCompletedExperiments: completed = [],
}: CompletedResultsCarouselProps) {
  // Otherwise an empty band would be drawn, with its border and a count of 0.
  if (completed.length === 0) return null;
  // Each card's id is that of the instance, not of the program, because several runs of one
  // program would otherwise share an id.
  return (
    <View style={styles.band}>
      <RivuzeCarouselTitle
        title={getString('ridez_completed_carousel_title')}
        count={completed.length}
      />
      <RivuzeHorizontalSwiperSection
        testID="related-completed-experiments-carousel"
        size="large"
        cardStyle={styles.card}
        data={completed.map((wrapper) => ({
          id: wrapper.userExperimentInstance.experimentInstanceId,
          wrapper,
        }))}
        renderItemContent={({ wrapper }) => <ProgramResultsCard userExperiment={wrapper} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 90 },
  band: {
    paddingBottom: rivuzeSpacing.base,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core400,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
