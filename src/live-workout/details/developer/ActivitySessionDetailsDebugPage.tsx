import { ScrollView } from 'react-native';

import type { ActivityWorkoutSchemaData } from '#activity/data';
import { MultiTabDebugPage } from '#activity/developer';
import { ActivitySessionDetailsBiometricList } from '#live-workout/sections';

import {
  mockSessionWithInteractiveWorkoutInsights,
  mockWorkoutSchemaDataWithDistance,
  mockWorkoutSchemaDataWithoutDistance,
} from './sampleSessions';

const createTab = (title: string, key: string, { session }: ActivityWorkoutSchemaData) => ({
  title,
  key,
  content: (
    <ScrollView>
      <ActivitySessionDetailsBiometricList session={session} />
    </ScrollView>
  ),
});

const TABS = [
  createTab('With Distance', 'withDistance', mockWorkoutSchemaDataWithDistance),
  createTab('Without Distance', 'withoutDistance', mockWorkoutSchemaDataWithoutDistance),
  createTab(
    'Interactive workout with insights',
    'interactiveWorkoutWithInsights',
    mockSessionWithInteractiveWorkoutInsights,
  ),
];

/** The figures of sample workouts. */
export default function ActivitySessionDetailsDebugPage() {
  return <MultiTabDebugPage title="Session details" pageDefinitions={TABS} />;
}
