import type { PageName, PageParams } from '../pages/PageParams';
import type { LinkQuery } from './parseLink';

type LinkArguments<Params> =
  | { argumentTypes?: Readonly<Record<string, 'required' | 'optional'>>; argumentParser?: never }
  /** Answering `undefined` refuses the link. */
  | { argumentParser: (query: LinkQuery) => Params | undefined; argumentTypes?: never };

export type DeepLinkEntry = {
  /** The routes to walk through, the outermost first: a tab, then a page. */
  navigationScreens: readonly string[];
} & LinkArguments<object>;

/** What HTTPS links may open, by page path: "data/sleep". */
export type DeepLinkMap = Readonly<Record<string, DeepLinkEntry>>;

/** An entry whose page is declared, and whose parser gives what that page takes. */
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

/** As with pages, a later table's entry replaces an earlier one. */
export function mergeDeepLinkMaps(...maps: DeepLinkMap[]): DeepLinkMap {
  return Object.fromEntries(maps.flatMap((map) => Object.entries(map)));
}
