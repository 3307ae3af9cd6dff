/**
 * Clears what earlier tests have left in memory of Maya, as happens when other people sign in. Use
 * it in `beforeEach`.
 */
export async function forgetPerson(): Promise<void> {
  const { Authentication } = await import('#platform/authentication');
  await Authentication.clearCurrentPersonId();
  await Authentication.setCurrentPersonId('person-maya');
}
