import type { NavigateOptions, PageName, PageParams, ParamsArgument } from '../pages/PageParams';
import { back, navigateByName, replace } from './navigate';

type OptionsFirst<Name extends PageName> =
  [] extends ParamsArgument<Name>
    ? [options?: NavigateOptions, params?: PageParams[Name]]
    : [options: NavigateOptions | undefined, params: PageParams[Name]];

export interface NavigationAPIs {
  /**
   * Opens a page. The options come before the parameters here, unlike in the service's own
   * `navigate`.
   */
  navigate: <Name extends PageName>(name: Name, ...rest: OptionsFirst<Name>) => void;
  replace: typeof replace;
  goBack: () => void;
}

/** Functions with which a workflow moves between its pages. */
export function createNavigationAPIs(): NavigationAPIs {
  return {
    navigate: (name, ...[options, params]) => navigateByName(name, params, options),
    replace,
    goBack: back,
  };
}
