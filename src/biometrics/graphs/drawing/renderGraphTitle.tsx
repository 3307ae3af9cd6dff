import type { ReactElement } from 'react';

import { ChartTitle } from '#ui/charts';

export function renderGraphTitle(title?: string | null): ReactElement | null {
  return title ? <ChartTitle title={title} /> : null;
}
