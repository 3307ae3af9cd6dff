/**
 * When onboarding ended, as ISO 8601 text. Feature discovery keeps this in its tracker, and is
 * still a placeholder: so far nothing is known.
 */
export async function getOobeCompleteTime(): Promise<string | undefined> {
  return undefined;
}
