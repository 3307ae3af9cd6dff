import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UserExperimentWrapper } from '#programs/base';
import { ProgramResultsCard } from '#programs/cards';
import { RivuzeCarouselTitle, RowLine, RowList } from '#ui/lists';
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
      <RowList>
        {userExperiments.map((userExperiment) => (
          <Fragment key={userExperiment.userExperimentInstance.experimentInstanceId}>
            <View style={styles.card}>
              <ProgramResultsCard userExperiment={userExperiment} />
            </View>
            <RowLine />
          </Fragment>
        ))}
      </RowList>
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
});
