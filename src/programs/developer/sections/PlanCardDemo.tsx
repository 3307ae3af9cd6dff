/*
 * Plays the part of a plan's card: it loads one workout, opens its details page and shows the
 * callbacks that come back. A button's action runs openFromPlan, whose errors end in the alert of
 * DebugButtons. The events are kept in this component's state and listed in the order of their
 * arrival.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  getCarouselDataFromRelatedLabsConfig,
  getLabDomain,
  launchDetailsPage,
  type FilterParam,
} from '#programs/base';
import { loadCustomContent } from '#programs/data';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { DebugButtons, type DebugButton } from '../parts/DebugButtons';
import { SAMPLE_IDS } from '../samples/ids';

async function openFromPlan(filter: FilterParam, tell: (event: string) => void): Promise<void> {
  // Must finish before the lab domain is read below, since the card is looked up there.
  await loadCustomContent([filter]);
  const [card] = getCarouselDataFromRelatedLabsConfig(getLabDomain(), [filter]) ?? [];
  // Also reached when the lookup gives no list at all, because that is treated as an empty one.
  if (!card) throw new Error(`The catalog has no ${filter.value}`);
  // Nothing is returned from here, so a successful launch shows no alert.
  launchDetailsPage(card, 'LabsDebugPage', {
    onWorkoutCancel: () => tell('onWorkoutCancel'),
    onWorkoutComplete: () => tell('onWorkoutComplete'),
    onWorkoutDetailsAvailable: (sessionId, adhered) =>
      tell(`onWorkoutDetailsAvailable: ${sessionId}, ${adhered ? 'adhered' : 'not adhered'}`),
  });
}

/** Opens a workout like a card of a training plan, and lists what the card is told about it. */
export function PlanCardDemo() {
  const [events, setEvents] = useState<readonly string[]>([]);
  // Appends to the latest list rather than to the one of this render, because the page may call
  // back long after the button was pressed. As events are only added at the end, their index can
  // serve as key.
  const tell = (event: string) => setEvents((before) => [...before, event]);
  const buttonFor = (testID: string, title: string, filter: FilterParam): DebugButton => ({
    testID,
    title,
    act: () => openFromPlan(filter, tell),
  });

  return (
    <View>
      <DebugButtons
        buttons={[
          buttonFor('planWorkout', "Open a workout from a plan's card", {
            type: 'WorkoutId',
            value: SAMPLE_IDS.workout,
          }),
          buttonFor('planCameraWorkout', "Open a camera workout from a plan's card", {
            type: 'AIWorkoutId',
            value: SAMPLE_IDS.cameraWorkout,
          }),
        ]}
      />
      {events.map((event, index) => (
        <RivuzeText key={index} testID="plan-event" style={styles.event}>
          {event}
        </RivuzeText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ event: { marginHorizontal: rivuzeSpacing.outsideGutter } });
