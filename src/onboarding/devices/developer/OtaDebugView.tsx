/*
 * Shows the facts of the onboarding update, and lets a developer run the check again. The
 * manager's state events raise a counter, and each new count mounts the facts anew. The button
 * changes nothing here directly: what it sets off comes back through the listener.
 */
import { useEffect, useReducer } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { OobeDebugInfo } from '#onboarding/frame';
import {
  getNumberOfHopsDone,
  getOptionalOtaAccepted,
  oobeOtaManager as manager,
  startOtaIfNotYetStarted,
} from '#onboarding/ota';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

/**
 * These are functions, not values, so that each fact is read when it's called and not once when
 * this module loads.
 */
const FACTS = {
  State: async () => manager.getCurrentState(),
  Errors: async () => manager.getErrorCount(),
  Firmware: async () => manager.getMostRecentFirmwareVersion(),
  'Hop skippable': async () => manager.getCurrentHopSkippable(),
  'Skipped by user': async () => manager.getOptionalOTASkippedByUser(),
  'Optional accepted': getOptionalOtaAccepted,
  'Hops done': getNumberOfHopsDone,
};

function checkAfresh(): void {
  manager.reset();
  void startOtaIfNotYetStarted();
}

export function OtaDebugView() {
  // The count is used as a `key` below. When it goes from 0 to 1, React discards the mounted
  // `OobeDebugInfo` and creates another, which starts without the old one's state.
  const [moves, countMove] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    // Kept in a constant, as the cleanup has to pass the same function to remove it.
    const listener = () => countMove();
    manager.addOtaStateListener(listener);
    return () => manager.removeOtaStateListener(listener);
  }, []);

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <OobeDebugInfo key={moves} facts={FACTS} />
      <RivuzeSecondaryButton title="Check and update" onPress={checkAfresh} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
