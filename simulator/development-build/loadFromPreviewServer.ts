import { toPreviewServer } from './toPreviewServer';

/** The calls that give a view its props, and where those stand among the arguments. */
const PROPS_AT: Record<string, number> = {
  createNode: 3,
  cloneNodeWithNewProps: 1,
  cloneNodeWithNewChildrenAndProps: 1,
};

/** The simulated hosts' addresses among the props. Texts are left alone, whatever they say. */
function redirect(value: unknown, name = ''): unknown {
  if (typeof value === 'string') return name === 'uri' ? toPreviewServer(value) : value;
  if (Array.isArray(value)) return value.map((element) => redirect(element));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([inner, content]) => [inner, redirect(content, inner)]),
  );
}

/**
 * Pictures, films and web pages are loaded by their views, past the simulated phone. So each view
 * gets the addresses at which the preview's server has them.
 */
export function loadFromPreviewServer(): void {
  const manager: unknown = Reflect.get(globalThis, 'nativeFabricUIManager');
  if (typeof manager !== 'object' || manager === null) return;

  const redirecting = new Proxy(manager, {
    get(target, name) {
      const member: unknown = Reflect.get(target, name);
      const position = PROPS_AT[String(name)];
      if (position === undefined || typeof member !== 'function') return member;
      return (...args: unknown[]): unknown =>
        member(...args.map((arg, index) => (index === position ? redirect(arg) : arg)));
    },
  });
  Reflect.set(globalThis, 'nativeFabricUIManager', redirecting);
}
