/*
 * Finds each `nativeModule<…>('…')` in the contracts' folder, looks up the type between the
 * brackets with the TypeScript checker and writes it out as a `Spec` that needs no other file of
 * the project. One program holds all the contracts, so a single checker answers for them. The
 * writer calls itself for fields, array entries and promises until only plain names are left.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import {
  API,
  SymbolFlags,
  TypeFlags,
  type Checker,
  type Signature,
  type Symbol,
  type Type,
} from 'typescript/sync';

import { projectRoot } from '../../tooling/browser/resolution.mts';

const CONTRACTS = join(projectRoot, 'src/native/modules');
const MODULE = /nativeModule<(?<contract>\w+)>\(\s*'(?<name>\w+)'/g;
const EVENT = /nativeEvent(?:<[^(]*>)?\(\s*'(?<sender>\w+)'/g;

/** What a module with events has besides its contract. Without these, iOS sends none. */
const LISTENING = 'addListener(eventName: string): void;\n  removeListeners(count: number): void;';

const PLAIN_TYPES: readonly [flags: TypeFlags, name: string][] = [
  [TypeFlags.Void, 'void'],
  [TypeFlags.StringLike, 'string'],
  [TypeFlags.NumberLike, 'number'],
  [TypeFlags.BooleanLike, 'boolean'],
  [TypeFlags.Unknown | TypeFlags.NonPrimitive, 'Object'],
];

/**
 * A union's own flags don't tell what its members are, so each member is asked.
 */
const includes = (type: Type, flags: TypeFlags): boolean =>
  type.isUnionType()
    ? type.getTypes().some((member) => includes(member, flags))
    : Boolean(type.flags & flags);

/**
 * Writes out the fields of each type, because the generator follows no import and knows few of the
 * utility types.
 */
function createWriter(checker: Checker) {
  function write(type: Type): string {
    // This comes before the test for a union, because `boolean` is itself a union of `true` and
    // `false`.
    const plain = PLAIN_TYPES.find(([flags]) => type.flags & flags);
    if (plain) return plain[1];
    if (type.isUnionType()) {
      // `undefined` is dropped here without a trace, as writeField marks an optional field with
      // `?`.
      const present = type.getTypes().filter((member) => !(member.flags & TypeFlags.Nullable));
      // Members that are written alike collapse: `'on' | 'off' | null` gives `string` twice, keeps
      // it once and ends as `string | null`.
      const written = [...new Set(present.map(write))];
      return [...written, ...(includes(type, TypeFlags.Null) ? ['null'] : [])].join(' | ');
    }
    // An open set of texts is a string, too.
    if (checker.isTypeAssignableTo(type, checker.getStringType())) return 'string';

    // Arrays, promises and records must be recognized before the last line, which would list an
    // array's methods as fields.
    const entry = type.getNumberIndexType();
    if (entry) return `Array<${write(entry)}>`;
    const answer = checker.getAwaitedType(type);
    // The awaited type of anything but a promise is the type itself, so a different one means a
    // promise.
    if (answer && answer.id !== type.id) return `Promise<${write(answer)}>`;
    const value = type.getStringIndexType();
    if (value) return `{ [name: string]: ${write(value)} }`;
    return `{ ${type.getProperties().map(writeField).join('; ')} }`;
  }

  function writeField(field: Symbol): string {
    // A name such as `content-type` is no identifier, so it needs quotes.
    const name = /^\w+$/.test(field.name) ? field.name : JSON.stringify(field.name);
    const mark = field.flags & SymbolFlags.Optional ? '?' : '';
    return `${name}${mark}: ${write(checker.getTypeOfSymbol(field))}`;
  }

  function writeFunction(name: string, signature: Signature): string {
    const parameters = signature.getParameters().map((parameter) => {
      const type = checker.getTypeOfSymbol(parameter);
      // `id?: string` ends in the error below, while `id: string | null` passes.
      if (!includes(type, TypeFlags.Undefined)) return `${parameter.name}: ${write(type)}`;
      throw new Error(`A phone refuses ${name}() without its ${parameter.name}: let that be null.`);
    });
    return `${name}(${parameters.join(', ')}): ${write(signature.getReturnType())};`;
  }

  /**
   * Writes the members as the toolkit's own modules have them: functions, and one that returns all
   * constants.
   */
  return function writeMembers(contract: Type): string {
    const constants: string[] = [];
    const functions: string[] = [];
    for (const member of contract.getProperties()) {
      // Functions that a phone may lack are included.
      const type = checker.getNonNullableType(checker.getTypeOfSymbol(member));
      const [signature] = type.getCallSignatures();
      if (signature) functions.push(writeFunction(member.name, signature));
      else constants.push(writeField(member));
    }
    // The constants `version: string` and `beta: boolean` become `getConstants(): { version:
    // string; beta: boolean };`.
    if (constants.length > 0) functions.push(`getConstants(): { ${constants.join('; ')} };`);
    return functions.join('\n  ');
  };
}

/**
 * The contract of each native module, by its name, in the form that the toolkit's code generator
 * reads.
 */
export function translateContracts(): Map<string, string> {
  const api = new API({ cwd: projectRoot });
  try {
    const { options } = api.parseConfigFile('tsconfig.json');
    const files = readdirSync(CONTRACTS).map((name) => join(CONTRACTS, name));
    const program = api.createProgram(files, options);
    const { checker } = program.getProject();
    const writeMembers = createWriter(checker);
    const sources = files.map((file) => readFileSync(file, 'utf8')).join('\n');
    // Senders are gathered from all files first, since one file may declare a module and another
    // its events.
    const senders = new Set([...sources.matchAll(EVENT)].map(({ groups }) => groups?.['sender']));

    const contracts = new Map<string, string>();
    for (const file of files) {
      const source = program.getSourceFile(file);
      for (const { groups = {} } of readFileSync(file, 'utf8').matchAll(MODULE)) {
        const { contract = '', name = '' } = groups;
        // The name is looked up from its own file, since another file may use the same name for
        // another type.
        const symbol = checker.resolveName(contract, SymbolFlags.Type, source);
        if (!symbol) throw new Error(`${file} has no type ${contract}`);
        const members = writeMembers(checker.getDeclaredTypeOfSymbol(symbol));
        contracts.set(
          name,
          `import { TurboModuleRegistry, type TurboModule } from 'react-native';
export interface Spec extends TurboModule {
  ${members}${senders.has(name) ? `\n  ${LISTENING}` : ''}
}
export default TurboModuleRegistry.get<Spec>('${name}');
`,
        );
      }
    }
    return contracts;
  } finally {
    // This runs even when a contract is refused. By now the results are plain text, so nothing
    // needs the checker any more.
    api.close();
  }
}
