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
 * Opens a page on the present stack, or over the tabs if that stack doesn't have it. The name of a
 * tab, or of a tab's first page, shows that tab. If the page is already in front, it only gets new
 * parameters, so a double press opens one page.
 */
export function navigate<Name extends PageName>(
  name: Name,
  ...[params, options]: NavigateArguments<Name>
): void {
  navigateByName(name, params, options);
}

/**
 * Opens a page whose name the compiler doesn't know, for example from a service or for developers.
 * If no navigator has it, that is logged, and nothing happens.
 */
export function navigateByName(name: string, params?: object, options?: NavigateOptions): void {
  whenNavigable(() => {
    if (!openPage(name, params, options)) logMissingPage(name);
  });
}

/** Replaces the page in front with another one, so that going back skips it. */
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

/**
 * Returns to a page below the one in front. If there is none, the new page replaces the one in
 * front.
 */
export function popTo<Name extends PageName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  whenNavigable(() => {
    if (!replacePage(name, params, { returns: true })) logMissingPage(name);
  });
}

/** Closes the page in front. */
export function back(): void {
  whenNavigable(() => dispatchOn(containerInFront(), CommonActions.goBack()));
}

/** Opens a live page in the live tab. */
export function liveNavigate(name: LivePageName, params?: object): void {
  navigateByName(name, params);
}

/** Opens a page of a manifest's `debugPages`. It opens over the tabs, as none of them has it. */
export const debugNavigate = navigate;
