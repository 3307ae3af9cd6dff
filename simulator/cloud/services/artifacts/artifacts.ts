import { Base64 } from 'js-base64';
import * as v from 'valibot';

import { json, Refusal } from '../../serving/answers';
import { requirePerson } from '../../serving/credentials';
import type { Service } from '../../serving/Service';
import { createJointMatrices, createTriangles } from '../bodyScan/bodyModel';
import { findWorkoutArtifact, openWorkoutFile, WORKOUT_ARTIFACT_TYPE } from './workoutArtifacts';

const HOST = 'artifacts.simulated.test';
const SIGNATURE = 'simulated-signature';

/** The type and key of each published artifact. */
const PUBLISHED = new Set([
  'orvel-body/joint_matrices_low_res',
  'orvel-body/sm4-2_tris_basisV',
  'orvel-vbm/vbm-models-android',
]);

const Texts = v.array(v.string());
const ArtifactFilter = v.pipe(
  v.string(),
  v.base64(),
  v.transform((text) => Base64.decode(text)),
  v.parseJson(),
  v.object({
    artifactType: v.string(),
    artifactKey: v.string(),
    filters: v.partial(v.object({ name: Texts, build: Texts, os: Texts, version: Texts })),
  }),
);

const bodyModelFiles: Partial<Record<string, () => Uint8Array<ArrayBuffer>>> = {
  joint_matrices_low_res: createJointMatrices,
  'sm4-2_tris_basisV': createTriangles,
};

function requireSignature({ url }: Request) {
  if (new URL(url).searchParams.get('signature') === SIGNATURE) return;
  throw new Refusal(403, 'The address is not signed.');
}

const notFound = () => new Refusal(404, 'There is no such artifact.');

/**
 * Tells where the phone finds its models, and what camera workouts are made of. Artifacts for
 * voices hold no model.
 */
export const artifacts = {
  host: HOST,
  settings: { artifactsEndpoint: `https://${HOST}` },
  promises: {
    'GET /v2/deviceArtifacts/': {
      arvexArtifactIdentifier: true,
      downloadUrl: true,
      checksum: { md5: true },
    },
  },
  routes: {
    'GET /v2/deviceArtifacts/': (request) => {
      requirePerson(request.headers.get('x-qlt-access-token'));

      // The query as it stands: decoding would turn each "+" into a space.
      const encoded = /[?&]artifactFilter=([^&]*)/.exec(request.url)?.[1];
      const filter = v.safeParse(ArtifactFilter, encoded);
      if (!filter.success) throw new Refusal(400, "The artifact filter can't be read.");

      const { artifactType, artifactKey, filters } = filter.output;
      if (artifactType === WORKOUT_ARTIFACT_TYPE) {
        const found = findWorkoutArtifact(artifactKey, filters);
        if (!found) throw notFound();
        const { path, ...metadata } = found;
        const downloadUrl = `https://${HOST}/workout-files/${path}?signature=${SIGNATURE}`;
        return json({ ...metadata, downloadUrl });
      }
      if (!PUBLISHED.has(`${artifactType}/${artifactKey}`)) {
        throw notFound();
      }
      const file = encodeURIComponent(filters.name?.[0] ?? artifactKey);
      return json({ downloadUrl: `https://${HOST}/files/${file}?signature=${SIGNATURE}` });
    },

    'GET /files/:file': (request, { file = '' }) => {
      requireSignature(request);
      const createFile = bodyModelFiles[file];
      return new Response(createFile ? createFile() : `The simulated artifact ${file}`);
    },

    'GET /workout-files/:key/:variant/:renewal': (request, { key = '', variant = '', renewal }) => {
      requireSignature(request);
      const { bytes } = openWorkoutFile(key, variant, Number(renewal));
      return new Response(bytes, { headers: { 'content-length': String(bytes.length) } });
    },
  },
} satisfies Service;
