import type { DomainManifest, PageEntry, PageTable } from '#core/manifest';

import type { allManifests } from '../registry';

export type ManifestKey = keyof typeof allManifests;

/** The manifests of the registry, or of a test. */
export type Manifests = Partial<Record<ManifestKey, DomainManifest>>;

/** Combines tables of pages. A later page replaces an earlier one of the same name. */
export function mergePages(tables: readonly (PageTable | undefined)[]): PageTable {
  return Object.fromEntries(tables.flatMap((table = {}) => Object.entries(table)));
}

export function pagesOf(manifests: Manifests, keys: readonly ManifestKey[]): PageTable {
  return mergePages(keys.map((key) => manifests[key]?.pages));
}

export function filterPages(
  pages: PageTable,
  isKept: (name: string, page: PageEntry) => boolean,
): PageTable {
  return Object.fromEntries(Object.entries(pages).filter(([name, page]) => isKept(name, page)));
}

/** Finds a page that the application needs. Throws if it's missing. */
export function requirePage(manifests: Manifests, key: ManifestKey, name: string): PageEntry {
  const page = manifests[key]?.pages[name];
  if (!page) throw new Error(`${key} has no page "${name}".`);
  return page;
}
