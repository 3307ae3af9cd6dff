import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import type { BehaviorPayload } from '../../behaviors/BehaviorPayload';
import {
  SharedSlotStateBehavior,
  type SharedStateId,
} from '../../behaviors/kinds/SharedSlotStateBehavior';
import type { WidgetRecord } from '../../rendering/WidgetRecord';
import { defineBehaviorWidget, type WithBehaviors } from '../defineBehaviorWidget';
import { settingsWidgetId } from '../definePlainWidget';
import { PressSchema } from '../PressSchema';

const TEXT_CHILDREN_TYPE = 'text';

/** The sheet's body. Other types aren't shown. */
const BodySchema = v.pipe(
  v.object({ type: v.string(), text: v.optional(v.string()) }),
  v.transform(({ type, text }) => (type === TEXT_CHILDREN_TYPE ? text : undefined)),
);

const Schema = v.object({
  visible: v.boolean(),
  headline: v.string(),
  ctaButtonText: v.string(),
  ctaButtonOnPress: PressSchema,
  linkButtonText: v.optional(v.string()),
  linkButtonOnPress: v.optional(PressSchema),
  onCloseTouch: v.optional(PressSchema),
  children: v.optional(BodySchema),
});

const widget = defineBehaviorWidget(
  settingsWidgetId('BottomSheetWidget', 1),
  Schema,
  loadWhenShown(async () => ({ default: (await import('#ui/sheets')).RivuzeBottomSheetContent })),
);

interface SheetWithConsumers {
  bottomSheetPayload: WithBehaviors<v.InferInput<typeof Schema>>;
  /** The widgets that open the sheet. */
  consumerWidgets: readonly WidgetRecord[];
}

function getVisibilityStateId(key: string): SharedStateId {
  return { widgetId: widget.Id, key, stateName: 'visible' };
}

/**
 * Creates the records of a sheet and of the widgets that open it, which have to be in the same
 * slot. `build` gets their shared state, which is false at first. If no widget opens the sheet,
 * it's left out.
 */
function withHelperBehavior(
  key: string,
  build: (visibility: BehaviorPayload) => SheetWithConsumers,
): WidgetRecord[] {
  const visibility = SharedSlotStateBehavior.createPayload(getVisibilityStateId(key), 'rw', false);
  const { bottomSheetPayload, consumerWidgets } = build(visibility);
  if (consumerWidgets.length === 0) return [];

  return [widget.createPlacement({ ...bottomSheetPayload, key }), ...consumerWidgets];
}

export const BottomSheetContentWidget = { ...widget, TEXT_CHILDREN_TYPE, withHelperBehavior };
