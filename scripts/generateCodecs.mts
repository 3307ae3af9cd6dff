// npm run codecs [FOLDER…]: writes the codec of each .proto file beside it, as NAME.generated.js
// with its types. They are made ahead and committed: the phone's engine may not build functions
// from text.
import { existsSync } from 'node:fs';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { basename, resolve } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';
import { runTool } from './shared/runTool.mts';

async function findDefinitions(folder: string): Promise<string[]> {
  const names = await readdir(resolve(projectRoot, folder), { recursive: true });
  return names
    .filter((name) => name.endsWith('.proto'))
    .map((name) => resolve(projectRoot, folder, name));
}

async function run(tool: string, args: string[]) {
  const { succeeded, output } = await runTool(tool, args);
  if (!succeeded) exitWith(output);
}

async function prepend(file: string, lines: string) {
  await writeFile(file, `${lines}\n${await readFile(file, 'utf8')}`);
}

async function generate(definition: string) {
  const name = basename(definition, '.proto');
  const code = definition.replace(/\.proto$/, '.generated.js');
  const types = definition.replace(/\.proto$/, '.generated.d.ts');

  // Each file gets its own root. Otherwise, messages of the same name in two files would replace
  // each other.
  const form = ['-t', 'static-module', '-w', 'es6', '--es6', '--no-service', '-r', name];
  await run('pbjs', [...form, '-o', code, definition]);
  await run('pbts', ['-o', types, code]);
  // The comments were only needed for the types, which include them now.
  await run('pbjs', [...form, '--no-comments', '-o', code, definition]);

  const notice = `// Made from ${name}.proto by \`npm run codecs\`. Change that file, not this one.`;
  await prepend(code, `${notice}\n// @ts-nocheck`);
  await prepend(types, notice);
  console.log(`Made the codec of ${name}.proto.`);
}

const folders = process.argv.length > 2 ? process.argv.slice(2) : ['src/native'];
for (const folder of folders) {
  if (!existsSync(resolve(projectRoot, folder))) exitWith(`The project has no folder "${folder}".`);
  for (const definition of await findDefinitions(folder)) await generate(definition);
}
