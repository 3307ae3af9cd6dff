import * as v from 'valibot';

import { Core } from '#presentation/schema';

/** A server's call to action: its label, and the parameters for the navigation service. */
export interface NavigationAction {
  text: string;
  navigateToPage: string;
  navigateOptions: Record<string, unknown>;
}

const INVALID = 'Invalid navigate to page action';

const PageName = v.pipe(v.string(), v.nonEmpty());
const PageMember = v.object({ stringValue: PageName });

function isNavigateToPage(action: unknown) {
  return (
    action instanceof Core.NavigateToPageActionV2 || action instanceof Core.NavigateToPageActionV3
  );
}

export const NavigationAction = {
  /** Converts Core's action of version 2 or 3. Throws for anything else, or if it names no page. */
  fromNavigateToPage(action: unknown): NavigationAction {
    if (!isNavigateToPage(action)) throw new Error(INVALID);

    const { text, navigateToPage: target, navigateOptions } = action;
    const page = v.is(PageMember, target) ? target.stringValue : target;
    if (!v.is(PageName, page)) throw new Error(INVALID);

    return {
      text: typeof text === 'string' ? text : '',
      navigateToPage: page,
      // This defines the keys instead of assigning them, so that "__proto__" is an option like any
      // other.
      navigateOptions: Object.fromEntries(navigateOptions),
    };
  },
};
