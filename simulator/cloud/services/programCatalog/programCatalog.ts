/*
 * Answers for the simulated catalog: it loads pages by their id, and saves or takes off a person's
 * cards. A page request goes through loadPage, which has four ways to build an answer, and the
 * result then goes to keepPromised with the fields promised for that page. Saved cards live in
 * state that the simulator's own controls share, so a card saved through either shows up on the
 * SavedList page.
 */
import * as v from 'valibot';

import { keepPromised } from '#simulator/promises';

import { json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson, requireToken } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { gatesOf } from '../gating/gatesOf';
import { browsePages } from './browsePages';
import { shortenCameraWorkout } from './cameraWorkout';
import { contents } from './content/contents';
import { describePrograms } from './describePrograms';
import { contentPages } from './detailPages';
import { filterContents } from './filters';
import { pageTroubles, pageTroubleOf, setPageTrouble, withTrouble } from './pageTroubles';
import { promisesOf } from './promises';
import { savedCardsOf, savedContentsOf, saveCard, takeOffCard } from './savedCards';
import { toCard } from './toCard';
import { withdraw } from './withdrawn';

const HOST = 'program-catalog.simulated.test';

/** Browse pages are made for an account's gates. This gate shows whether they came along. */
const GATE = 'VerrinHomeFeedCards';

export const simulatedProgramCatalog = {
  contents,
  savedCardsOf,
  /** Saves a card as another phone of the person does. */
  saveCard,
  takeOffCard,
  browsePageIds: Object.keys(browsePages),
  pageTroubles,
  pageTroubleOf,
  setPageTrouble,
  withdraw,
  shortenCameraWorkout,
};

/**
 * A body without filters gives an empty list, so loadPage can hand filterParams on without a
 * check.
 */
const Question = v.object({
  filterParams: v.optional(v.array(v.object({ type: v.string(), value: v.string() })), []),
  paginationToken: v.optional(v.string()),
});

const Association = v.object({
  contentId: v.string(),
  contentVersion: v.string(),
  contentType: v.string(),
  associationType: v.literal('BOOKMARK'),
});

/**
 * One token gives two ids. The person's id decides which cards are saved, the account's id which
 * gates are open.
 */
async function loadPage(request: Request, pageId: string): Promise<object> {
  const token = request.headers.get('map');
  const { id: personId } = requirePerson(token);
  const { accountId } = requireToken(token, 'person');
  const { searchParams } = new URL(request.url);
  // A missing version becomes 0, because Number(null) is 0.
  const version = Number(searchParams.get('version'));

  // Detail pages take their content from the query, so they return before a body is read.
  const contentPage = contentPages[pageId];
  if (contentPage) return contentPage(searchParams.get('contentId') ?? '', personId);

  const question = { pageId, version, personId, ...(await readBody(request, Question)) };
  const { filterParams } = question;
  if (pageId === 'BatchProgramComponents') return describePrograms(filterParams);
  if (pageId === 'SavedList') {
    const saved = filterContents(savedContentsOf(personId), filterParams);
    return { cards: saved.map((content) => toCard(content, personId)) };
  }

  const browsePage = browsePages[pageId];
  if (!browsePage) throw new Refusal(404, 'The catalog has no such page.');
  // Only T1 opens the gate. Another treatment, or none, gives false.
  const isOpen = gatesOf(accountId).assignments().treatments[GATE] === 'T1';
  return { ...withTrouble(pageId, browsePage(question)), featureGates: { [GATE]: isOpen } };
}

/** The catalog of workouts, programs and recipes for all pages. */
export const programCatalog = {
  host: HOST,
  settings: { programCatalogHost: HOST },
  routes: {
    'POST /v1/catalog/map/loadPage': async (request) => {
      // Loading a page is a POST that only reads, which the method alone doesn't tell.
      changesNothing(request);
      const pageId = new URL(request.url).searchParams.get('pageId') ?? '';
      return json(keepPromised(await loadPage(request, pageId), promisesOf(pageId)));
    },

    /** @invented */ 'POST /v1/catalog/associations': async (request) => {
      const { id } = requirePerson(request.headers.get('map'));
      const { contentId } = await readBody(request, Association);
      // Without this check, saveCard would store an id that savedContentsOf later drops, and the
      // card would be missing from the list.
      if (!contents.some((content) => content.contentId === contentId)) {
        throw new Refusal(404, 'The catalog has no such content.');
      }
      return json({ associationId: saveCard(id, contentId).associationId });
    },

    /** @invented */ 'DELETE /v1/catalog/associations/:associationId': (
      request,
      { associationId = '' },
    ) => {
      // An unknown association isn't refused: takeOffCard then removes nothing and the answer is
      // the same.
      takeOffCard(requirePerson(request.headers.get('map')).id, associationId);
      return json({});
    },
  },
} satisfies Service;
