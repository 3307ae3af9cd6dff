/*
 * Turns a list of actions into buttons; a press goes to run, which awaits the action and reports
 * through an alert.
 */
import { Alert } from 'react-native';

import { describeError } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

export interface DebugButton {
  testID: string;
  title: string;
  /** The action. Its result or its error is shown. */
  act: () => unknown;
}

/**
 * An answer of undefined shows nothing, so an action without a result is silent unless it throws
 * or rejects.
 */
async function run({ title, act }: DebugButton): Promise<void> {
  try {
    const answer = await act();
    if (answer !== undefined) Alert.alert(title, JSON.stringify(answer, null, 2));
  } catch (error) {
    Alert.alert(title, describeError(error));
  }
}

/**
 * The title is also the React key, so titles must differ within one list, while test IDs may
 * repeat.
 */
export const DebugButtons = ({ buttons }: { buttons: readonly DebugButton[] }) =>
  buttons.map((button) => (
    <RivuzeButtonTextTransparent
      key={button.title}
      testID={button.testID}
      title={button.title}
      onPress={() => void run(button)}
    />
  ));
