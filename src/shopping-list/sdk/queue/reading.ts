import { getListService } from '../services/getListService';
import { sendErrands } from './errands';
import { keepToldOnce } from './keepToldOnce';
import type { KeptLists } from './keptLists';
import { switchNetworkStateTo } from './network';
import { afterThisRound } from './rounds';

/** Who asks while an answer is on its way gets that one. */
const underWay = new WeakMap<KeptLists, Promise<void>>();

async function ask(kept: KeptLists, recorder?: { record: () => void }): Promise<void> {
  const service = await getListService();
  // The answer would take back what waits.
  await sendErrands();
  const { answered } = kept;
  const lists = await service.getListItems(recorder, kept.personId);

  // It may have been given before a change was done, and would take that back.
  if (kept.answered !== answered) {
    await afterThisRound();
    return ask(kept);
  }
  switchNetworkStateTo('online');
  kept.isOld = false;
  kept.set({ answer: keepToldOnce(lists, kept.answer) });
  await kept.writeAnswer();
}

/** Has the service tell what the lists hold now. */
export function refresh(kept: KeptLists, recorder?: { record: () => void }): Promise<void> {
  const known = underWay.get(kept);
  if (known) return known;

  const asked = ask(kept, recorder).finally(() => underWay.delete(kept));
  underWay.set(kept, asked);
  return asked;
}
