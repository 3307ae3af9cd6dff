import { getListService } from '../services/getListService';
import { isAwaited } from './awaited';
import { hooks } from './hooks';
import type { OfflineAction, Press } from './Press';
import { sendAction } from './sendAction';
import type { Endings } from './settle';
import type { Ending } from './steps';

const AT_ONCE = 4;

/** Whether the service can't be reached, so that the next change would fail as well. */
const isOutOfReach = (ending: Ending) =>
  ending.end === 'keep' && ['unreachable', 'unauthorized'].includes(ending.failure);

/**
 * When people hear that a press has failed, they press again, and the part that was done would be
 * done twice. So the rest waits, as long as the service may still take it.
 */
function keepRest(endings: Endings): Endings {
  if (Array.from(endings.values()).every(({ end }) => end === 'undo')) return endings;
  return new Map(
    Array.from(endings, ([entryId, ending]) => {
      const mayBeTaken = ending.end === 'undo' && ending.failure !== 'refused';
      return [entryId, mayBeTaken ? { ...ending, end: 'keep' } : ending];
    }),
  );
}

/** Sends the given changes of a press, as long as `mayGoOn` allows it. */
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
  return keepRest(endings);
}
