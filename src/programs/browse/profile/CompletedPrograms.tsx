import { StyleSheet, View } from 'react-native';

import type { UserExperimentWrapper } from '#programs/base';
import { ProgramResultsCard } from '#programs/cards';
import { RivuzeCarouselTitle } from '#ui/lists';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface CompletedProgramsProps {
  title: string;
  userExperiments: readonly UserExperimentWrapper[];
}

/** Each leads to its results. */
export function CompletedPrograms({ title, userExperiments }: CompletedProgramsProps) {
  if (userExperiments.length === 0) return null;
  return (
    <View style={styles.section}>
      <RivuzeCarouselTitle title={title} count={userExperiments.length} />
      {userExperiments.map((userExperiment, index) => (
        <View key={userExperiment.userExperimentInstance.experimentInstanceId} style={styles.card}>
          {index > 0 && <View style={styles.line} />}
          <ProgramResultsCard userExperiment={userExperiment} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    paddingVertical: rivuzeSpacing.small,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core400,
  },
  card: { marginHorizontal: rivuzeSpacing.small },
  // As far in as what the cards say.
  line: {
    height: 1,
    marginHorizontal: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.core300,
  },
});
