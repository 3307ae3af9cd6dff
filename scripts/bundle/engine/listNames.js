// Lists all globals of an engine, each with the object that it belongs to. For a newer phone's
// engine: hermes scripts/bundle/engine/listNames.js > scripts/bundle/engine/names.txt

/** Globals that the engine only has as a command. */
const OF_THE_COMMAND =
  /^(\$|alert$|clearTimeout$|console$|createHeapSnapshot$|gc$|loadSegment$|print$|quit$|set(Timeout|Immediate)$|HermesInternal$)/;
/** Names that every object and function has, or may have. */
const OF_ANYTHING = ['arguments', 'caller', 'constructor', 'length', 'name'];

function listNames() {
  /** @type {{ name: string, owner: object, key: string | symbol }[]} */
  const found = [];
  const seen = new Set([globalThis]);

  /** @param {object} owner @param {string} path */
  function visit(owner, path) {
    for (const key of Reflect.ownKeys(owner)) {
      const name = path + String(key);
      if (OF_ANYTHING.includes(String(key)) || OF_THE_COMMAND.test(name)) continue;
      found.push({ name, owner, key });
      const value = Reflect.getOwnPropertyDescriptor(owner, key)?.value;
      if (Object(value) !== value || seen.has(value)) continue;
      seen.add(value);
      visit(value, `${name}.`);
    }
  }

  visit(globalThis, '');
  visit(Object(Reflect.getPrototypeOf(Uint8Array)), 'TypedArray.');
  return found;
}

/** Node has no such function. @type {string} */
const PRINT = 'print';
const names = listNames().map(({ name }) => name);
Reflect.get(globalThis, PRINT)?.(names.sort().join('\n'));
