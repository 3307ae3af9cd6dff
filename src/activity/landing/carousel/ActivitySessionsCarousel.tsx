import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ActivitySummaryWorkout } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeCarouselTitle, RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { ActivityEventEmpty } from './ActivityEventEmpty';
import { aggregateBySubtype, getFilteredWorkouts, type SubtypeSelection } from './aggregates';
import { FilterActivitySubtypeBottomSheet } from './FilterActivitySubtypeBottomSheet';
import { LiveHeartRateLink } from './LiveHeartRateLink';
import { SessionEducationBottomSheet } from './SessionEducationBottomSheet';
import { formatPoints, formatStart, getLocalizedSubtypeSelection } from './texts';
import { AddTile, AggregateTile, SessionTile } from './tiles';
import { useAddWorkout } from './useAddWorkout';

const { getString } = activityLocalization;
/** The first tiles that are drawn. This keeps a change of period fast. */
const TILES_IN_VIEW = 3;
const NO_WORKOUTS: readonly ActivitySummaryWorkout[] = [];

interface ActivitySessionsCarouselProps {
  /** The period of the workouts. A year has a tile for each kind of workout, and a filter. */
  timeWindow: TimeWindow;
  workouts?: readonly ActivitySummaryWorkout[];
  shouldsShowLiveWorkout?: boolean;
  /** Hides the tiles. An open sheet or form stays. */
  isHidden?: boolean;
}

export function ActivitySessionsCarousel(props: ActivitySessionsCarouselProps) {
  const { timeWindow, workouts = NO_WORKOUTS } = props;
  const [sheet, setSheet] = useState<'education' | 'filter'>();
  const [yearViewFilterSelection, setSelection] = useState<SubtypeSelection>('All');

  const isYear = timeWindow.granularity === 'Y';
  const selection = isYear ? yearViewFilterSelection : 'All';
  const shown = getFilteredWorkouts(workouts, selection);
  const aggregates = useMemo(
    () => (isYear ? aggregateBySubtype(workouts) : []),
    [isYear, workouts],
  );
  const adding = useAddWorkout({
    timeWindow,
    workoutCount: shown.length,
    offersLiveWorkout: props.shouldsShowLiveWorkout,
  });

  const closeSheet = () => setSheet(undefined);
  const select = (subtype: SubtypeSelection) => () => {
    setSelection(subtype);
    closeSheet();
  };

  const tiles =
    isYear && selection === 'All'
      ? aggregates.map((aggregate) => ({
          key: aggregate.subtype,
          content: <AggregateTile aggregate={aggregate} onPress={select(aggregate.subtype)} />,
          getBottomText: () => formatPoints(aggregate.totalPoints, timeWindow),
        }))
      : shown.map((workout) => ({
          key: workout.sessionId,
          content: <SessionTile workout={workout} timeWindow={timeWindow} />,
          getBottomText: () => formatStart(workout.startTime, timeWindow.granularity),
        }));
  const title =
    selection === 'All'
      ? getString('landing_carousel_title')
      : getLocalizedSubtypeSelection(selection);

  return (
    <>
      {!props.isHidden && (
        <View>
          <View style={styles.header}>
            <RivuzeCarouselTitle title={title} count={shown.length} />
            {isYear ? (
              <RivuzeLinkButton
                size="small"
                text={getString('landing_carousel_filter')}
                onPress={() => setSheet('filter')}
              />
            ) : (
              <LiveHeartRateLink />
            )}
          </View>
          <View>
            <RivuzeHorizontalSwiperSection
              // The key makes another period start at its first tile.
              key={`${timeWindow.granularity} ${timeWindow.startTime.toMillis()} ${selection}`}
              testID="activity-carousel"
              size="small"
              enableSnap={false}
              enableMomentum
              initialNumToRender={TILES_IN_VIEW}
              firstItemContent={<AddTile onPress={adding.start} />}
              data={tiles}
              renderItemContent={({ content }) => content}
              renderBottomText={({ getBottomText }) => getBottomText()}
            />
            {tiles.length === 0 && (
              <View style={styles.besideAddTile}>
                <ActivityEventEmpty onLinkPress={() => setSheet('education')} />
              </View>
            )}
          </View>
        </View>
      )}
      {adding.sheets}
      <SessionEducationBottomSheet visible={sheet === 'education'} dismissModal={closeSheet} />
      <FilterActivitySubtypeBottomSheet
        isVisible={sheet === 'filter'}
        subtypeOptions={[{ subtype: 'All', sessionCount: workouts.length }, ...aggregates]}
        selectedSubtypeOption={selection}
        onCloseTouch={closeSheet}
        onSelectionChanged={select}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: rivuzeSpacing.outsideGutter,
  },
  besideAddTile: { position: 'absolute', top: 0, left: '46%', right: rivuzeSpacing.outsideGutter },
});
