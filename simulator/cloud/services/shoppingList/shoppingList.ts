/*
 * Answers for a person's shopping lists: reading them, changing items, sharing, and shops nearby.
 * List routes find the person by the "map" header, leave storage to the store, and describe the
 * result on its way out, where items can lose their text and merged lists are joined. Writes to
 * items carry an entryId, under which the first answer is remembered, so that a repeat doesn't
 * write again. Checks of the text come before that step, checks of the version inside it.
 */
import * as v from 'valibot';

import { done, json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Route, Service } from '../../serving/Service';
import { describeItem, describeList, describeLists } from './describeLists';
import { shopsNear, subscribe } from './shops';
import {
  addItem,
  answerTo,
  changeItem,
  listsOf,
  rememberAnswer,
  removeItem,
  requireItem,
  requireList,
  setListMetadata,
  type ListItem,
} from './store';

const HOST = 'shopping-list.simulated.test';

/**
 * The type of the one metadata entry that sharing owns. The share route replaces it and leaves the
 * other entries alone.
 */
const SHARE_INFORMATION = 'SHAREABLE_INFO';
const METADATA_LASTS_MS = 24 * 60 * 60 * 1000;

/**
 * A loose object keeps the fields it doesn't know. A plain one would drop them, and with them
 * whatever else an entry holds besides its type.
 */
const Metadata = v.array(v.looseObject({ type: v.string() }));

const NewItem = v.object({ entryId: v.string(), value: v.string() });

/**
 * The entryId and version steer the write; the remaining fields are the change itself. Whoever
 * changes only one of them can leave out the others.
 */
const Change = v.object({
  entryId: v.string(),
  version: v.optional(v.number()),
  value: v.optional(v.string()),
  completed: v.optional(v.boolean()),
  listItemMetadata: v.optional(Metadata),
});

const Share = v.object({
  action: v.picklist(['UPDATE_SHARE_STATUS', 'DELETE_LINK']),
  shareableMetadata: v.optional(v.looseObject({})),
});

/** The service refuses texts that contain this word. */
export const REFUSED_WORD = 'fireworks';
/** The service breaks down over texts with this word. */
export const BREAKING_WORD = 'dynamite';

/**
 * Finds the words inside longer ones and in any case. A text with both gets 400, as that check
 * comes first. The default lets through a change that has no text.
 */
function refuseText(text = '') {
  const words = text.toLowerCase();
  if (words.includes(REFUSED_WORD)) throw new Refusal(400, 'The service takes no such text.');
  if (words.includes(BREAKING_WORD)) throw new Refusal(503, 'The service has broken down.');
}

const personIdOf = ({ headers }: Request) => requirePerson(headers.get('map')).id;

/**
 * Null stands for a removed item, of which nothing is left to describe.
 */
const answer = (item: ListItem | null) => (item ? json(describeItem(item)) : done());

/**
 * Does a write once. If it is sent again, it gets the first answer, whatever has become of the item
 * since.
 */
async function once(
  request: Request,
  entryId: string,
  write: (personId: string) => ListItem | null,
) {
  const personId = personIdOf(request);
  const known = answerTo(personId, entryId);
  // Undefined means that the entryId is new. Null is a remembered removal, so a test for
  // truthiness would carry out a repeated removal again.
  if (known !== undefined) {
    changesNothing(request);
    return answer(known);
  }
  // If the write throws, nothing is remembered, and the same entryId can be sent again with a
  // fresh attempt.
  const item = write(personId);
  rememberAnswer(personId, entryId, item);
  return answer(item);
}

/** Refuses a change of an outdated version. A request without a version is always accepted. */
function refuseOtherVersion(personId: string, listId: string, id: string, version?: number) {
  const item = requireItem(personId, listId, id);
  // An item at version 3 refuses a change that was made for version 2. A version that isn't a
  // number equals none and is refused too.
  if (version !== undefined && item.version !== version)
    throw new Refusal(409, 'The item has changed since.');
}

const shareList: Route = async (request, { listId = '' }) => {
  const personId = personIdOf(request);
  const { action, shareableMetadata } = await readBody(request, Share);
  // Removes the previous share entry, so a list never collects two of them here.
  const others = requireList(personId, listId).listMetadata.filter(
    ({ type }) => type !== SHARE_INFORMATION,
  );
  // Deleting the link leaves an entry with nothing but its type. Without a shareId the list no
  // longer counts as shared.
  const link = action === 'DELETE_LINK' ? {} : { ...shareableMetadata, shareId: listId };
  // The type comes last, so that a type within the sent metadata can't replace it. The shareId
  // above is placed last for the same reason.
  const information = { ...link, type: SHARE_INFORMATION };
  return json(describeList(setListMetadata(personId, listId, [...others, information])));
};

const Item = { id: true, value: true, completed: true, categoryValue: true } as const;
const List = {
  listInfo: { listId: true, defaultList: true },
  listItems: [Item],
} as const;

