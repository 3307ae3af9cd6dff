/*
 * Answers batch requests for media assets by looking up each id in the media library, and gives
 * out its host, pool and asset ids as settings. A request has to pass the signature check before
 * its body is read. The ids that were found and those that weren't come back as two lists of one
 * answer.
 */
import * as v from 'valibot';

import { json } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { readBody } from '../../serving/readBody';
import { refuseUnsigned } from '../../serving/refuseUnsigned';
import type { Service } from '../../serving/Service';
import { assetSettings, mediaLibrary } from './mediaLibrary';

const HOST = 'media-metadata.simulated.test';
const REGION = 'simulated-1';
/**
 * The settings and the signature check both use this id, so the two have to stay the same.
 */
const POOL_ID = `${REGION}:3f6c1a52-7d0e-4b19-9c44-5a8e2b7d1f03`;
const LARGEST_BATCH = 100;

const Batch = v.object({
  assetIds: v.pipe(v.array(v.string()), v.minLength(1), v.maxLength(LARGEST_BATCH)),
});

/** Tells where the media host has the videos and pictures that content names by id. */
export const mediaMetadata = {
  host: HOST,
  settings: {
    mediaMetadataHost: HOST,
    mediaMetadataPoolId: POOL_ID,
    mediaMetadataPoolRegion: REGION,
    ...assetSettings,
    // The id by which the player reports the film.
    nutritionIntroductionMediaId: 'media-nutrition-introduction',
  },
  promises: {
    'POST /v1/iam/batch-get/assets': {
      successes: [
        {
          assetId: true,
          assetItemMap: { JWPlayer: { id: true, location: true }, Mediora: { location: true } },
        },
      ],
    },
  },
  routes: {
    'POST /v1/iam/batch-get/assets': async (request) => {
      changesNothing(request);
      const refusal = await refuseUnsigned(request, POOL_ID);
      if (refusal) return refusal;

      const { assetIds } = await readBody(request, Batch);
      const asked = assetIds.map((assetId) => ({
        assetId,
        assetItemMap: mediaLibrary.find(assetId),
      }));
      // An id without items doesn't fail the batch but goes to the failures, whether it is unknown
      // or was withdrawn. Both lists keep the order of the request, and an id that is asked twice
      // is answered twice.
      const response = json({
        successes: asked.filter(({ assetItemMap }) => assetItemMap),
        failures: asked.filter(({ assetItemMap }) => !assetItemMap),
      });
      response.headers.set('x-qelt-RequestId', Math.random().toString(36).slice(2));
      return response;
    },
  },
} satisfies Service;
