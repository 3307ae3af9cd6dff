import type { ReactNode } from 'react';

import { useLabDomain, type UserExperimentWrapper } from '#programs/base';
import { activeExperimentsDao, loadDao } from '#programs/data';
import { renderPages } from '#simulator/testing';

/** Reads from the service what the person follows. */
export async function load(): Promise<void> {
  activeExperimentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');
}

/** Draws it on a page, on the store that is there. */
export const show = (content: ReactNode) =>
  renderPages({ Page: { screen: () => content } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsExperimentDetailPage'],
  });

/** The newest program, or the newest that has ended, as the store has it now. */
export function Newest({ children }: { children: (wrapper: UserExperimentWrapper) => ReactNode }) {
  const wrapper = useLabDomain(
    (lab) => lab.activeUserExperimentWrappers?.[0] ?? lab.completedUserExperimentWrappers?.[0],
  );
  return wrapper && children(wrapper);
}
