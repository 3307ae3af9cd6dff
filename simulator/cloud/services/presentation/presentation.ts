/*
 * Answers which widgets fill the slots that a caller asks for, page by page. A request is checked
 * for who asks, then its slots are picked from `currentSlots`, filled for that person, and
 * stripped of widgets newer than the caller's schemas. What remains is turned into JSON text,
 * which the answer carries as each widget's payload. A second route lists the slots themselves,
 * without widgets.
 */
import * as v from 'valibot';

import { json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { keepSure } from './keepSure';
import { currentSlots } from './simulatedPresentation';
import type { SimulatedWidget, SlotRequest } from './SimulatedSlot';

const HOST = 'presentation.simulated.test';
const ALIAS = 'local_user';

/**
 * The highest version that the caller can read, by namespace.
 */
const supportedSchemas = v.record(v.string(), v.number());

/**
 * Metadata may be missing and is then an empty object, so slots can read from it without a check.
 */
const PlacementRequest = v.object({
  pageSlotMappings: v.record(v.string(), v.array(v.string())),
  requestContext: v.object({
    supportedSchemas,
    customMetadata: v.optional(v.record(v.string(), v.string()), {}),
  }),
});

const SlotConfigurationsRequest = v.object({ requestContext: v.object({ supportedSchemas }) });

/** Answers the person who asks. Only the local stage works without a token. */
function whoAsks({ headers }: Request, stage?: string): SlotRequest['person'] {
  // Any stage but `local` needs a token, even one that no setting names.
  if (stage !== 'local') return requirePerson(headers.get('map'));
  if (headers.get('alias') !== ALIAS) throw new Refusal(401, 'The request has no known alias.');
  return { id: ALIAS, name: 'Developer' };
}

/**
 * Takes `rawPayload` out of the record, so that it isn't sent as a field. If present, it is sent
 * as it stands, past `keepSure`, and so may be text that isn't valid JSON.
 */
function toWidgetPlacement({ rawPayload, ...record }: SimulatedWidget) {
  const payload = rawPayload ?? JSON.stringify(keepSure(record));
  return {
    placementProvider: 'SimulatedService',
    widget: { widgetName: record.name, widgetVersion: record.version, payload },
  };
}

/** Tells which widgets fill the slots of a page. All its stages have the same. */
export const presentation = {
  host: HOST,
  settings: {
    presentationProdEndpoint: `https://${HOST}/prod`,
    presentationGammaEndpoint: `https://${HOST}/gamma`,
    presentationBetaEndpoint: `https://${HOST}/beta`,
    presentationAlphaEndpoint: `https://${HOST}/alpha`,
    presentationLocalEndpoint: `https://${HOST}/local`,
    presentationAlias: ALIAS,
  },
  routes: {
    /** @invented */ 'POST /:stage/placements': async (request, { stage }) => {
      changesNothing(request);
      const person = whoAsks(request, stage);
      const { pageSlotMappings, requestContext } = await readBody(request, PlacementRequest);
      // A namespace that wasn't announced counts as 0, which leaves out its widgets from version 1
      // on. With `{ Homepage: 4 }`, version 4 passes and 5 doesn't.
      const isAnnounced = ({ namespace, version }: SimulatedWidget) =>
        version <= (requestContext.supportedSchemas[namespace] ?? 0);

      // The order is that of `currentSlots`, not of the request. Unknown slots are passed over,
      // while a known slot stays in the answer even if no widget is left. `widgets` is called
      // apart from its slot, so a slot's function can't rely on `this`.
      const placements = currentSlots()
        .filter(({ pageId, slotName }) => pageSlotMappings[pageId]?.includes(slotName))
        .map(({ pageId, slotName, widgets }) => ({
          pageId,
          slotName,
          widgetPlacements: widgets({ person, customMetadata: requestContext.customMetadata })
            .filter(isAnnounced)
            .map(toWidgetPlacement),
        }));
      return json({ placements });
    },

    /** @invented */ 'POST /:stage/slotConfigurations': async (request, { stage }) => {
      changesNothing(request);
      // Only checks that the caller may ask; the answer doesn't depend on the person.
      whoAsks(request, stage);
      await readBody(request, SlotConfigurationsRequest);

      // Lists all slots, whatever pages or schemas the caller has.
      const slotConfigurations = currentSlots().map(
        ({ pageId, slotName, slotSource = 'Server' }) => ({ pageId, slotName, slotSource }),
      );
      return json({ slotConfigurations });
    },
  },
} satisfies Service;
