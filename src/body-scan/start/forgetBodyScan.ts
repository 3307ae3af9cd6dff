/**
 * Not built yet. For a sign-out and a change of person: the time of the last capture and the choices
 * of what to show. Photos of stored scans stay for their owner: without a backup nobody else has them.
 */
export async function forgetBodyScan(): Promise<void> {}
