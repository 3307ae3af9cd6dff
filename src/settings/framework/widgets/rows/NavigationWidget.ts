import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { definePlainWidget, settingsWidgetId } from '../definePlainWidget';
import { rowFields } from './rowFields';

/** A row that opens a page or an address, with an icon. */
export const NavigationWidget = definePlainWidget(
  settingsWidgetId('NavigationWidget'),
  v.object({
    ...rowFields,
    /** The name of a page, or an HTTPS address. */
    navigateTo: v.string(),
    /** The icon's name for `mapNameToIcon`. For unknown names, there's no icon. */
    iconName: v.optional(v.string()),
  }),
  loadWhenShown(() => import('./NamedTargetRow')),
);
