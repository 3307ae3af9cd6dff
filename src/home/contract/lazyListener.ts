import type { PresentableDataListener } from './PresentableDataListener';

/**
 * A listener whose code is loaded when its cards are first asked for, so that it costs a start
 * nothing: `lazyListener('Sleep', () => import('./feed'))`. That file exports the listener's
 * operations under their names.
 *
 * Code that can't be loaded fails the operation that needed it, and the next one tries again.
 */
export function lazyListener(
  name: string,
  load: () => Promise<Omit<PresentableDataListener, 'name'>>,
): PresentableDataListener {
  let loading: ReturnType<typeof load> | undefined;

  // Loads the code once: each of the domain's cards asks for it, and even a repeated import has a
  // cost.
  async function loadOnce() {
    try {
      return await (loading ??= load());
    } catch (error) {
      loading = undefined;
      throw error;
    }
  }

  return {
    name,
    loadCode: loadOnce,

    async *registerPresentableData(request) {
      const listener = await loadOnce();
      return yield* listener.registerPresentableData(request);
    },

    async *loadPresentableData(request, card) {
      const listener = await loadOnce();
      return yield* listener.loadPresentableData(request, card);
    },

    async requestForZpxWidgets() {
      const listener = await loadOnce();
      return listener.requestForZpxWidgets?.();
    },
  };
}
