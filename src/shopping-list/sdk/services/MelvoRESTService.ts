/*
 * Implements the `ListService` contract as HTTP calls over one connection. Each method builds a
 * path, query or body and hands it to `ask`, which checks the answer against a schema and returns
 * it, or to `tell`, where the caller gets nothing back. Answers about single items also pass
 * through `inList` with the id of the list that was asked for. The client itself caches no lists
 * or items, so each call makes its own request.
 */
import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';
import {
  inList,
  ItemAnswer,
  ShoppingList,
  ShoppingLists,
  type ListItem,
  type ListService,
} from '#shopping-list/contract';

import { connectToLists } from './connectToLists';

const Lists = v.object({ lists: ShoppingLists });

const Place = v.object({ latitude: v.number(), longitude: v.number() });
const Stores = v.object({
  places: readableItemsOf(
    'stores',
    v.object({
      id: v.string(),
      address: v.optional(v.object({ postalCode: v.nullish(v.string()) })),
      geolocation: v.optional(Place),
      subscribedForGeofencing: v.optional(v.boolean()),
    }),
  ),
  customerLocation: v.optional(Place),
  numberOfStores: v.number(),
});

function createClient(...connection: Parameters<typeof connectToLists>): ListService {
  const { ask, tell } = connectToLists(...connection);

  // Ids are encoded so that each stays a single path segment: `a/b` becomes `a%2Fb` and can't lead
  // to another resource.
  const listPath = (listId: string) => `lists/${encodeURIComponent(listId)}`;
  const itemPath = (listId: string, id: string) =>
    `${listPath(listId)}/items/${encodeURIComponent(id)}`;

  const askForItem = async (listId: string, call: Parameters<typeof tell>[0]): Promise<ListItem> =>
    inList(await ask(ItemAnswer, call), listId);

  return {
    async getListItems(recorder, personId) {
      // Recorded before the request, so a read that fails is counted too. Callers without a
      // recorder pass `undefined`, as the sending of changes does.
      recorder?.record();
      const { lists } = await ask(Lists, { name: 'getListItems', path: 'lists', personId });
      // Keyed by id for lookup with `get(listId)`. If an id came twice, the later list would win.
      return new Map(lists.map((list) => [list.listInfo.listId, list]));
    },

    getListItem: (listId, id, personId) =>
      askForItem(listId, { name: 'getListItem', path: itemPath(listId, id), personId }),

    async addListItem(value, listId, entryId, personId) {
      const item = await askForItem(listId, {
        name: 'addListItem',
        method: 'POST',
        path: `${listPath(listId)}/items`,
        body: { entryId, value },
        personId,
      });
      // The change's own `entryId` fills in when the service leaves it out, so the new item can
      // still be traced to the change that made it.
      return { ...item, entryId: item.entryId ?? entryId };
    },

    // The two ids go into the path, and whatever else the caller gives becomes the body. Fields
    // that were left out are therefore not sent, which keeps an edit of the text from touching
    // `completed`.
    updateListItem: ({ listId, id, ...change }, personId) =>
      askForItem(listId, {
        name: 'updateListItem',
        method: 'PUT',
        path: itemPath(listId, id),
        body: change,
        personId,
      }),

    async deleteListItem({ listId, id, version, entryId }, personId) {
      // A deletion carries its version and `entryId` in the query, where an update has them in the
      // body.
      const query = { version, entryId };
      await tell({
        name: 'deleteListItem',
        method: 'DELETE',
        path: itemPath(listId, id),
        query,
        personId,
      });
    },

    async updateListMetadata(listId, listMetadata, personId) {
      await tell({
        name: 'updateListMetadata',
        method: 'PUT',
        path: `${listPath(listId)}/metadata`,
        body: { listMetadata },
        personId,
      });
    },

    upsertShareableLink: ({ listId, ...share }, personId) =>
      ask(ShoppingList, {
        name: 'upsertShareableLink',
        method: 'PUT',
        path: `${listPath(listId)}/share`,
        body: share,
        personId,
      }),

    getShareableById: (shareId, personId) =>
      ask(ShoppingList, {
        name: 'getShareableById',
        path: `shared-lists/${encodeURIComponent(shareId)}`,
        personId,
      }),

    async publishAmplitude(event, personId) {
      await tell({
        name: 'publishAmplitude',
        method: 'POST',
        path: 'events',
        body: event,
        personId,
      });
    },

    // The fields of `geolocation` become query parameters of their own beside `postalCode`.
    // Without a geolocation the spread adds nothing.
    getStores: ({ postalCode, geolocation }, personId) =>
      ask(Stores, {
        name: 'getStores',
        path: 'stores',
        query: { postalCode, ...geolocation },
        personId,
      }),

    async setStoreSubscription(storeId, isSubscribed, personId) {
      const path = `stores/${encodeURIComponent(storeId)}/subscription`;
      await tell({
        name: 'setStoreSubscription',
        method: 'PUT',
        path,
        body: { isSubscribed },
        personId,
      });
    },
  };
}

/**
 * Set by the first `getInstance`. Later calls get this client whatever they pass, so their
 * functions for the token and further headers are ignored as well.
 */
let instance: ListService | undefined;

/** The client of the list service. There is one, for the address that came first. */
export const MelvoRESTService = {
  getInstance: (...connection: Parameters<typeof connectToLists>): ListService =>
    (instance ??= createClient(...connection)),
};
