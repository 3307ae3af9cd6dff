/*
 * Lets an account link itself to partners and choose which kinds of data each of them gets. A link
 * request is checked and kept as a wish, and its answer holds the address of an approval page;
 * posting that page's form turns the wish into a link. The routes under `/v1/auth` take the
 * account from the token in the `map` header, while the approval pages find theirs through the
 * wish. The helpers that begin with `require` throw a `Refusal`, so the code after them can rely
 * on what they return. Links and wishes are simulated state, and each change puts a new list in
 * place of the old one.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { requireToken } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';

/**
 * Also goes into the addresses of logos and approval pages, so these lead back to the routes
 * below.
 */
const HOST = 'partner-authorization.simulated.test';

interface Partner {
  id: string;
  name: string;
  /**
   * Fills the background of the partner's logo.
   */
  color: string;
  /** Translates the partner's names for kinds of data to ours. */
  asksFor: Record<string, string>;
  /**
   * Zero means no access to history: 30 is answered as `hasHistoricalDataAccess: true`, 0 as
   * false.
   */
  daysOfHistory: number;
}

/**
 * A wish has this same form, so approval can store it as a link unchanged. That is why `createdAt`
 * tells when the link was asked for, not when it was approved.
 */
interface Link {
  accountId: string;
  partnerId: string;
  /**
   * Our names, such as `ACTIVITY`: the values of `asksFor`, not its keys.
   */
  entitlements: string[];
  createdAt: string;
}

/**
 * Calmora asks for nothing, so an empty list is all that can be linked or set for it.
 */
const PARTNERS: Partner[] = [
  {
    id: 'stridely',
    name: 'Stridely',
    color: '#E4572E',
    asksFor: { Workouts: 'ACTIVITY', 'Heart rate': 'HEART_RATE', Sleep: 'SLEEP' },
    daysOfHistory: 30,
  },
  {
    id: 'mealwise',
    name: 'Mealwise',
    color: '#3A7D44',
    asksFor: { 'Calories burned': 'ACTIVITY', 'Body composition': 'BODY' },
    daysOfHistory: 0,
  },
  { id: 'calmora', name: 'Calmora', color: '#5B5F97', asksFor: {}, daysOfHistory: 0 },
];

/**
 * Holds at most one link for an account and a partner, as long as links are added through
 * `putLink`.
 */
const links = simulatedState<readonly Link[]>('cloud.partners.links', () => []);
/** Links that wait for approval. The place in the list is in the address of the approval page. */
const wishes = simulatedState<readonly (Link | null)[]>('cloud.partners.wishes', () => []);

/**
 * Two routes share this: linking gets the list as JSON text within a string, changing the
 * entitlements gets it as a real array.
 */
const Entitlements = v.array(v.string());

const accountOf = ({ headers }: Request) => requireToken(headers.get('map'), 'person').accountId;

const findLink = (accountId: string, partnerId: string) =>
  links.get().find((link) => link.accountId === accountId && link.partnerId === partnerId);

/**
 * Compares by identity with the link just found. Without a link, `link` is undefined and the
 * filter keeps everything, so removing twice does no harm.
 */
function removeLink(accountId: string, partnerId: string) {
  const link = findLink(accountId, partnerId);
  links.update((all) => all.filter((one) => one !== link));
}

/**
 * Removes the earlier link of the pair first, as `findLink` would otherwise go on finding the old
 * one. The new link goes to the end of the list, even if only its entitlements changed.
 */
function putLink(link: Link) {
  removeLink(link.accountId, link.partnerId);
  links.update((all) => [...all, link]);
}

function requirePartner(id: string | undefined): Partner {
  const partner = PARTNERS.find((one) => one.id === id);
  if (!partner) throw new Refusal(404, 'No such partner.');
  return partner;
}

/**
 * An empty list passes, as `every` holds for it. For Mealwise, `['ACTIVITY', 'BODY']` passes too,
 * but `['SLEEP']` is refused with 400.
 */
function requireAskedFor({ asksFor }: Partner, entitlements: string[]) {
  if (entitlements.every((one) => Object.values(asksFor).includes(one))) return;
  throw new Refusal(400, "The partner doesn't ask for that.");
}

/**
 * A place that isn't a number becomes NaN and finds nothing, and an approved wish has left null at
 * its place. Both end in the same 404.
 */
function requireWish(place: string | undefined): Link {
  const wish = wishes.get()[Number(place)];
  if (!wish) throw new Refusal(404, 'Nothing waits for approval here.');
  return wish;
}

