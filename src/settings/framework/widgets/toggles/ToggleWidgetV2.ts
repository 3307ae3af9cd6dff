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
  /** "Error", or anything else. */
  descriptionState: v.optional(v.string()),
  /** When it is first drawn. */
  initialValue: v.optional(v.boolean(), false),
  disabled: v.optional(v.boolean()),
  isFlexibleHeight: v.optional(v.boolean()),
  onPressDescription: v.optional(PressSchema),
  /** Runs first, under a spinner. The value changes only if it succeeds. */
  onValueChange: v.optional(v.function()),
  /** Runs once the value has changed. The change is undone if it fails. */
  afterValueChange: v.function(),
  containerStyle: v.optional(StyleSchema),
  separatorStyle: v.optional(StyleSchema),
});

export type ManagedToggleProps = PropsOf<typeof Schema>;

/** A switch whose operations are behaviours. Each is given the new value. */
export const ToggleWidgetV2 = defineBehaviorWidget(
  settingsWidgetId('ToggleWidgetV2'),
  Schema,
  loadWhenShown(() => import('./ManagedToggle')),
);
