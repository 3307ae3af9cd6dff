/*
 * Renders one line for each side that the profile is sent to, worked out from the given state
 * alone.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { getString } from '../strings';
import type { SendingState, Side } from './sendingState';

/**
 * Success is checked first, as the counter keeps earlier failures. With a counter of 2, the text
 * is "2 failed", even while the third attempt is running.
 */
function describe(side: Side, state: SendingState): string {
  const { success, retryCounter } = state[side];
  if (success) return `To the ${side}: done`;
  return `To the ${side}: ${retryCounter === 0 ? 'under way' : `${retryCounter} failed`}`;
}

/** Shows the state of sending in debug builds. */
export function DebugStatus({ state }: { state: SendingState }) {
  return (
    <View>
      <RivuzeText style={[rivuzeFontsV2.large, styles.line]}>
        {getString('oobe_sending_profile_data')}
      </RivuzeText>
      <RivuzeText style={styles.line}>{describe('band', state)}</RivuzeText>
      <RivuzeText style={styles.line}>{describe('service', state)}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({ line: { color: rivuzeColorsV2.core700, textAlign: 'center' } });
