/** Not built yet. Runs once, after the first screen. */
export function startBodyScan(): void {}