export const simulatedPartners = {
  /**
   * The kinds of data shared with this partner, in alphabetical order. Undefined without a link.
   */
  sharedWith(partnerId: string): string[] | undefined {
    // Looks through the links of all accounts and takes the first for this partner.
    const link = links.get().find((one) => one.partnerId === partnerId);
    // Sorts a copy, because `sort` works in place and would reorder the list held in the state.
    return link && [...link.entitlements].sort();
  },
};

/**
 * Knows which accounts share which data with partners. It plays the partners' approval pages too.
 */
export const partnerAuthorization = {
  host: HOST,
  settings: { partnerAuthorizationEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'GET /v1/auth/partners'(request) {
      const accountId = accountOf(request);
      const partnerLinkStatuses = PARTNERS.map(({ id, name }) => {
        const link = findLink(accountId, id);
        return {
          partner: { id, name, iconUrl: `https://${HOST}/logos/${id}/logo.svg` },
          isLinked: link !== undefined,
          entitlements: link?.entitlements.map((entitlement) => ({ entitlement })),
          linkCreatedDate: link?.createdAt,
        };
      });
      return json({ partnerLinkStatuses });
    },

    /** @invented */ 'GET /v1/auth/partners/:id'(request, { id }) {
      // Called only for its check of the token: the answer is the same for each account.
      accountOf(request);
      const { asksFor, daysOfHistory } = requirePartner(id);
      return json({
        partnerId: id,
        entitlements: Object.keys(asksFor),
        entitlementMappings: asksFor,
        hasHistoricalDataAccess: daysOfHistory > 0,
        daysOfHistoricalDataAccess: daysOfHistory,
      });
    },

    /** @invented */ async 'POST /v1/auth/partners/:id/link'(request, { id }) {
      const accountId = accountOf(request);
      const partner = requirePartner(id);
      // The field is a string that holds JSON, such as `'["SLEEP"]'`, so it is parsed before it is
      // checked as a list.
      const { entitlements } = await readBody(
        request,
        v.object({ entitlements: v.pipe(v.string(), v.parseJson(), Entitlements) }),
      );
      requireAskedFor(partner, entitlements);
      const createdAt = new Date().toISOString();
      wishes.update((all) => [
        ...all,
        { accountId, partnerId: partner.id, entitlements, createdAt },
      ]);
      // The wish just added is the last, so its place is the length less one: the first wish gets
      // `/approve/0`. Nothing is awaited between the update and this line, so no other request can
      // add a wish in between.
      return json({ Location: `https://${HOST}/approve/${wishes.get().length - 1}` });
    },

    /** @invented */ 'DELETE /v1/auth/partners/:id/link'(request, { id }) {
      // An unknown partner gives 404, but a known one without a link is answered with success.
      removeLink(accountOf(request), requirePartner(id).id);
      return json({ result: 'Success' });
    },

    /** @invented */ async 'PUT /v1/auth/partners/:id/entitlements'(request, { id }) {
      const partner = requirePartner(id);
      const link = findLink(accountOf(request), partner.id);
      if (!link) throw new Refusal(404, 'The partner is not linked.');
      const { entitlements } = await readBody(request, v.object({ entitlements: Entitlements }));
      requireAskedFor(partner, entitlements);
      // The new list replaces the old one as a whole, while `createdAt` stays as it was.
      putLink({ ...link, entitlements });
      return new Response(null, { status: 204 });
    },

    'GET /approve/:place'(_, { place }) {
      const { partnerId, entitlements } = requireWish(place);
      const { name, asksFor } = requirePartner(partnerId);
      // Goes back from our names to the partner's, which the page shows: a wish for `SLEEP` from
      // Stridely is listed as "Sleep".
      const kinds = Object.entries(asksFor).filter(([, ours]) => entitlements.includes(ours));
      return webPage(
        name,
        `<p>Link your Orvel account?</p>
         <ul>${kinds.map(([theirs]) => `<li>${theirs}</li>`).join('')}</ul>
         <form method="post"><button>Approve</button></form>`,
      );
    },

    'POST /approve/:place'(_, { place }) {
      const wish = requireWish(place);
      putLink(wish);
      // Leaves null instead of taking the wish out, since removal would shift the later wishes and
      // their pages' addresses would lead to the wrong ones. A second approval at this place gets
      // 404.
      wishes.update((all) => all.map((one) => (one === wish ? null : one)));
      return webPage('Linked', '<p>You can close this page.</p>');
    },

    'GET /logos/:id/logo.svg'(_, { id }) {
      // The logo is the first letter of the name on the partner's color, so Stridely gets an "S".
      const { name, color } = requirePartner(id);
      return new Response(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="${color}"/>` +
          `<text x="20" y="28" fill="#fff" font-family="sans-serif" font-size="22" text-anchor="middle">${name[0]}</text></svg>`,
        { headers: { 'content-type': 'image/svg+xml' } },
      );
    },
  },
} satisfies Service;
