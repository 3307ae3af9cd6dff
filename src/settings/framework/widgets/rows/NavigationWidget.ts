import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { definePlainWidget, settingsWidgetId } from '../definePlainWidget';
import { rowFields } from './rowFields';

/** A row that names its target and its icon. */
export const NavigationWidget = definePlainWidget(
  settingsWidgetId('NavigationWidget'),
  v.object({
    ...rowFields,
    /** A page's name, or an HTTPS address. */
    navigateTo: v.string(),
    /** One that `mapNameToIcon` knows; any other leaves the row without an icon. */
    iconName: v.optional(v.string()),
  }),
  loadWhenShown(() => import('./NamedTargetRow')),
);
