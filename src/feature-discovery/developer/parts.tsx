/*
 * Supplies the building blocks of the debug pages, which form a loop. `useReading` loads a value,
 * `Value` rows inside a `Section` show it or its failure, and a `Step` runs something that may
 * change it. The step's `onEnd` is where the pages plug in `reload`, which closes the loop.
 */
import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { describeError } from '#platform/utilities';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export function Section({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View style={styles.section}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {title}
      </RivuzeText>
      {children}
    </View>
  );
}

/**
 * Empty text is drawn as a dash, just like a missing one. The value is selectable, so an id can be
 * copied from the screen.
 */
export function Value({ label, text }: { label: string; text: string | null | undefined }) {
  return (
    <View style={styles.row}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <RivuzeText selectable style={styles.value}>
        {text || '-'}
      </RivuzeText>
    </View>
  );
}

interface StepProps {
  title: string;
  step: () => Promise<unknown>;
  onEnd: () => void;
}

/** A button that shows a spinner while its step runs, and a toast if it fails. */
export function Step({ title, step, onEnd }: StepProps) {
  const [isRunning, setIsRunning] = useState(false);

  async function run() {
    setIsRunning(true);
    // An error ends here, as a toast. Execution then continues below, so the spinner stops and
    // `onEnd` runs after a failure as well, when the step may have done part of its work.
    try {
      await step();
    } catch (error) {
      toastApi.showToast({
        toastCategory: 'settings',
        toastID: 'notifications_debug_failure',
        toastType: 'error',
        text: describeError(error),
      });
    }
    setIsRunning(false);
    onEnd();
  }

  return <RivuzeSecondaryButton title={title} isLoading={isRunning} onPress={() => void run()} />;
}

/** Reads a value when the page opens, and at each `reload`. */
export function useReading<Reading>(read: () => Promise<Reading>) {
  // The pages pass functions defined at module level, so `read` is the same function at every
  // render.
  const { value, error, reload } = useAsyncLoader(read);
  return { value, failure: error && describeError(error), reload };
}

/**
 * In a row, the `flex` values divide the width left by the gap in the ratio 1 to 2: of 300 points,
 * the label gets 100 and the value 200.
 */
const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  row: { flexDirection: 'row', gap: rivuzeSpacing.base },
  label: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.core700 },
  value: { ...rivuzeFontsV2.small, flex: 2, color: rivuzeColorsV2.baseText },
});
