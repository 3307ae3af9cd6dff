import { simulatedState } from '#simulator/state';

import type { Content } from './content/Content';

const withdrawn = simulatedState<readonly string[]>('cloud.programCatalog.withdrawn', () => []);

/** Removes a content from the catalog, while other services still name it. */
export const withdraw = (contentId: string) => withdrawn.update((all) => [...all, contentId]);

export const isOffered = ({ contentId }: Content) => !withdrawn.get().includes(contentId);
