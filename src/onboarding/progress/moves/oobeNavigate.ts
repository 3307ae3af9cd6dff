import {
  navigateByName,
  replaceByName,
  type PageHandle,
  type PageName,
  type PageParams,
} from '#core/navigation';

import { oobeWorkflowMetrics } from '../telemetry';
import { mayMove, moveWhenOnline } from './mayMove';

/** How to treat the page that is left. By default it stays below the new one. */
interface ResetOption {
  type: 'ClearBackStack' | 'Replace';
}

/** The arguments for a page. The parameters are optional if it requires none. */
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
 * Opens another page of the onboarding stack, and returns whether that has worked. Without a
 * network it shows a toast, and the person can press again.
 */
export async function oobeNavigate<Name extends PageName>(
  page: PageHandle,
  fromPageName: string,
  ...[to, resetOption, params]: Destination<Name>
): Promise<boolean> {
  count(fromPageName, to);
  // If the page was left meanwhile, a late answer must not open another one.
  if (!(await mayMove()) || !page.isFocused()) return false;
  move(to, resetOption, params);
  return true;
}

/**
 * Opens another page like `oobeNavigate`, but for pages without a button: if there's no network, it
 * waits until that is back.
 */
export function oobeNavigateWhenOnline<Name extends PageName>(
  page: PageHandle,
  fromPageName: string,
  ...[to, resetOption, params]: Destination<Name>
): Promise<void> {
  count(fromPageName, to);
  return moveWhenOnline(page, () => move(to, resetOption, params));
}
