import type { PageTable } from '#core/manifest';

export type HomeTabName = 'Feed' | 'Hub' | 'Lab' | 'Live' | 'Settings';

/** What the service has to know of a tab before the tab's navigator is built. */
export interface HomeTab {
  name: HomeTabName;
  firstPage: string;
  /** The pages of the tab's own navigator, the first among them. */
  pages: PageTable;
  /**
   * Pages that lie deeper, as the live pages do, each with the routes that lead to its navigator:
   * `{ LiveWorkoutLivePage: ['LiveModeTab'] }`. Opening one brings this tab forward.
   */
  innerPages?: Readonly<Record<string, readonly string[]>>;
}
