/*
 * Holds the state behind the tile for new workouts and hands its caller two things: a function
 * that starts the flow and the elements that the flow shows. Starting either opens the form
 * directly or sets the flag that makes the selector visible, whose two answers lead to the form or
 * to the live workout page.
 */
import { useState } from 'react';

import { useManualActivityModal } from '#activity/sessions';
import { liveNavigate } from '#core/navigation';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import type { TimeWindow } from '#platform/relative-time';

import { logAddTileInteraction, useAddTileImpression } from './addTileAnalytics';
import { CreationTypeSelector } from './CreationTypeSelector';

interface AddWorkoutOptions {
  timeWindow: TimeWindow;
  workoutCount: number;
  offersLiveWorkout?: boolean;
}

/**
 * Opens what the tile for new workouts leads to: the form, or first a choice between it and a live
 * workout.
 */
export function useAddWorkout({ timeWindow, workoutCount, offersLiveWorkout }: AddWorkoutOptions) {
  const [isChoosing, setIsChoosing] = useState(false);
  const form = useManualActivityModal(null, {
    timeWindow,
    // Closing the form logs an interaction too, in addition to the one logged when it is opened
    // from here.
    onDismiss: () => logAddTileInteraction(workoutCount),
  });
  useAddTileImpression();

  // Serves both as the direct start and as the selector's manual answer. In the direct case the
  // selector is closed already, and resetting the flag changes nothing.
  function toggleNewActivityModalVisible() {
    setIsChoosing(false);
    logAddTileInteraction(workoutCount);
    form.toggleCreateOrUpdateActivityModalVisible();
  }

  function onStartLiveActivityPress() {
    setIsChoosing(false);
    // The event is cleared before its timer starts, and the timer starts before the navigation, so
    // that the measured time includes opening the page.
    liveWorkoutMetrics.clearLatencyStartEvent('firstSetUpScreenRender');
    liveWorkoutMetrics.startLatencyTimer('firstSetUpScreenRender');
    liveNavigate('LiveWorkoutLivePage');
  }

  // The caller must render `sheets` as well as call `start`, or the state changes with nothing to
  // be seen.
  return {
    start: offersLiveWorkout ? () => setIsChoosing(true) : toggleNewActivityModalVisible,
    sheets: (
      <>
        <CreationTypeSelector
          visible={isChoosing}
          onCloseTouch={() => setIsChoosing(false)}
          onLivePress={onStartLiveActivityPress}
          onManualPress={toggleNewActivityModalVisible}
        />
        {form.renderCreateOrUpdateActivityModal()}
      </>
    ),
  };
}
