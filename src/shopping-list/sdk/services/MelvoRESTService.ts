import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';
import { ListItem, ShoppingList, ShoppingLists, type ListService } from '#shopping-list/contract';

import { connectToLists } from './connectToLists';

const Nothing = v.null();

const Lists = v.object({ lists: ShoppingLists });

const Place = v.object({ latitude: v.number(), longitude: v.number() });
const Stores = v.object({
  places: readableItemsOf(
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
  const ask = connectToLists(...connection);

  const listPath = (listId: string) => `lists/${encodeURIComponent(listId)}`;
  const itemPath = (listId: string, id: string) =>
    `${listPath(listId)}/items/${encodeURIComponent(id)}`;

  return {
    async getListItems(recorder, personId) {
      recorder?.record();
      const { lists } = await ask(Lists, { name: 'getListItems', path: 'lists', personId });
      return new Map(lists.map((list) => [list.listInfo.listId, list]));
    },

    getListItem: (listId, id, personId) =>
      ask(ListItem, { name: 'getListItem', path: itemPath(listId, id), personId }),

    addListItem: (value, listId, entryId, personId) =>
      ask(ListItem, {
        name: 'addListItem',
        method: 'POST',
        path: `${listPath(listId)}/items`,
        body: { entryId, value },
        personId,
      }),

    updateListItem: ({ listId, id, ...change }, personId) =>
      ask(ListItem, {
        name: 'updateListItem',
        method: 'PUT',
        path: itemPath(listId, id),
        body: change,
        personId,
      }),

    async deleteListItem({ listId, id, version, entryId }, personId) {
      const query = { version, entryId };
      await ask(Nothing, {
        name: 'deleteListItem',
        method: 'DELETE',
        path: itemPath(listId, id),
        query,
        personId,
      });
    },

    updateListMetadata: (listId, listMetadata, personId) =>
      ask(ShoppingList, {
        name: 'updateListMetadata',
        method: 'PUT',
        path: `${listPath(listId)}/metadata`,
        body: { listMetadata },
        personId,
      }),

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
      await ask(Nothing, {
        name: 'publishAmplitude',
        method: 'POST',
        path: 'events',
        body: event,
        personId,
      });
    },

    getStores: ({ postalCode, geolocation }, personId) =>
      ask(Stores, {
        name: 'getStores',
        path: 'stores',
        query: { postalCode, ...geolocation },
        personId,
      }),

    async setStoreSubscription(storeId, isSubscribed, personId) {
      const path = `stores/${encodeURIComponent(storeId)}/subscription`;
      await ask(Nothing, {
        name: 'setStoreSubscription',
        method: 'PUT',
        path,
        body: { isSubscribed },
        personId,
      });
    },
  };
}

let instance: ListService | undefined;

/** The client of the list service. There is one, for the address that came first. */
export const MelvoRESTService = {
  getInstance: (...connection: Parameters<typeof connectToLists>): ListService =>
    (instance ??= createClient(...connection)),
};
