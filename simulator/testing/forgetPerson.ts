/** For `beforeEach`: what earlier tests have left in memory of Maya goes, as it does when others come. */
export async function forgetPerson(): Promise<void> {
  const { Authentication } = await import('#platform/authentication');
  await Authentication.clearCurrentPersonId();
  await Authentication.setCurrentPersonId('person-maya');
}
