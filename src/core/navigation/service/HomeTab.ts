import type { PageTable } from '#core/manifest';

export type HomeTabName = 'Feed' | 'Hub' | 'Lab' | 'Live' | 'Settings';

/** What the service needs to know about a tab before its navigator is built. */
export interface HomeTab {
  name: HomeTabName;
  firstPage: string;
  /** The pages of the tab's own navigator, including the first one. */
  pages: PageTable;
  /**
   * Pages in navigators inside the tab, such as the live pages. Each has the routes that lead to
   * its navigator: `{ LiveWorkoutLivePage: ['LiveModeTab'] }`. Opening one of them shows this tab.
   */
  innerPages?: Readonly<Record<string, readonly string[]>>;
}
