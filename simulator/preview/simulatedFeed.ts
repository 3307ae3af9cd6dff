import type { DomainTrouble } from '#simulator/domains';
import { simulatedState } from '#simulator/state';

/** What the frame tells of its domains. */
interface RunningDomains {
  names: readonly string[];
  troubles: readonly DomainTrouble[];
  setTrouble: (name: string, trouble?: DomainTrouble) => void;
  /** Adds a card to the domain, which asks the feed to load it. */
  bringCard: (name: string) => void;
  withCodeLoaded: () => string[];
}

const count = simulatedState('preview.feedDomains', () => 0);
const troubles = simulatedState('preview.feedTroubles', (): Record<string, DomainTrouble> => ({}));
const running = simulatedState<RunningDomains | undefined>('preview.feedRunning', () => undefined, {
  fleeting: true,
});

/** The simulated domains of the home feed. They run in the frame. At first there are none. */
export const simulatedFeed = {
  countDomains: () => count.get(),
  /** Sets how many domains there are, up to twenty, from the next start on. */
  setDomainCount: (domains: number) => count.set(domains),

  troubleOf: (name: string): DomainTrouble | undefined => troubles.get()[name],
  /** Sets what is wrong with a domain, also after a restart. Without a trouble it is well again. */
  setTrouble(name: string, trouble?: DomainTrouble) {
    const others = Object.entries(troubles.get()).filter(([other]) => other !== name);
    troubles.set(Object.fromEntries(trouble ? [...others, [name, trouble]] : others));
    running.get()?.setTrouble(name, trouble);
  },

  /** The domains of the application's latest start. */
  running: () => running.get(),
  attach: (domains: RunningDomains | undefined) => running.set(domains),
};

declare global {
  interface Window {
    /** This global of the page around the frame is read before the application starts. */
    simulatedFeed: typeof simulatedFeed;
  }
}
