import { getListService } from '../services/getListService';
import { isAwaited } from './awaited';
import { hooks } from './hooks';
import type { OfflineAction, Press } from './Press';
import { sendAction } from './sendAction';
import type { Endings } from './settle';
import type { Ending } from './steps';

const AT_ONCE = 4;

/** The next change would fare no better. */
const isOutOfReach = (ending: Ending) =>
  ending.end === 'keep' && ['unreachable', 'unauthorized'].includes(ending.failure);

/** Sends these changes of a press, as far as it may go on. */
export async function sendPress(
  { pressId }: Press,
  actions: readonly OfflineAction[],
  personId: string,
  mayGoOn: () => Promise<boolean>,
): Promise<Endings> {
  const service = await getListService();
  const endings = new Map<string, Ending>();
  const waiting = [...actions];

  async function sendOneByOne() {
    for (let action = waiting.shift(); action; action = waiting.shift()) {
      if (!(await mayGoOn())) return;
      const ending = await sendAction(action, {
        service,
        personId,
        isAwaited: () => isAwaited(pressId),
        mergeAmount: hooks.mergeAmount,
      });
      endings.set(action.entryId, ending);
      if (isOutOfReach(ending)) waiting.length = 0;
    }
  }
  await Promise.all(Array.from({ length: AT_ONCE }, sendOneByOne));
  return endings;
}
