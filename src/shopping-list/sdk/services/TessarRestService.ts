/*
 * Gives brand metadata from the SDK's store while it is fresh, and otherwise fetches it, converts
 * it to the store's shape and puts it there for later calls. The base service deals with the
 * request and its time limit, and the outer one with freshness, metrics and the error that callers
 * see.
 */
import * as v from 'valibot';

import { nativeFetch } from '#native';
import {
  createCustomError,
  giveUpAfter,
  HttpStatusError,
  ONE_SECOND_MS,
  parseJson,
  readableItemsOf,
} from '#platform/utilities';

import { storeShoppingMetadata } from '../store/actions';
import type { BrandMetadata } from '../store/state';
import { getSdkStore } from '../store/store';
import { SDKMetricEventRecorder } from './recorders';

const TIME_LIMIT_MS = 10 * ONE_SECOND_MS;

/**
 * `expireTime` may come as text or as a number. The final `v.date()` rejects what `Date` couldn't
 * read, so the freshness check never compares with an invalid time.
 */
const Answer = readableItemsOf(
  'brands',
  v.object({
    brandType: v.string(),
    brandList: v.array(
      v.object({ brandId: v.string(), logoUrl: v.string(), roles: v.array(v.string()) }),
    ),
    expireTime: v.pipe(
      v.union([v.string(), v.number()]),
      v.transform((time) => new Date(time)),
      v.date(),
    ),
  }),
);
type Answer = v.InferOutput<typeof Answer>;

const ShoppingMetadataError = createCustomError('ShoppingMetadataError');

const toBrandMetadata = ({ brandList, ...rest }: Answer[number]): BrandMetadata => ({
  ...rest,
  brandList: brandList.map(({ brandId, logoUrl, roles }) => ({
    id: brandId,
    image: logoUrl,
    brandRoles: roles,
  })),
});

const createBaseTessarRestService = (baseUrl: string) => ({
  async get(path: string, operationName: string): Promise<Answer> {
    // The body is read inside the callback, so the ten seconds cover the whole answer and not just
    // its headers.
    const { ok, status, text } = await giveUpAfter(TIME_LIMIT_MS, async (signal) => {
      const response = await nativeFetch(baseUrl + path, { method: 'GET', signal });
      return { ok: response.ok, status: response.status, text: await response.text() };
    });
    // A successful status isn't enough: if `parseJson` gives `undefined`, the same error is
    // thrown, even with status 200. An empty array still counts as an answer.
    const answer = ok ? parseJson(text, Answer) : undefined;
    if (answer) return answer;
    throw new HttpStatusError(`${operationName} was answered with ${status}.`, status);
  },
});

function createTessarRestService(baseUrl: string) {
  const base = createBaseTessarRestService(baseUrl);

  return {
    /**
     * Gives what the SDK's store has until its first entry expires, whatever types are asked for.
     */
    async getShoppingMetadata(brandTypes: readonly string[]): Promise<readonly BrandMetadata[]> {
      const kept = getSdkStore().getState().shoppingMetadata.shoppingMetadataList;
      // An empty store has no first entry and leads to a request, as does an entry that expires at
      // this very millisecond.
      if (kept[0] && kept[0].expireTime.getTime() > Date.now()) return kept;

      // Started after the check of the store, so the metric covers only calls that need the
      // network.
      const recorder = SDKMetricEventRecorder.start('getShoppingMetadata', 'BOTH_MELVO_AMPLITUDE');
      // Each type is encoded before joining, so only the separating commas stay bare: `A` and `B
      // C` give `?brandTypes=A,B%20C`. With no types the query is empty and the parameter is left
      // out.
      const types = brandTypes.map(encodeURIComponent).join(',');
      const query = types && `?brandTypes=${types}`;
      try {
        const answer = await base.get(
          `/sp/get-shopping-metadata${query}`,
          'BaseTessarRestService_getShoppingMetadata',
        );
        const fresh = answer.map(toBrandMetadata);
        recorder.recordSuccess();
        getSdkStore().dispatch(storeShoppingMetadata(fresh));
        return fresh;
      } catch (error) {
        // The recorder gets the original error, while callers get one kind of error for timeouts,
        // bad statuses and unreadable answers alike.
        recorder.recordFailure(error);
        throw new ShoppingMetadataError(
          `TessarRestService#getShoppingMetadata failure when calling brandTypes ${brandTypes.join(',')}`,
          error,
        );
      }
    },
  };
}

let instance: ReturnType<typeof createTessarRestService> | undefined;

/** The retailer's shopping metadata. There is one client, for the address that came first. */
export const TessarRestService = {
  getInstance: (baseUrl: string) => (instance ??= createTessarRestService(baseUrl)),
};
