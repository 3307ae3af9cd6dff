import type { DomainTrouble } from '#simulator/domains';
import { simulatedState } from '#simulator/state';

/** What the frame hands over of its domains. */
interface RunningDomains {
  names: readonly string[];
  troubles: readonly DomainTrouble[];
  setTrouble: (name: string, trouble?: DomainTrouble) => void;
  /** The domain gets one more card, and asks the feed to load it. */
  bringCard: (name: string) => void;
  withCodeLoaded: () => string[];
}

const count = simulatedState('preview.feedDomains', () => 0);
const troubles = simulatedState('preview.feedTroubles', (): Record<string, DomainTrouble> => ({}));
const running = simulatedState<RunningDomains | undefined>('preview.feedRunning', () => undefined, {
  fleeting: true,
});

/** The simulated domains of the home feed. They run in the frame, and none until they are asked for. */
export const simulatedFeed = {
  countDomains: () => count.get(),
  /** Up to twenty, from the next start on. */
  setDomainCount: (domains: number) => count.set(domains),

  troubleOf: (name: string): DomainTrouble | undefined => troubles.get()[name],
  /** It outlasts a restart. Without a trouble the domain is well again. */
  setTrouble(name: string, trouble?: DomainTrouble) {
    const others = Object.entries(troubles.get()).filter(([other]) => other !== name);
    troubles.set(Object.fromEntries(trouble ? [...others, [name, trouble]] : others));
    running.get()?.setTrouble(name, trouble);
  },

  /** Those of the application's latest start. */
  running: () => running.get(),
  attach: (domains: RunningDomains | undefined) => running.set(domains),
};

declare global {
  interface Window {
    /** On the page around the frame, which asks it before the application starts. */
    simulatedFeed: typeof simulatedFeed;
  }
}
