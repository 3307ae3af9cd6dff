/*
 * Drives the presentational heart-rate page from two local counters in place of a band. Each
 * button advances one index, the indexes pick a band state and a pulse from fixed lists, and both
 * go down as props with a local intensity resolver.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { HeartRateIntensity } from '#live-workout/heart-rate';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import { PureLiveHeartRatePage } from '../heart-rate/PureLiveHeartRatePage';

const BAND_STATES = ['Loading', 'Connected', 'Error'] as const;
const PULSES = [undefined, 50, 100, 200];

/**
 * A missing pulse and 0 both give 'unknown'. The pulses above reach every result: 50 is low, 100
 * is medium as it lies between 95 and 132, and 200 is high.
 */
function resolveIntensity(bpm?: number): HeartRateIntensity {
  if (!bpm) return 'unknown';
  if (bpm >= 133) return 'high';
  return bpm >= 95 ? 'medium' : 'low';
}

/** The live heart-rate page in every state, without a band. */
export function PureLiveHeartRateDebugPage() {
  const [stateIndex, setStateIndex] = useState(0);
  // The chosen pulse outlives a change of state. While the state isn't Connected, its button is
  // disabled and the page gets no bpm, but the same pulse is back once the states have cycled
  // round.
  const [pulseIndex, setPulseIndex] = useState(0);
  const bandState = BAND_STATES[stateIndex] ?? 'Loading';
  const bpm = PULSES[pulseIndex];
  const isConnected = bandState === 'Connected';

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <RivuzeButtonTextStandard
        title={`Toggle State (${bandState})`}
        onPress={() => setStateIndex((index) => (index + 1) % BAND_STATES.length)}
      />
      <RivuzeButtonTextStandard
        title={`Toggle BPM (${bpm ?? 'none'})(${resolveIntensity(bpm)})`}
        disabled={!isConnected}
        onPress={() => setPulseIndex((index) => (index + 1) % PULSES.length)}
      />
      <PureLiveHeartRatePage
        bandState={bandState}
        accessoryStatus="Connected"
        devicePresence="INACTIVE"
        intensityResolver={resolveIntensity}
        bpm={isConnected ? bpm : undefined}
        fullpage={false}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
