import { simulatedState } from '#simulator/state';

const EVERY_PERIOD = '*';

/** Keeps what goes wrong with one kind of summary. */
export function createPeriodTroubles<Trouble>(stateKey: string) {
  const troubles = simulatedState<Partial<Record<string, Trouble>>>(stateKey, () => ({}));

  return {
    /**
     * Sets the trouble of one period, such as "2025-W24", or of all. It lasts until `undefined` is
     * set.
     */
    set(trouble: Trouble | undefined, timeString = EVERY_PERIOD): void {
      troubles.update((all) => ({ ...all, [timeString]: trouble }));
    },
    of: (timeString = EVERY_PERIOD): Trouble | undefined =>
      troubles.get()[timeString] ?? troubles.get()[EVERY_PERIOD],
  };
}
