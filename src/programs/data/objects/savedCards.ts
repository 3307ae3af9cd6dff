import { dispatch, getActionCreators } from '#core/store';
import type { CatalogCard } from '#programs/base';
import { SavedListPage } from '#programs/schemas';

import { getSavedListPageMAP } from '../services';
import { createManagedDao } from './createManagedDao';
import { keepInCache, storedAsItIs } from './restoring';

const FILTERS = [{ type: 'associationType', value: 'BOOKMARK' }];

type Cards = readonly CatalogCard[];
const keep = (cards: Cards) => dispatch(getActionCreators().updateSavedCards(cards));

/** Loads what the person has saved, again for each visit. */
export const savedCardsDao = createManagedDao({
  daoId: 'savedCardsDao',
  ttlMillis: 0,
  load: async (callerId) => (await getSavedListPageMAP(callerId, { filterParams: FILTERS })).cards,
  keep,
});

keepInCache({
  key: 'savedCardsDao',
  version: () => 1,
  ...storedAsItIs<Cards | undefined>(SavedListPage.entries.cards),
  getSource: ({ savedCards }) => savedCards,
  restore: (cards) => cards && keep(cards),
});
