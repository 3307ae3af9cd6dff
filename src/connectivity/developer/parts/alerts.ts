import { Alert } from 'react-native';

import { describeError, executeWithTimeout } from '#platform/utilities';

export function showAlert(text: string): void {
  Alert.alert(text);
}

/** Shows a failure or a silence in an alert, below the heading if there is one. It never rejects. */
export async function attempt(
  heading: string | null,
  operation: () => Promise<unknown>,
): Promise<void> {
  try {
    await executeWithTimeout(operation);
  } catch (error) {
    showAlert(heading === null ? describeError(error) : `${heading}\n${describeError(error)}`);
  }
}
