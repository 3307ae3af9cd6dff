import type {
  CollectionType,
  ContentType,
  Domain,
  FilterButtonSize,
  PageStatus,
} from '#platform/catalog';

import type {
  ContentDuration,
  ContentProvider,
  FilterParam,
  MediaPlaylist,
  NavigationTag,
} from './records';

// The catalog's pages. Pictures and films are named by their asset ids.

/** One content on a card. */
export interface CatalogCard {
  contentId: string;
  revisionId: string;
  contentType: ContentType;
  domainId: Domain;
  title: string;
  /** Short texts, such as a level or a kind. */
  subTitle: string[];
  image?: string;
  brandLogo?: string;
  provider?: string;
  duration?: ContentDuration;
  badge?: PageStatus;
  /** Names the entry in the person's saved list. Without it, the content isn't there. */
  associationId?: string;
}

export interface CatalogCarousel {
  header?: string;
  title: string;
  subtitle?: string;
  cards: CatalogCard[];
}

export type BrowsePageItems =
  | { layoutType: 'List'; cards: CatalogCard[] }
  | { layoutType: 'Carousel'; carousels: CatalogCarousel[] };

export interface FilterButtonItem {
  /** "ALL" selects all others. */
  id: string;
  displayLabel: string;
  selected: boolean;
  disabled: boolean;
  imageUrl?: string;
}

export interface FilterButtons {
  /** The type of the filter parameters that its buttons stand for; a button's id is their value. */
  category: string;
  buttons: FilterButtonItem[];
  buttonSizeOverride?: FilterButtonSize;
}

export interface FilterAccordionItem {
  title: string;
  /** What it shows while it's closed. */
  peekTextOverride?: string;
  isExpanded: boolean;
  buttonList: FilterButtons;
}

/** With accordions or with one list of buttons. */
export interface FilterNodeItem {
  title: string;
  accordions?: FilterAccordionItem[];
  buttonList?: FilterButtons;
}

export interface FilterConfig {
  domainId: Domain;
  title: string;
  filterNodes: FilterNodeItem[];
  totalResults: number;
}

export interface FilterSection {
  type: string;
  values: { value: string; selected: boolean }[];
}

/** The filters of one domain, where a page has no `FilterConfig`. */
export interface FilterWidget {
  domainId: Domain;
  filterSections: FilterSection[];
  impactFilters: (FilterParam & { text: string; selected: boolean })[];
  text: string;
}

/** One page of what can be browsed, for one set of filters. */
export interface BrowsePage {
  browsePageItems: BrowsePageItems;
  /** Asks for the next page of the same filters. The last page has none. */
  paginationToken?: string;
  /** The gates that the page was made for: whether each is open, by its name. */
  featureGates?: Record<string, boolean>;
  filterConfig?: FilterConfig;
  domainsFilterWidget?: FilterWidget[];
}

export interface SavedListPage {
  cards: CatalogCard[];
}

/** What all detail pages have. */
export interface DetailPage {
  contentIdentifier: { contentId: string; revisionId: string };
  contentTitle: string;
  contentImage?: string;
  /** In Markdown. */
  description: string;
  duration?: ContentDuration;
  provider?: ContentProvider;
  pageStatus: PageStatus;
  /** The page's button. */
  customerTriggeredAction?: { label: string; intent: string };
  associationId?: string;
}

/** One thing to look at or to listen to, in as many forms as there are. */
export interface MediaItem {
  assets: MediaPlaylist['assets'];
  metadata?: { title?: string };
}

/** A program, before and while it's followed. */
export interface ProgramDetailComponents extends DetailPage {
  domainId: Domain;
  detailPageTitle?: string;
  adherenceCollectionType: CollectionType;
  adherencePrompt: string;
  adherenceReminder?: { notificationText: string; defaultHour: number; defaultMinute: number };
  additionalInfo?: string;
  belowFoldHeader?: string;
  belowFoldMarkdown?: string;
  informationalMediaAssets: MediaItem[];
  dailyMediaAssets?: MediaPlaylist[];
  segmentMediaAssets?: MediaPlaylist[];
  primaryTag?: NavigationTag;
  additionalTagList?: NavigationTag[];
}

export interface WorkoutDetailPage extends DetailPage {
  /** In Markdown: the workout's text. */
  belowFoldMarkdown?: string;
  /** The activity as which a session counts: "Yoga". */
  activityType?: string;
  mediaPlaylists: MediaPlaylist[];
  additionalTagList?: NavigationTag[];
}

/** A workout before the camera. */
export interface CameraWorkoutDetailPage extends WorkoutDetailPage {
  /** The workout itself, as `AiwIngressPage` takes it. */
  contentMetadata: unknown;
}

export interface CatalogIngredient {
  /** Its name alone. */
  ingredient?: string;
  ingredientQuantity?: string;
  /** The key of its unit: "GRAM". */
  ingredientMeasurement?: string;
  /** All of it, as people say it. */
  ingredientText: string;
}

export interface IngredientCategory {
  title?: string;
  ingredientItems: CatalogIngredient[];
}

export interface IngredientSection {
  title: string;
  ingredientCategories: IngredientCategory[];
}

export interface InstructionSection {
  title: string;
  instructions: { title: string; text?: string }[];
}

export interface Nutrient {
  displayName: string;
  quantity?: number;
  /** One of `NutrientUnit`. */
  unit: string;
  /** In percent of what a day needs. */
  dailyValue?: number;
}

export type NutritionFactsItem =
  | { component: 'NutritionTitle'; text: string }
  | {
      component: 'NutritionHeader';
      displayType: 'ServingsHeader' | 'CaloriesHeader';
      label: string;
      value: string;
    }
  | {
      component: 'NutrientsList';
      displayType: 'NutrientsTier1' | 'NutrientsTier2';
      nutrients: Nutrient[];
    };

export interface RecipeSubsection {
  displayType: 'InstructionList' | 'InstructionSubList' | 'IngredientList' | 'IngredientSubList';
  title?: string;
  items: (
    | { component: 'String'; content: string }
    | { component: 'ListSubsection'; content: RecipeSubsection }
  )[];
}

export type RecipeSectionItem =
  | { component: 'ListSubsection'; content: RecipeSubsection }
  | { component: 'NutritionFacts'; content: { elements: NutritionFactsItem[] } };

export interface RecipeDetailPage extends DetailPage {
  servings?: number;
  macronutrientList: Nutrient[];
  ingredientSection?: IngredientSection;
  instructionSection?: InstructionSection;
  sectionList: RecipeSectionItem[];
  /** As the shopping list takes them. */
  ingredientList: { ingredientCategories: IngredientCategory[] };
}

/** What the page of an activity session shows of its workout. */
export interface ActivitySessionDetailPage {
  contentTitle?: string;
  /** "AI_WORKOUT", "CHECK_IN_WORKOUT" or another. */
  contentType?: string;
  contentImage?: string;
  provider?: ContentProvider;
}
