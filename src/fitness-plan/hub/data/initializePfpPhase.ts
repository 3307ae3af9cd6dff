/** Not built yet: the hub keeps its plainest form. */
export async function initializePfpPhase(): Promise<void> {}
