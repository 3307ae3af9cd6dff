import { getListService } from '../services/getListService';
import { sendErrands } from './errands';
import { keepToldOnce } from './keepToldOnce';
import type { KeptLists } from './keptLists';
import { switchNetworkStateTo } from './network';
import { afterThisRound } from './rounds';

/** Callers that ask while an answer is on its way get that answer. */
const underWay = new WeakMap<KeptLists, Promise<void>>();

async function ask(kept: KeptLists, recorder?: { record: () => void }): Promise<void> {
  const service = await getListService();
  // Waiting errands go out first, or the answer would undo them on the screen.
  await sendErrands();
  const { answered } = kept;
  const lists = await service.getListItems(recorder, kept.personId);

  // The answer may be from before a change was made, and would undo it on the screen.
  if (kept.answered !== answered) {
    await afterThisRound();
    return ask(kept);
  }
  switchNetworkStateTo('online');
  kept.isOld = false;
  kept.set({ answer: keepToldOnce(lists, kept.answer) });
  await kept.writeAnswer();
}

/** Reads from the service what the lists hold now. */
export function refresh(kept: KeptLists, recorder?: { record: () => void }): Promise<void> {
  const known = underWay.get(kept);
  if (known) return known;

  const asked = ask(kept, recorder).finally(() => underWay.delete(kept));
  underWay.set(kept, asked);
  return asked;
}
