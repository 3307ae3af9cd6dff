/** Whether the band listens to an enrolment, not the phone. Not built yet: it never does. */
export async function isAccessoryEnrollmentAvailable(): Promise<boolean> {
  return false;
}

/** Settles once the store holds the person's status. Not built yet: it stays unknown. */
export async function ensureEnrollmentStatusInStatum(): Promise<void> {}

/**
 * Deletes the voice profile from band and phone, with what depends on it, and answers whether it is
 * gone from both. Not built yet: deletes nothing.
 */
export async function deleteVoiceProfileFromStorage(): Promise<boolean> {
  return false;
}
