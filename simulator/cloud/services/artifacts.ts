import { Base64 } from 'js-base64';
import * as v from 'valibot';

import { json, Refusal } from '../serving/answers';
import { requirePerson } from '../serving/credentials';
import type { Service } from '../serving/Service';
import { createJointMatrices, createTriangles } from './bodyScan/bodyModel';

const HOST = 'artifacts.simulated.test';
const SIGNATURE = 'simulated-signature';

/** Type and key of each. */
const PUBLISHED = new Set([
  'orvel-body/joint_matrices_low_res',
  'orvel-body/sm4-2_tris_basisV',
  'orvel-vbm/vbm-models-android',
]);

const ArtifactFilter = v.pipe(
  v.string(),
  v.base64(),
  v.transform((text) => Base64.decode(text)),
  v.parseJson(),
  v.object({
    artifactType: v.string(),
    artifactKey: v.string(),
    filters: v.object({ name: v.optional(v.array(v.string())) }),
  }),
);

const bodyModelFiles: Partial<Record<string, () => Uint8Array<ArrayBuffer>>> = {
  joint_matrices_low_res: createJointMatrices,
  'sm4-2_tris_basisV': createTriangles,
};

/** Tells where the models that run on the phone can be downloaded. Those of voices hold no model. */
export const artifacts = {
  host: HOST,
  settings: { artifactsEndpoint: `https://${HOST}` },
  routes: {
    'GET /v2/deviceArtifacts/': (request) => {
      requirePerson(request.headers.get('x-qlt-access-token'));

      // As it stands: decoding the query would turn each "+" into a space.
      const encoded = /[?&]artifactFilter=([^&]*)/.exec(request.url)?.[1];
      const filter = v.safeParse(ArtifactFilter, encoded);
      if (!filter.success) throw new Refusal(400, "The artifact filter can't be read.");

      const { artifactType, artifactKey, filters } = filter.output;
      if (!PUBLISHED.has(`${artifactType}/${artifactKey}`)) {
        throw new Refusal(404, 'There is no such artifact.');
      }
      const file = encodeURIComponent(filters.name?.[0] ?? artifactKey);
      return json({ downloadUrl: `https://${HOST}/files/${file}?signature=${SIGNATURE}` });
    },

    'GET /files/:file': (request, { file = '' }) => {
      if (new URL(request.url).searchParams.get('signature') !== SIGNATURE) {
        throw new Refusal(403, 'The address is not signed.');
      }
      const createFile = bodyModelFiles[file];
      return new Response(createFile ? createFile() : `The simulated artifact ${file}`);
    },
  },
} satisfies Service;
