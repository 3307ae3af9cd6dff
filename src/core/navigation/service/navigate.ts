import { CommonActions } from '@react-navigation/native';

import { log } from '../log';
import type {
  NavigateArguments,
  NavigateOptions,
  PageName,
  ParamsArgument,
} from '../pages/PageParams';
import { containerInFront, dispatchOn, whenNavigable } from '../trees/trees';
import { openPage, replacePage } from './openPage';

export type LivePageName = 'VBMLiveSentiment' | 'LiveHeartRateLivePage' | 'LiveWorkoutLivePage';

function logMissingPage(name: string): void {
  log.error(`No navigator has a page named ${name}`);
}

/**
 * Shows a page on the stack in front, or over the tabs if that stack lacks it. The name of a tab,
 * or of a tab's first page, brings that tab forward. The page in front only gets new parameters,
 * so a double press opens one page.
 */
export function navigate<Name extends PageName>(
  name: Name,
  ...[params, options]: NavigateArguments<Name>
): void {
  navigateByName(name, params, options);
}

/**
 * `navigate` for a name that the compiler doesn't know: one from a service, say, or a developer's
 * page. A name that no navigator has is logged, and nothing moves.
 */
export function navigateByName(name: string, params?: object, options?: NavigateOptions): void {
  whenNavigable(() => {
    if (!openPage(name, params, options)) logMissingPage(name);
  });
}

/** Shows a page in the place of the one in front, so that going back skips that. */
export function replace<Name extends PageName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
): void {
  replaceByName(name, params);
}

export function replaceByName(name: string, params?: object): void {
  whenNavigable(() => {
    if (!replacePage(name, params)) logMissingPage(name);
  });
}

/** Returns to a page below the one in front. If none is there, it replaces that one. */
export function popTo<Name extends PageName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  whenNavigable(() => {
    if (!replacePage(name, params, { returns: true })) logMissingPage(name);
  });
}

/** Leaves the page in front for the one below it. */
export function back(): void {
  whenNavigable(() => dispatchOn(containerInFront(), CommonActions.goBack()));
}

/** Shows a live page, in the live tab. */
export function liveNavigate(name: LivePageName, params?: object): void {
  navigateByName(name, params);
}

/** Shows a page of a manifest's `debugPages`. No tab holds those, so it opens over the tabs. */
export const debugNavigate = navigate;
