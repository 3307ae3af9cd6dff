/** Resolves when the condition is true. `subscribe` calls back whenever that may have changed. */
export function until(
  isSo: () => boolean,
  subscribe: (callback: () => void) => () => void,
): Promise<void> {
  return new Promise((resolve) => {
    const stopListening = subscribe(check);

    function check() {
      if (!isSo()) return;
      stopListening();
      resolve();
    }
    check();
  });
}
