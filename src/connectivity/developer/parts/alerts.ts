import { Alert } from 'react-native';

import { describeError, executeWithTimeout } from '#platform/utilities';

export function showAlert(text: string): void {
  Alert.alert(text);
}

/**
 * Runs an operation, and shows an alert if it fails or takes too long. The heading stands above the
 * message. It never rejects.
 */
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
