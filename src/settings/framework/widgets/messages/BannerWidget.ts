import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { defineBehaviorWidget, type WidgetKey } from '../defineBehaviorWidget';
import { settingsWidgetId, type PropsOf } from '../definePlainWidget';
import { PressSchema } from '../PressSchema';

const Schema = v.object({
  bodyText: v.string(),
  headerText: v.optional(v.string()),
  onBannerPress: v.optional(PressSchema),
  actionIconType: v.optional(v.object({ type: v.picklist(['none', 'caret', 'dismiss']) })),
});

export type SlotBannerProps = PropsOf<typeof Schema> & WidgetKey;

/** A banner. It has no side margins: set them in its slot's `itemContainerStyle`. */
export const BannerWidget = defineBehaviorWidget(
  settingsWidgetId('BannerWidget'),
  Schema,
  loadWhenShown(() => import('./SlotBanner')),
);