/** The voice assistant's shopping lists, on the retailer's web host. */
export const shoppingList = {
  host: HOST,
  settings: {
    shoppingListEndpoint: `https://${HOST}/lists/api/`,
    shoppingListRetailerEndpoint: `https://${HOST}`,
  },
  routes: {
    /** @invented */ 'GET /lists/api/lists': (request) =>
      json({ lists: describeLists(listsOf(personIdOf(request))) }),

    /** @invented */ 'GET /lists/api/lists/:listId/items/:id': (
      request,
      { listId = '', id = '' },
    ) => answer(requireItem(personIdOf(request), listId, id)),

    /** @invented */ 'POST /lists/api/lists/:listId/items': async (request, { listId = '' }) => {
      const item = await readBody(request, NewItem);
      // Runs before the entryId is looked up or remembered, so a refused text leaves no trace.
      refuseText(item.value);
      return once(request, item.entryId, (personId) => addItem(personId, listId, item));
    },

    /** @invented */ 'PUT /lists/api/lists/:listId/items/:id': async (
      request,
      { listId = '', id = '' },
    ) => {
      const { entryId, version, ...fields } = await readBody(request, Change);
      refuseText(fields.value);
      return once(request, entryId, (personId) => {
        // Has to stay inside the write. A repeat still names the version from before its own first
        // run and would be refused here, instead of getting the first answer.
        refuseOtherVersion(personId, listId, id, version);
        return changeItem(personId, { listId, id }, fields);
      });
    },

    /** @invented */ 'DELETE /lists/api/lists/:listId/items/:id': (
      request,
      { listId = '', id = '' },
    ) => {
      const { searchParams } = new URL(request.url);
      return once(request, searchParams.get('entryId') ?? '', (personId) => {
        const version = searchParams.get('version');
        // A missing version must stay undefined. Number(null) would be 0, and the request would be
        // taken for an outdated one.
        refuseOtherVersion(personId, listId, id, version === null ? undefined : Number(version));
        removeItem(personId, { listId, id });
        return null;
      });
    },

    /** @invented */ 'PUT /lists/api/lists/:listId/metadata': async (request, { listId = '' }) => {
      const personId = personIdOf(request);
      const { listMetadata } = await readBody(request, v.object({ listMetadata: Metadata }));
      // The sent metadata takes the place of the old as a whole. If it lacks the share entry, the
      // list stops being shared.
      return json(describeList(setListMetadata(personId, listId, listMetadata)));
    },

    /** @invented */ 'PUT /lists/api/lists/:listId/share': shareList,

    /** @invented */ 'GET /lists/api/shared-lists/:shareId': (request, { shareId = '' }) => {
      // Sharing uses the list's own id as the shareId, so it serves to look up the list directly.
      const list = requireList(personIdOf(request), shareId);
      // The list is found whether it is shared or not; only the entry with the shareId tells the
      // difference.
      const isShared = list.listMetadata.some((entry) => entry.shareId === shareId);
      if (!isShared) throw new Refusal(404, 'The list is not shared.');
      return json(describeList(list));
    },

    // Counting events changes no list.
    /** @invented */ 'POST /lists/api/events': async (request) => {
      // The result isn't needed. The call makes sure that the event comes from a known person.
      personIdOf(request);
      changesNothing(request);
      await readBody(request, v.looseObject({ eventName: v.string() }));
      return done();
    },

    /** @invented */ 'GET /lists/api/csrf-tokens': (request) =>
      json({ tokens: [{ name: 'csrf', value: `csrf-${personIdOf(request)}` }] }),

    /** @invented */ 'GET /lists/api/stores': (request) =>
      json(shopsNear(personIdOf(request), new URL(request.url).searchParams.get('postalCode'))),

    /** @invented */ 'PUT /lists/api/stores/:id/subscription': async (request, { id = '' }) => {
      const { isSubscribed } = await readBody(request, v.object({ isSubscribed: v.boolean() }));
      subscribe(personIdOf(request), id, isSubscribed);
      return done();
    },

    'GET /sp/get-shopping-metadata': (request) => {
      // "GROCERY,OTHER" gives two entries with the same brand, and no parameter gives one for
      // groceries. This route asks for no person.
      const brandTypes = new URL(request.url).searchParams.get('brandTypes') ?? 'GROCERY';
      return json(
        brandTypes.split(',').map((brandType) => ({
          brandType,
          expireTime: new Date(Date.now() + METADATA_LASTS_MS).toISOString(),
          brandList: [{ brandId: 'fresh', logoUrl: `https://${HOST}/fresh.png`, roles: ['SHOP'] }],
        })),
      );
    },
  },
  promises: {
    'GET /lists/api/lists': { lists: [List] },
    'GET /lists/api/lists/:listId/items/:id': Item,
    'POST /lists/api/lists/:listId/items': Item,
    'PUT /lists/api/lists/:listId/items/:id': Item,
    'PUT /lists/api/lists/:listId/metadata': {},
    'PUT /lists/api/lists/:listId/share': List,
    'GET /lists/api/shared-lists/:shareId': List,
  },
} satisfies Service;
