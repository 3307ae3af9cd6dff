import {
  navigateByName,
  replaceByName,
  type PageHandle,
  type PageName,
  type PageParams,
} from '#core/navigation';

import { oobeWorkflowMetrics } from '../telemetry';
import { mayMove, moveWhenOnline } from './mayMove';

/** Without one, the page that is left stays beneath the new one. */
interface ResetOption {
  type: 'ClearBackStack' | 'Replace';
}

/** The parameters may be left out where the page requires none. */
type Destination<Name extends PageName> = undefined extends PageParams[Name]
  ? [toPageName: Name, resetOption?: ResetOption, params?: PageParams[Name]]
  : [toPageName: Name, resetOption: ResetOption | undefined, params: PageParams[Name]];

function count(from: string, to: string): void {
  const metrics = [
    `NavigateFrom.${from}.NavigateTo.${to}`,
    `NavigateFrom.${from}`,
    `NavigateTo.${to}`,
  ];
  for (const metric of metrics) oobeWorkflowMetrics.recordCounter('oobePageNavigation', metric);
}

function move(to: string, resetOption?: ResetOption, params?: object): void {
  if (resetOption?.type === 'Replace') replaceByName(to, params);
  else navigateByName(to, params, { shouldClearBackstack: resetOption?.type === 'ClearBackStack' });
}

/**
 * Moves from one page of the onboarding stack to another, and answers whether it has. Without the
 * internet it shows a toast instead, and the person can press again.
 */
export async function oobeNavigate<Name extends PageName>(
  page: PageHandle,
  fromPageName: string,
  ...[to, resetOption, params]: Destination<Name>
): Promise<boolean> {
  count(fromPageName, to);
  // What answers late must not move on from a page that was left meanwhile.
  if (!(await mayMove()) || !page.isFocused()) return false;
  move(to, resetOption, params);
  return true;
}

/** The same for a page that has no button left: a refused move is made when the internet is back. */
export function oobeNavigateWhenOnline<Name extends PageName>(
  page: PageHandle,
  fromPageName: string,
  ...[to, resetOption, params]: Destination<Name>
): Promise<void> {
  count(fromPageName, to);
  return moveWhenOnline(page, () => move(to, resetOption, params));
}
