import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getStoredAccessory, hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { hasUserCompletedLastOobe, skipOobeStatus } from '#connectivity/onboarding-status';
import {
  getChosenDeviceName,
  getLastVisitedOOBEWorkflowName,
  getOobeSavedProfile,
} from '#onboarding/progress';
import { Persons } from '#platform/persons';
import { describeError } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const FACTS: Record<string, () => Promise<string | number | boolean | null | undefined>> = {
  Person: () => Persons.getCurrentPersonId(),
  'Profile fields': async () => Object.keys((await getOobeSavedProfile()) ?? {}).join(', '),
  'Chosen device': getChosenDeviceName,
  'Last workflow': getLastVisitedOOBEWorkflowName,
  'Stored band': async () => (await getStoredAccessory())?.name,
  'Pairing skipped': hasUserSkippedStoredAccessoryPairing,
  'Skip status': skipOobeStatus,
  Completed: hasUserCompletedLastOobe,
};

function Fact({ label, read }: { label: string; read: (typeof FACTS)[string] }) {
  const [text, setText] = useState('');

  useEffect(() => {
    read().then(
      (value) => setText(String(value ?? '')),
      (error: unknown) => setText(describeError(error)),
    );
  }, [read]);

  return (
    <View style={styles.row}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <RivuzeText style={styles.value}>{text || '--'}</RivuzeText>
    </View>
  );
}

/**
 * Shows the stored progress that decides where a restart continues, or other facts. It has no
 * margins.
 */
export function OobeDebugInfo({ facts = FACTS }: { facts?: typeof FACTS }) {
  return (
    <View style={styles.table}>
      {Object.entries(facts).map(([label, read]) => (
        <Fact key={label} label={label} read={read} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { gap: rivuzeSpacing.small },
  row: { flexDirection: 'row', gap: rivuzeSpacing.base },
  label: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  value: { ...rivuzeFontsV2.small, flex: 1, textAlign: 'right' },
});
