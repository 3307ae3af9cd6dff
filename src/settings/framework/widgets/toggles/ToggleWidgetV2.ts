import type { ViewStyle } from 'react-native';
import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { defineBehaviorWidget } from '../defineBehaviorWidget';
import { settingsWidgetId, type PropsOf } from '../definePlainWidget';
import { PressSchema } from '../PressSchema';

const StyleSchema = v.custom<ViewStyle>((value) => typeof value === 'object');

const Schema = v.object({
  name: v.string(),
  description: v.optional(v.string()),
  /** The style of the description: "Error", or anything else for the normal one. */
  descriptionState: v.optional(v.string()),
  /** The value when the toggle is first drawn. */
  initialValue: v.optional(v.boolean(), false),
  disabled: v.optional(v.boolean()),
  isFlexibleHeight: v.optional(v.boolean()),
  onPressDescription: v.optional(PressSchema),
  /** Runs first, while a spinner shows. The value only changes if this succeeds. */
  onValueChange: v.optional(v.function()),
  /** Runs after the value has changed. If it fails, the change is undone. */
  afterValueChange: v.function(),
  containerStyle: v.optional(StyleSchema),
  separatorStyle: v.optional(StyleSchema),
});

export type ManagedToggleProps = PropsOf<typeof Schema>;

/** A switch whose operations are behaviors. They get the new value. */
export const ToggleWidgetV2 = defineBehaviorWidget(
  settingsWidgetId('ToggleWidgetV2'),
  Schema,
  loadWhenShown(() => import('./ManagedToggle')),
);
