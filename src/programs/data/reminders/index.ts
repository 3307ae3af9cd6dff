/**
 * Not built yet: plans the notices of the next seven days, in place of those that are planned. It's
 * called at each start, and whenever programs, their days or their reminders have changed.
 */
export async function planExperimentReminders(): Promise<void> {}

/** Not built yet: takes back every notice that is planned or shown. */
export async function removeAllExperimentReminders(): Promise<void> {}
