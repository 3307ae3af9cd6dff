import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';

import type { Annotation, NativeInterfaces, Property } from '#simulator/native-shell';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import { translateContracts } from '../../checks/translateContracts.mts';
import { readFaceName } from '../../shared/readFaceName.mts';

interface Schema {
  modules: Record<string, ViewSchema | ModuleSchema>;
}

interface ViewSchema {
  type: 'Component';
  components: Record<string, { props: Property[] }>;
}

interface Method {
  name: string;
  typeAnnotation: Annotation;
}

interface ModuleSchema {
  type: 'NativeModule';
  moduleName: string;
  spec: { methods: Method[] };
}

type ReadSchema = (files: string[], system: string, exclude: RegExp, name: string) => Schema;

type Parser = new () => { parseString(contract: string, fileName: string): Schema };

const projectRequire = createRequire(join(projectRoot, 'package.json'));

/** Where the toolkit and the libraries that the application uses describe their native sides. */
function listFolders(): string[] {
  const { dependencies }: { dependencies: object } = projectRequire('./package.json');
  const folders = Object.keys(dependencies).flatMap((name) => {
    const folder = join(projectRoot, 'node_modules', name);
    const description: { codegenConfig?: { jsSrcsDir?: string } } = JSON.parse(
      readFileSync(join(folder, 'package.json'), 'utf8'),
    );
    const sources = description.codegenConfig?.jsSrcsDir;
    return sources === undefined ? [] : [join(folder, sources)];
  });
  return [...folders, join(projectRoot, 'node_modules/react-native/src/private')].filter((folder) =>
    existsSync(folder),
  );
}

/**
 * A parameter without the types of its fields, because a native function gets the object as it is
 * and reads it by itself.
 */
function withoutInside(parameter: Property): Property {
  const { type } = parameter.typeAnnotation;
  if (type !== 'ObjectTypeAnnotation') return parameter;
  return { ...parameter, typeAnnotation: { type: 'GenericObjectTypeAnnotation' } };
}

/** What the native sides take, as their generated code will check it on a phone. */
export function readNativeInterfaces(system: 'android' | 'ios'): NativeInterfaces {
  const { combineSchemasInFileList }: { combineSchemasInFileList: ReadSchema } = projectRequire(
    '@react-native/codegen/lib/cli/combine/combine-js-to-schema.js',
  );
  const { modules } = combineSchemasInFileList(
    listFolders(),
    system,
    system === 'ios' ? /Android\.\w+$/ : /IOS\.\w+$/,
    'all',
  );
  const { TypeScriptParser }: { TypeScriptParser: Parser } = projectRequire(
    '@react-native/codegen/lib/parsers/typescript/parser.js',
  );
  // These modules are the application's own, described by its contracts.
  const own = [...translateContracts()].flatMap(([name, contract]) =>
    Object.values(new TypeScriptParser().parseString(contract, `Native${name}.ts`).modules),
  );
  const views: Record<string, readonly Property[]> = {};
  const functions: Record<string, readonly Property[]> = {};

  for (const schema of [...Object.values(modules), ...own]) {
    if (schema.type === 'Component') {
      for (const [kind, { props }] of Object.entries(schema.components)) views[kind] = props;
    } else {
      for (const { name, typeAnnotation } of schema.spec.methods) {
        const { params = [] } = typeAnnotation.typeAnnotation ?? typeAnnotation;
        functions[`${schema.moduleName}.${name}`] = params.map(withoutInside);
      }
    }
  }
  const { assets }: { assets: string[] } = projectRequire('./react-native.config.js');
  const nameOf = system === 'ios' ? readFaceName : (file: string) => basename(file, '.ttf');
  return { views, functions, fonts: assets.map(nameOf) };
}
