import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { WaitsForPage } from '#programs/base';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { recommendationActions } from '../../assessments/correctives';
import { isISODayToday } from '../../base/dates';
import { areSetsOf } from '../../base/lastAnswer';
import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';
import { YourGoalModal, YourProgramModal } from '../../views/explanations';
import { getScanIntervalDays } from '../../views/scores';
import { EmptyNextUpWidget } from './EmptyNextUpWidget';
import { BraskNextUpCarousel } from './NextUpCarousel';
import { SkipInstructions } from './SkipInstructions';

const { getString } = braskLocalization;

const DAYS_IN_WEEK = 7;

interface ExerciseProgramProps {
  newest: SessionDataResult;
}

/** Explains why the program has these exercises. */
function Explanations({ newest }: ExerciseProgramProps) {
  const [openSheet, setOpenSheet] = useState<'program' | 'goal'>();
  const close = () => setOpenSheet(undefined);

  return (
    <View style={styles.links}>
      <RivuzeLinkButton
        text={getString('next_up_why_these')}
        onPress={() => setOpenSheet('program')}
      />
      <RivuzeLinkButton text={getString('next_up_goal')} onPress={() => setOpenSheet('goal')} />
      <YourProgramModal
        visible={openSheet === 'program'}
        onClose={close}
        lastSessionDataResult={newest}
      />
      <YourGoalModal
        visible={openSheet === 'goal'}
        onClose={close}
        weeksAmount={getScanIntervalDays() / DAYS_IN_WEEK}
        lastSession={newest}
      />
    </View>
  );
}

function NextUpExercises({ newest }: ExerciseProgramProps) {
  const recommendations = useStoreSelector(({ braskDomain }) => braskDomain?.recommendations);
  const media = useStoreSelector(
    ({ braskDomain }) => braskDomain?.mediaState.correctiveExercisesMedia,
  );
  const isToldByPage = use(WaitsForPage);
  const { correctiveExercises, correctiveExercisesError, isCorrectiveExercisesLoading } =
    recommendations ?? {};
  // After a failure, these may be the sets of an earlier assessment.
  const isKnown =
    correctiveExercises && (!correctiveExercisesError || areSetsOf(newest, correctiveExercises));

  if (!isKnown && correctiveExercisesError && !isCorrectiveExercisesLoading && !isToldByPage) {
    return (
      <LiveRegion role="alert" style={styles.failure}>
        <RivuzeText>{getString('next_up_failed')}</RivuzeText>
        <RivuzeLinkButton
          text={commonStrings.getString('try_again')}
          onPress={() => void recommendationActions.loadCorrectiveExercisesAndMedia([newest])}
        />
      </LiveRegion>
    );
  }
  if (!isKnown) return <EmptyNextUpWidget />;
  return (
    <>
      <BraskNextUpCarousel
        correctiveExercises={correctiveExercises}
        correctiveExercisesMedia={media}
      />
      <SkipInstructions newest={newest} />
      <Explanations newest={newest} />
    </>
  );
}

/** The correctives that the newest assessment recommends. */
export const ExerciseProgram = ({ newest }: ExerciseProgramProps) => (
  <View>
    <RivuzeSectionHeaderEmphasized
      title={getString('section_header_your_program')}
      titleSuffix={isISODayToday(newest.dayString) ? getString('updated') : undefined}
      containerStyle={styles.header}
    />
    <NextUpExercises newest={newest} />
  </View>
);

const styles = StyleSheet.create({
  header: { marginBottom: rivuzeSpacing.base, justifyContent: 'space-between' },
  failure: {
    alignItems: 'flex-start',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: rivuzeSpacing.medium,
    rowGap: rivuzeSpacing.large,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
});
