import type { PageEvent } from './PageHandle';

export type PageFocus = ReturnType<typeof createPageFocus>;

/** Tracks whether a page is in front, and tells its listeners. */
export function createPageFocus(isFocusedAtFirst: boolean) {
  const subscriptions = new Set<{ event: PageEvent; listener: () => void }>();
  let isFocused = isFocusedAtFirst;
  let isLoading = false;
  let hasToldFocus = false;

  function tell(event: PageEvent): void {
    // This loops over a copy, as a listener may subscribe again during its call.
    for (const subscription of Array.from(subscriptions)) {
      if (subscription.event === event && subscriptions.has(subscription)) subscription.listener();
    }
  }

  return {
    isFocused: () => isFocused,
    setFocused(value: boolean) {
      isFocused = value;
    },
    /**
     * While the page's code is loading, it hasn't subscribed yet, so its focus is reported later.
     */
    setLoading(value: boolean) {
      isLoading = value;
    },

    addListener(event: PageEvent, listener: () => void) {
      const subscription = { event, listener };
      subscriptions.add(subscription);
      return { remove: () => void subscriptions.delete(subscription) };
    },

    tellFocus() {
      if (hasToldFocus || isLoading) return;
      hasToldFocus = true;
      tell('willFocus');
      tell('didFocus');
    },

    tellBlur() {
      if (!hasToldFocus) return;
      hasToldFocus = false;
      tell('willBlur');
      tell('didBlur');
    },
  };
}
