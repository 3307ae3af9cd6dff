import type { PageEvent } from './PageHandle';

export type PageFocus = ReturnType<typeof createPageFocus>;

/** Whether one page is in front, and who wants to hear when that changes. */
export function createPageFocus(isFocusedAtFirst: boolean) {
  const subscriptions = new Set<{ event: PageEvent; listener: () => void }>();
  let isFocused = isFocusedAtFirst;
  let isLoading = false;
  let hasToldFocus = false;

  function tell(event: PageEvent): void {
    // A copy: a listener may subscribe anew while it is being told.
    for (const subscription of Array.from(subscriptions)) {
      if (subscription.event === event && subscriptions.has(subscription)) subscription.listener();
    }
  }

  return {
    isFocused: () => isFocused,
    setFocused(value: boolean) {
      isFocused = value;
    },
    /** A page whose code is still loading has not subscribed yet. */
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
