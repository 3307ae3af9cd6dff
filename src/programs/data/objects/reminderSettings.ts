import type { AdherenceReminderSettings } from '#programs/base';

/** Rejects when it wasn't kept; the slice then holds what it held before. */
export async function setExperimentAdherenceReminderSettings(
  _experimentInstanceId: string,
  _settings: AdherenceReminderSettings,
): Promise<void> {}

export async function deleteExperimentAdherenceReminderSettings(
  _experimentInstanceId: string,
): Promise<void> {}
