import type { PageName, PageParams } from '../pages/PageParams';
import type { LinkQuery } from './parseLink';

type LinkArguments<Params> =
  | { argumentTypes?: Readonly<Record<string, 'required' | 'optional'>>; argumentParser?: never }
  /** Reads the page's parameters from the query. `undefined` refuses the link. */
  | { argumentParser: (query: LinkQuery) => Params | undefined; argumentTypes?: never };

export type DeepLinkEntry = {
  /** The routes that lead to the page, the outermost first: a tab, then a page. */
  navigationScreens: readonly string[];
} & LinkArguments<object>;

/** The pages that HTTPS links may open, by their path: "data/sleep". */
export type DeepLinkMap = Readonly<Record<string, DeepLinkEntry>>;

/** An entry for a declared page, whose parser returns that page's parameters. */
type DeclaredEntry = {
  [Name in PageName]: { navigationScreens: readonly [...string[], Name] } & LinkArguments<
    PageParams[Name]
  >;
}[PageName];

declare module '#core/manifest' {
  interface DomainManifest {
    deepLinkMap?: Readonly<Record<string, DeclaredEntry>>;
  }
}

/** Combines tables of links. As with pages, a later entry replaces an earlier one. */
export function mergeDeepLinkMaps(...maps: DeepLinkMap[]): DeepLinkMap {
  return Object.fromEntries(maps.flatMap((map) => Object.entries(map)));
}
