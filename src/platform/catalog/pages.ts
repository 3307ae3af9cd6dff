import type { MemberOf } from './MemberOf';

const BrowsePageItemType = {
  Carousel: 'Carousel',
} as const;
type BrowsePageItemType = MemberOf<typeof BrowsePageItemType>;

const CarouselContentType = {
  Brand: 'Brand',
  Domain: 'Domain',
  Custom: 'Custom',
} as const;
type CarouselContentType = MemberOf<typeof CarouselContentType>;

const CatalogPage = {
  Browse: 'Browse',
  Home: 'Home',
} as const;
type CatalogPage = MemberOf<typeof CatalogPage>;

const CatalogPageVersion = {
  _1: '1',
  _2: '2',
} as const;
type CatalogPageVersion = MemberOf<typeof CatalogPageVersion>;

const BrowsePageLayoutType = {
  List: 'List',
  Carousel: 'Carousel',
} as const;
type BrowsePageLayoutType = MemberOf<typeof BrowsePageLayoutType>;

export const FilterButtonSize = {
  Small: 'Small',
  Medium: 'Medium',
  Large: 'Large',
} as const;
export type FilterButtonSize = MemberOf<typeof FilterButtonSize>;
