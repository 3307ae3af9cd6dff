import { navigateByName } from '#core/navigation';

import type { PressAction } from './InsightWidget';

export function handleOnPressAction(action?: PressAction | null): void {
  if (!action?.navigateToPage) return;
  navigateByName(action.navigateToPage, action.navigateOptions ?? undefined);
}
