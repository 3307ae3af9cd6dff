/** Not built yet: other domains that follow a night hear nothing. */
export function initializeBivoSleepData(): void {}
