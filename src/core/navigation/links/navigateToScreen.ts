import { findTab, leadsToTab, showInTab, tabHolds } from '../service/homeTabs';
import { navigateByName } from '../service/navigate';
import { canOpenPage } from '../service/openPage';
import { getLegacyTree, isWorkOpen, whenNavigable } from '../trees/trees';

function tabThatHolds(tabName: string | undefined, page: string | undefined) {
  const tab = findTab(tabName);
  return tab && page !== undefined && tabHolds(tab, page) ? tab : undefined;
}

/**
 * Opens the routes one after the other, and passes the parameters to the last. It throws if one
 * can't be opened. Above a page that holds work, only the last one opens, and no tab.
 */
export function navigateToScreen(route: readonly string[], parameters: object): void {
  getLegacyTree();
  const routeNames = isWorkOpen() ? route.slice(-1).filter((name) => !leadsToTab(name)) : route;

  for (const [index, name] of routeNames.entries()) {
    // A tab and its page are opened in one step, so that the tab's own page doesn't show in
    // between.
    if (tabThatHolds(name, routeNames[index + 1])) continue;

    const params = index === routeNames.length - 1 ? parameters : {};
    const tab = tabThatHolds(routeNames[index - 1], name);
    if (tab) {
      whenNavigable(() => showInTab(tab, name, params));
    } else if (canOpenPage(name)) {
      navigateByName(name, params);
    } else {
      throw new Error(
        `Failed to navigate to screen ${name} within the list of screens: ${routeNames.join(',')}`,
      );
    }
  }
}
