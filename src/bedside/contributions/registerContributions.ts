/** Fills what other domains keep free for the bedside device: settings rows, banners, selections. */
export function registerContributions(): void {
  // Not built yet.
}
