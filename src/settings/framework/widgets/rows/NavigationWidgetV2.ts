import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';
import type { Picture } from '#ui/icons';

import { defineBehaviorWidget } from '../defineBehaviorWidget';
import { settingsWidgetId } from '../definePlainWidget';
import { PressSchema } from '../PressSchema';
import { rowFields } from './rowFields';

/** A row whose press handler and icon are behaviors. */
export const NavigationWidgetV2 = defineBehaviorWidget(
  settingsWidgetId('NavigationWidgetV2'),
  v.object({
    ...rowFields,
    onPress: PressSchema,
    icon: v.optional(v.custom<Picture>((value) => typeof value === 'function')),
    /** The icon's style, one of the kit's `IconContainerStyleEnum`. */
    iconContainerStyle: v.optional(v.string()),
  }),
  loadWhenShown(() => import('./NavigationRow')),
);
