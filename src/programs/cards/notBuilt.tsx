// Not built yet: each component gets a file of its own, and this one goes.

import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { ContentType, Domain, PageStatus } from '#platform/catalog';
import type {
  CatalogCarousel,
  ContentCardData,
  FilterParam,
  FilterSet,
  UserExperimentWrapper,
  WorkoutEventCallbacks,
} from '#programs/base';

export const imageSizes = {
  small: { height: 54, width: 54 },
  base: { height: 114, width: 114 },
  large: { height: 200, width: 200 },
} as const;

interface ContentCardProps {
  cardData: ContentCardData;
  /** The page or widget that shows it. */
  embeddedPageName: string;
  /** In its row of cards, instead of a list. */
  isCarousel?: boolean;
  width?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  hideBookmark?: boolean;
  /** In place of the content's page. */
  onPress?: (card: ContentCardData) => void;
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}
export const ContentCard = (_props: ContentCardProps): ReactNode => null;

interface DenseContentCardProps {
  cardData: ContentCardData;
  embeddedPageName: string;
  onPress?: (card: ContentCardData) => void;
}
export const DenseContentCard = (_props: DenseContentCardProps): ReactNode => null;
export const DenseContentCardSkeleton = (): ReactNode => null;

interface ContentCardSkeletonProps {
  isCarousel?: boolean;
  width?: number;
  testID?: string;
}
export const ContentCardSkeleton = (_props: ContentCardSkeletonProps): ReactNode => null;

interface BookmarkBrowseCardProps {
  contentId: string;
  contentVersionId: string;
  contentType: ContentType;
  /** The page that shows it, for analytics. */
  pageId: string;
}
/** Saves a content, or takes it off the saved list. */
export const BookmarkBrowseCard = (_props: BookmarkBrowseCardProps): ReactNode => null;

interface ExperimentMetadataLabelProps {
  contentType: ContentType;
  leftMetadata?: string;
  middleMetadata?: string;
  rightMetadata?: string;
}
export const ExperimentMetadataLabel = (_props: ExperimentMetadataLabelProps): ReactNode => null;

interface CustomCarouselProps {
  cardsData: readonly ContentCardData[];
  title?: string;
  header?: string;
  subtitle?: string;
  embeddedPageName: string;
  logContentInView?: (card: ContentCardData, isFirstView: boolean, index: number) => void;
  carouselCardOnPressOverride?: (card: ContentCardData) => void;
  carouselCardOnPressAdditionalAction?: (card: ContentCardData) => void;
  headerStyleOverride?: StyleProp<ViewStyle>;
  titleTextStyleOverride?: StyleProp<TextStyle>;
  carouselStyleOverride?: StyleProp<ViewStyle>;
}
/** Cards that its caller has. */
export const CustomCarousel = (_props: CustomCarouselProps): ReactNode => null;

interface ContentCarouselProps {
  contentDomains: readonly Domain[];
  contentTypes: readonly ContentType[];
  filterParams?: FilterSet;
  /** Both for analytics. */
  carouselLocation: string;
  carouselName: string;
  title?: CatalogCarousel['title'];
  hideCarouselCardBookmarks?: boolean;
  contentContainerStyleOverride?: StyleProp<ViewStyle>;
  noBottomMargin?: boolean;
  carouselCardOnPressOverride?: (card: ContentCardData) => void;
  carouselCardOnPressAdditionalAction?: (card: ContentCardData) => void;
}
/** Loads the catalog's contents of these kinds. */
export const ContentCarousel = (_props: ContentCarouselProps): ReactNode => null;

interface RelatedLabsCarouselProps {
  domains: readonly Domain[];
  selectedFilter?: FilterParam;
  impactStatements?: readonly string[];
  customFilters?: FilterSet;
  header?: ReactElement;
  carouselKey?: string;
  embeddedPageName?: string;
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}
/** What the slice holds of related contents, and further pages of it. */
export const RelatedLabsCarousel = (_props: RelatedLabsCarouselProps): ReactNode => null;

interface RelatedLabsWidgetProps {
  domains: readonly Domain[];
  embeddedPageName?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}
/** Loads them, too. */
export const RelatedLabsWidget = (_props: RelatedLabsWidgetProps): ReactNode => null;

interface ProgramResultsCardProps {
  userExperiment: UserExperimentWrapper;
}
/** One time that a program was followed to its end. It opens its results. */
export const ProgramResultsCard = (_props: ProgramResultsCardProps): ReactNode => null;

interface ImpactFilterListProps {
  impactFilters: readonly (FilterParam & { text: string; selected: boolean })[];
  onFilterPress: (filter: FilterParam) => void;
}
export const ImpactFilterList = (_props: ImpactFilterListProps): ReactNode => null;

interface ProviderLogoProps {
  imageSrc?: string;
  imageSize?: number;
}
export const ProviderLogo = (_props: ProviderLogoProps): ReactNode => null;

interface NumberWithStickerProps {
  count: number;
  size: number;
  badgeColor: 'green' | 'blue';
  countStyles?: StyleProp<TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
}
export const NumberWithSticker = (_props: NumberWithStickerProps): ReactNode => null;

interface DomainIconProps {
  domain: Domain;
  width: number;
  height: number;
}
export const DomainIcon = (_props: DomainIconProps): ReactNode => null;

interface TagProps {
  status?: PageStatus;
  text?: string;
  onPress?: (text: string) => void;
  styleOverride?: StyleProp<ViewStyle>;
}
/** "New", "Completed", or a term. */
export const Tag = (_props: TagProps): ReactNode => null;
