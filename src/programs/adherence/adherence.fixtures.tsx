import type { ReactNode } from 'react';

import { useLabDomain, type UserExperimentWrapper } from '#programs/base';
import { activeExperimentsDao, loadDao } from '#programs/data';
import { renderPages } from '#simulator/testing';

/** Loads the person's programs from the service. */
export async function load(): Promise<void> {
  activeExperimentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');
}

/** Draws the content on a page, with the present store. */
export const show = (content: ReactNode) =>
  renderPages({ Page: { screen: () => content } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsExperimentDetailPage'],
  });

/** Gives its children the newest program, or else the newest that has ended. */
export function Newest({ children }: { children: (wrapper: UserExperimentWrapper) => ReactNode }) {
  const wrapper = useLabDomain(
    (lab) => lab.activeUserExperimentWrappers?.[0] ?? lab.completedUserExperimentWrappers?.[0],
  );
  return wrapper && children(wrapper);
}
