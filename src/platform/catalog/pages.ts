import type { MemberOf } from './MemberOf';

export const BrowsePageItemType = {
  Carousel: 'Carousel',
} as const;
export type BrowsePageItemType = MemberOf<typeof BrowsePageItemType>;

export const CarouselContentType = {
  Brand: 'Brand',
  Domain: 'Domain',
  Custom: 'Custom',
} as const;
export type CarouselContentType = MemberOf<typeof CarouselContentType>;

export const CatalogPage = {
  Browse: 'Browse',
  Home: 'Home',
} as const;
export type CatalogPage = MemberOf<typeof CatalogPage>;

export const CatalogPageVersion = {
  _1: '1',
  _2: '2',
} as const;
export type CatalogPageVersion = MemberOf<typeof CatalogPageVersion>;

export const BrowsePageLayoutType = {
  List: 'List',
  Carousel: 'Carousel',
} as const;
export type BrowsePageLayoutType = MemberOf<typeof BrowsePageLayoutType>;

export const FilterButtonSize = {
  Small: 'Small',
  Medium: 'Medium',
  Large: 'Large',
} as const;
export type FilterButtonSize = MemberOf<typeof FilterButtonSize>;
