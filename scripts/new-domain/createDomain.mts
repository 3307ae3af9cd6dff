import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { projectRoot } from '../../tooling/browser/resolution.mts';
import { formatFiles } from '../shared/formatFiles.mts';
import type { Spellings } from './spellingsOf.mts';

const TEMPLATE = join(projectRoot, 'src/ulvet');

function rename(text: string, { kebab, camel, pascal, constant }: Spellings): string {
  const replacements: Record<string, string> = {
    '#ulvet': `#${kebab}`,
    '#manifest/ulvet': `#manifest/${kebab}`,
    ulvet: camel,
    Ulvet: pascal,
    ULVET: constant,
    // Page names are global, so the copy's entry gets its own. The kit's screen keeps its name.
    'PageWithoutProps:': `${pascal}PageWithoutProps:`,
  };
  const anyOfThem = new RegExp(Object.keys(replacements).join('|'), 'g');
  return text.replaceAll(anyOfThem, (found) => replacements[found] ?? found);
}

function refuseIfTaken(sourceFolder: string, { kebab, camel }: Spellings) {
  if (existsSync(join(sourceFolder, kebab))) throw new Error(`src/${kebab} exists already.`);

  const registry = readFileSync(join(sourceFolder, 'app/registry.ts'), 'utf8');
  const taken = new RegExp(`\\b${camel}(Domain|Manifest)\\b`).exec(registry);
  if (taken) throw new Error(`The registry has a ${taken[0]} already.`);
}

/** Copies the template domain into a project's `src` folder, under a new name. */
export async function createDomain(sourceFolder: string, name: Spellings): Promise<void> {
  refuseIfTaken(sourceFolder, name);
  const folder = join(sourceFolder, name.kebab);

  for (const path of readdirSync(TEMPLATE, { recursive: true, encoding: 'utf8' })) {
    const original = join(TEMPLATE, path);
    // The new domain's `index.ts` is left out, until another room uses something of it.
    if (statSync(original).isDirectory() || path === 'index.ts') continue;

    const copy = join(folder, rename(path, name));
    mkdirSync(dirname(copy), { recursive: true });
    writeFileSync(copy, rename(readFileSync(original, 'utf8'), name));
  }

  const { succeeded, output } = await formatFiles([folder]);
  if (!succeeded) throw new Error(`src/${name.kebab} was made, but not formatted:\n${output}`);
}
