import { Session } from 'node:inspector';

import { isFunction, isRecord } from '../engine/Realm';
import { sourceOf } from '../engine/traceToSources';
import type { ViewNode } from '../views/ViewNode';

const NAMED = 3;
const files = new WeakMap<object, string>();
let session: Session | undefined;
let scripts = new Map<string, string>();

interface Location {
  scriptId: string;
  lineNumber: number;
  columnNumber: number;
}

/** Asks the engine where a function stands in the bundle, and the source map where that comes from. */
function findFile(component: object): string {
  if (!session) {
    session = new Session();
    session.connect();
    scripts = new Map();
    session.on('Debugger.scriptParsed', ({ params }) => scripts.set(params.scriptId, params.url));
    session.post('Debugger.enable');
  }

  let file = '';
  Object.assign(globalThis, { inspectedComponent: component });
  session.post('Runtime.evaluate', { expression: 'inspectedComponent' }, (_error, answer) => {
    const objectId = answer?.result.objectId;
    if (!objectId) return;
    session?.post(
      'Runtime.getProperties',
      { objectId },
      (_failure, { internalProperties = [] }) => {
        const found = internalProperties.find(({ name }) => name === '[[FunctionLocation]]');
        const location: Location | undefined = found?.value?.value;
        if (!location) return;
        const bundle = (scripts.get(location.scriptId) ?? '').replace('file://', '');
        file = sourceOf(bundle, location.lineNumber, location.columnNumber) ?? '';
      },
    );
  });
  Reflect.deleteProperty(globalThis, 'inspectedComponent');
  return file;
}

/** A component's function, also behind `memo` and `forwardRef`. */
function functionOf(type: unknown): object | undefined {
  if (isFunction(type)) return type;
  return isRecord(type) ? functionOf(type.type ?? type.render) : undefined;
}

/** The application's files whose components have drawn this view, from the inside out. */
export function componentsAround({ instance }: ViewNode): string[] {
  const found = new Set<string>();
  for (let fiber = instance; isRecord(fiber) && found.size < NAMED; fiber = fiber.return) {
    const component = functionOf(fiber.type);
    if (!component) continue;
    const file = files.get(component) ?? findFile(component);
    files.set(component, file);
    if (/^src\/(?!core\/)/.test(file)) found.add(file);
  }
  return [...found];
}
