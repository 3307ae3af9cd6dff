import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ActivityWorkoutSchemaData } from '#activity/data';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { PrimaryHeroMetrics } from '../cards/biometrics/PostWorkoutSummaryPrimaryHeroBiometricCard';
import { WorkoutDetails } from '../cards/biometrics/PostWorkoutSummaryWorkoutDetailsCard';

const { base, huge, medium, outsideGutter } = rivuzeSpacing;

export interface SummaryBeginningProps {
  /** What the phone knows of the workout. */
  workout: ActivityWorkoutSchemaData | null;
  /** A notice below the first figures. */
  notice?: ReactNode;
  /** What shows in place of the cards, once the page no longer waits for them. */
  children?: ReactNode;
}

/** Shows what the phone already knows, in the places that the cards will take. */
export function SummaryBeginning({ workout, notice, children }: SummaryBeginningProps) {
  const session = workout?.session;
  const isFilmed = session?.creationType === 'WorkoutsAI' || !!session?.workoutsAIMovementsV2;

  return (
    <>
      <WorkoutDetails workout={workout} />
      <View style={styles.cards}>
        {session && !isFilmed && (
          <PrimaryHeroMetrics session={session} names={['Duration', 'ActivityPointsEarned']} />
        )}
        <View style={styles.notice}>{notice}</View>
        {children || (
          <View style={styles.bars}>
            <RivuzeFixedSkeletonLoading
              loading
              showImmediately
              width="100%"
              lines={4}
              height={huge}
              lineSpacing={medium}
            />
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  cards: { backgroundColor: rivuzeColorsV2.coreWhite },
  notice: { paddingBottom: base },
  bars: { paddingHorizontal: outsideGutter },
});
