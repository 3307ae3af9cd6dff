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

// Pages of the catalog. Pictures and films are named by their asset ids.

/** A card for one content. */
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
  /** The id of the entry in the person's saved list. Undefined if the content isn't saved. */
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
  /** The button's id. "ALL" selects all others. */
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
  /** The text that shows while the list is closed. */
  peekTextOverride?: string;
  isExpanded: boolean;
  buttonList: FilterButtons;
}

/** A group of filters, with accordions or with one list of buttons. */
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

/** The filters of one domain, on a page without a `FilterConfig`. */
export interface FilterWidget {
  domainId: Domain;
  filterSections: FilterSection[];
  impactFilters: (FilterParam & { text: string; selected: boolean })[];
  text: string;
}

/** A page of the catalog's contents for one set of filters. */
export interface BrowsePage {
  browsePageItems: BrowsePageItems;
  /** The token with which to ask for the next page of the same filters. The last page has none. */
  paginationToken?: string;
  /** Feature gates for which the page was made, and whether each was open. */
  featureGates?: Record<string, boolean>;
  filterConfig?: FilterConfig;
  domainsFilterWidget?: FilterWidget[];
}

export interface SavedListPage {
  cards: CatalogCard[];
}

/** The fields that all detail pages have. */
export interface DetailPage {
  contentIdentifier: { contentId: string; revisionId: string };
  contentTitle: string;
  contentImage?: string;
  /** The text in Markdown. */
  description: string;
  duration?: ContentDuration;
  provider?: ContentProvider;
  pageStatus: PageStatus;
  /** The main button of the page. */
  customerTriggeredAction?: { label: string; intent: string };
  associationId?: string;
}

/** One thing to watch or listen to, in all its forms. */
export interface MediaItem {
  assets: MediaPlaylist['assets'];
  metadata?: { title?: string };
}

/** The page of a program, before and while it's followed. */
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
  /** The workout's text, in Markdown. */
  belowFoldMarkdown?: string;
  /** The kind of activity as which a session counts, such as "Yoga". */
  activityType?: string;
  mediaPlaylists: MediaPlaylist[];
  additionalTagList?: NavigationTag[];
}

/** A workout in front of the camera. */
export interface CameraWorkoutDetailPage extends WorkoutDetailPage {
  /** The workout itself, in the form that `AiwIngressPage` needs. */
  contentMetadata: unknown;
}

export interface CatalogIngredient {
  /** The ingredient's name, without its amount. */
  ingredient?: string;
  ingredientQuantity?: string;
  /** The key of the ingredient's unit, such as "GRAM". */
  ingredientMeasurement?: string;
  /** The ingredient with its amount, as people say it. */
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
  /** The unit, which is one of `NutrientUnit`. */
  unit: string;
  /** The share of what people need in a day, in percent. */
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
  /** The ingredients, in the form that the shopping list needs. */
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
