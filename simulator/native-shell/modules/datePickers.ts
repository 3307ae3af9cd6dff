/*
 * Simulates a dialog as a promise that waits in the variable `open`. The application's call to
 * open a picker sets it, and then either `choose` from outside or `dismiss` from the application
 * resolves it. The four Android modules share this one variable, so `isOpen` and `choose` needn't
 * know which picker is showing.
 */
import type { Device, NativeModules } from './Device';

interface Choice {
  action: string;
  timestamp: number;
  utcOffset: number;
}

export interface DatePickers {
  modules: NativeModules;
  /** Chooses that day or time in the open dialog, and confirms. */
  choose(date: Date): void;
  isOpen(): boolean;
}

/** Android's own dialogs for a day and a time. On iOS a view takes their place. */
export function createDatePickers({ system }: Device): DatePickers {
  let open: { action: string; answer: (choice: Choice) => void } | undefined;

  function answer(action: string, date: Date) {
    // The dialog counts as closed before its answer goes out. Without an open dialog, nothing is
    // answered.
    const waiting = open;
    open = undefined;
    // JavaScript counts the offset in minutes behind UTC, so its sign is turned: two hours ahead
    // of UTC, -120 becomes 120.
    waiting?.answer({ action, timestamp: date.getTime(), utcOffset: -date.getTimezoneOffset() });
  }

  const pickerOf = (action: string) => ({
    open: () => new Promise<Choice>((resolve) => (open = { action, answer: resolve })),
    async dismiss() {
      // This has to be noted first, because `answer` clears `open`.
      const wasOpen = open !== undefined;
      answer('dismissedAction', new Date());
      return wasOpen;
    },
  });

  return {
    isOpen: () => open !== undefined,
    choose(date) {
      if (!open) throw new Error('No dialog for a date is open.');
      answer(open.action, date);
    },
    modules:
      system === 'ios'
        ? {}
        : {
            RNCDatePicker: pickerOf('dateSetAction'),
            RNCMaterialDatePicker: pickerOf('dateSetAction'),
            RNCTimePicker: pickerOf('timeSetAction'),
            RNCMaterialTimePicker: pickerOf('timeSetAction'),
          },
  };
}
