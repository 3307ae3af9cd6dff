import { copy } from '../engine/createBridge';
import { isFunction, isRecord } from '../engine/values';
import type { Shell } from '../startShell';
import { type ViewNode, viewsIn } from '../views/ViewNode';

type Navigator = Record<string, unknown>;

/**
 * Finds the navigator, a prop of the component that draws a page. The outermost knows all pages.
 */
function findNavigator({ instance }: ViewNode): Navigator | undefined {
  let outermost: Navigator | undefined;
  for (let fiber = instance; isRecord(fiber); fiber = fiber.return) {
    const props = fiber.memoizedProps;
    if (isRecord(props) && isRecord(props.navigation)) outermost = props.navigation;
  }
  return outermost;
}

function call(navigator: Navigator, name: string, ...args: unknown[]): unknown {
  const member = navigator[name];
  if (!isFunction(member)) throw new Error(`The navigator has no ${name}.`);
  return member(...args);
}

/** Opens any page by its name. A release has no way of its own to do that. */
export interface PageOpener {
  listPages(): string[];
  open(name: string, params?: object): void;
  close(): void;
}

export function createPageOpener({ screen, enter }: Shell): PageOpener {
  function navigator(): Navigator {
    const text = [...viewsIn(screen.root())].find(({ kind }) => kind === 'RCTText');
    const found = text && findNavigator(text);
    if (!found) throw new Error('The application shows no page yet.');
    return found;
  }

  return {
    listPages() {
      const state = call(navigator(), 'getState');
      const names: unknown = isRecord(state) ? state.routeNames : undefined;
      return Array.isArray(names) ? names.map(String) : [];
    },
    open: (name: string, params?: object) =>
      enter(() => call(navigator(), 'navigate', name, copy(params))),
    close: () => enter(() => call(navigator(), 'popToTop')),
  };
}
