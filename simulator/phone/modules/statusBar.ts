import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';

interface StatusBarLook {
  /** The style of the bar's texts. "light-content" is for pages with a dark top. */
  barStyle?: string | null;
  hidden?: boolean;
}

/** The `StatusBar`s that are drawn at present, the latest last. */
const looks = simulatedState<readonly StatusBarLook[]>('phone.statusBar', () => [], {
  fleeting: true,
});

onKill(() => looks.set([]));

/** Does the same as the toolkit's `StatusBar` while it is drawn. */
export function addStatusBar({ barStyle, hidden }: StatusBarLook): { remove(): void } {
  const look = { barStyle, hidden };
  looks.update((others) => [...others, look]);
  return { remove: () => looks.update((all) => all.filter((other) => other !== look)) };
}

/** How the status bar looks: each property is the one that was given last. */
export const statusBar = {
  // As on Android, where the default is white.
  isLight: () => looks.get().findLast(({ barStyle }) => barStyle)?.barStyle !== 'dark-content',
  isHidden: () => looks.get().findLast(({ hidden }) => hidden !== undefined)?.hidden ?? false,
};
