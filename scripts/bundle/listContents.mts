import { floorOf } from '../../tooling/lint/floorPlan.mjs';
import type { BundledModule } from './readModules.mts';

export interface Part {
  owner: string;
  size: number;
}

const DOMAIN_FLOOR = floorOf('src/ulvet');

/** The size of each library and each room within some modules, in characters, the largest first. */
export function listContents(modules: readonly BundledModule[]): Part[] {
  const sizes = new Map<string, number>();
  for (const { owner, size } of modules) sizes.set(owner, (sizes.get(owner) ?? 0) + size);
  return [...sizes]
    .map(([owner, size]) => ({ owner, size }))
    .toSorted((one, other) => other.size - one.size);
}

function reach(modules: ReadonlyMap<number, BundledModule>, without?: string): Set<number> {
  // The first module is the entry.
  const reached = new Set([0]);
  for (const id of reached) {
    for (const imported of modules.get(id)?.imports ?? []) {
      if (modules.get(imported)?.owner !== without) reached.add(imported);
    }
  }
  return reached;
}

/**
 * The modules that the bundle would lose with each domain, including those that only this domain
 * imports.
 */
export function listWhatDomainsAdd(all: readonly BundledModule[]): (Part & { brings: Part[] })[] {
  const modules = new Map(all.map((module) => [module.id, module]));
  const inBundle = reach(modules);
  const domains = [...new Set(all.map(({ owner }) => owner))].filter(
    (owner) => owner.startsWith('src/') && floorOf(owner) === DOMAIN_FLOOR,
  );

  return domains
    .map((owner) => {
      const rest = reach(modules, owner);
      const parts = listContents(all.filter(({ id }) => inBundle.has(id) && !rest.has(id)));
      return {
        owner,
        size: parts.reduce((sum, { size }) => sum + size, 0),
        brings: parts.filter((part) => part.owner !== owner),
      };
    })
    .toSorted((one, other) => other.size - one.size);
}
