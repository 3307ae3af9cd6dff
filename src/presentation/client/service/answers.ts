/*
 * Turns the service's JSON text into placements and slot configurations. Both exported readers get
 * their list through `readList`, which throws if the text holds no object or the field holds
 * something other than a list. Below that level, a malformed item doesn't spoil its neighbours: a
 * bad placement or widget becomes an entry that carries an error, while a bad configuration is
 * left out with a warning.
 */
import * as v from 'valibot';

import { parseJson } from '#platform/utilities';

import { MalformedAnswerError } from '../errors';
import { log } from '../log';
import { type Placement, SerializedWidgetPlacement, type WidgetPlacement } from '../Placement';

const slotEntries = { pageId: v.string(), slotName: v.string() };
/**
 * A missing or null list counts as empty, but a value of another type fails.
 */
const List = v.nullish(v.array(v.unknown()), []);

/**
 * An array would also pass as a record, since it's an object in JavaScript, so it's refused first.
 */
const JsonObject = v.pipe(
  v.unknown(),
  v.check((value) => !Array.isArray(value)),
  v.record(v.string(), v.unknown()),
);

const PlacementForm = v.object({ ...slotEntries, widgetPlacements: List });

/**
 * The name for a missing page or slot, so that a placement without them can be reported as failed.
 */
const orUnknown = v.fallback(v.string(), 'Unknown');
/**
 * The inner fallbacks replace single fields, and the outer one covers an item that isn't an
 * object.
 */
const SlotAsFarAsKnown = v.fallback(v.object({ pageId: orUnknown, slotName: orUnknown }), {
  pageId: 'Unknown',
  slotName: 'Unknown',
});

const SlotConfiguration = v.object({
  ...slotEntries,
  slotSource: v.picklist(['Client', 'Server', 'ClientAndServer']),
});
export type SlotConfiguration = v.InferOutput<typeof SlotConfiguration>;

function readList(text: string, field: string): unknown[] {
  const answer = parseJson(text, JsonObject);
  if (!answer) throw new MalformedAnswerError('The answer is no JSON object.');

  const list = v.safeParse(List, answer[field]);
  if (!list.success) throw new MalformedAnswerError(`The answer's ${field} are no list.`);
  return list.output;
}

/** Creates an error that names the field, but not its value, which may be private. */
function malformed(what: string, issue: v.BaseIssue<unknown>): WidgetPlacement {
  // There is no path if the item itself has the wrong type, for example null instead of an object.
  const place = v.getDotPath(issue) ?? 'its top';
  return { widget: new MalformedAnswerError(`A ${what} has the wrong form at ${place}.`) };
}

function readWidgetPlacement(json: unknown): WidgetPlacement {
  const read = v.safeParse(SerializedWidgetPlacement, json);
  return read.success ? read.output : malformed('widget', read.issues[0]);
}

function readPlacement(json: unknown): Placement {
  const read = v.safeParse(PlacementForm, json);
  const widgetPlacements = read.success
    ? read.output.widgetPlacements.map(readWidgetPlacement)
    : [malformed('placement', read.issues[0])];
  // An item with a numeric pageId and the slotName "Top" becomes the slot Unknown.Top, with one
  // failed widget.
  return { ...v.parse(SlotAsFarAsKnown, json), widgetPlacements };
}

export function readPlacements(text: string): Placement[] {
  return readList(text, 'placements').map(readPlacement);
}

/** Reads the configurations. Slots whose configuration can't be read follow the default rule. */
export function readSlotConfigurations(text: string): SlotConfiguration[] {
  return readList(text, 'slotConfigurations').flatMap((json) => {
    const read = v.safeParse(SlotConfiguration, json);
    if (read.success) return [read.output];
    const { pageId, slotName } = v.parse(SlotAsFarAsKnown, json);
    log.warn(`Ignoring the malformed configuration of the slot ${pageId}.${slotName}`);
    return [];
  });
}
