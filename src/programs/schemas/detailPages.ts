import * as v from 'valibot';

import { CollectionType, Domain, PageStatus } from '#platform/catalog';
import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';
import type {
  ActivitySessionDetailPage as ActivitySessionDetailPageRecord,
  CameraWorkoutDetailPage as CameraWorkoutDetailPageRecord,
  CatalogIngredient,
  IngredientCategory as IngredientCategoryRecord,
  InstructionSection,
  MediaItem,
  Nutrient as NutrientRecord,
  ProgramDetailComponents as ProgramDetailComponentsRecord,
  RecipeDetailPage as RecipeDetailPageRecord,
  RecipeSubsection as RecipeSubsectionRecord,
  WorkoutDetailPage as WorkoutDetailPageRecord,
} from '#programs/base';

import {
  Duration,
  Id,
  MediaAssets,
  OptionalText,
  Playlists,
  Provider,
  Reminder,
  Tag,
  Text,
} from './content';

const ofEveryPage = {
  /** The page needn't name its content, as the caller knows it. */
  contentIdentifier: v.fallback(v.object({ contentId: Text, revisionId: Text }), {
    contentId: '',
    revisionId: '',
  }),
  contentTitle: Text,
  contentImage: ifReadable(Id),
  description: Text,
  duration: ifReadable(Duration),
  provider: ifReadable(Provider),
  pageStatus: v.fallback(v.enum(PageStatus), PageStatus.None),
  customerTriggeredAction: ifReadable(v.object({ label: v.string(), intent: v.string() })),
  associationId: ifReadable(Id),
};

const Tags = ifReadable(readableItemsOf('tags', Tag));

export const ProgramDetailComponents = v.object({
  ...ofEveryPage,
  domainId: v.fallback(v.enum(Domain), Domain.FEATURED),
  detailPageTitle: OptionalText,
  adherenceCollectionType: v.enum(CollectionType),
  adherencePrompt: Text,
  adherenceReminder: ifReadable(Reminder),
  additionalInfo: OptionalText,
  belowFoldHeader: OptionalText,
  belowFoldMarkdown: OptionalText,
  informationalMediaAssets: v.fallback(
    readableItemsOf(
      'media items',
      v.object({
        assets: MediaAssets,
        metadata: ifReadable(v.object({ title: OptionalText })),
      } satisfies FieldsOf<MediaItem>),
    ),
    [],
  ),
  dailyMediaAssets: ifReadable(Playlists),
  segmentMediaAssets: ifReadable(Playlists),
  primaryTag: ifReadable(Tag),
  additionalTagList: Tags,
} satisfies FieldsOf<ProgramDetailComponentsRecord>);

export const WorkoutDetailPage = v.object({
  ...ofEveryPage,
  belowFoldMarkdown: OptionalText,
  activityType: OptionalText,
  mediaPlaylists: v.fallback(Playlists, []),
  additionalTagList: Tags,
} satisfies FieldsOf<WorkoutDetailPageRecord>);

/** The page of a camera workout. The camera workouts read their own part. */
export const CameraWorkoutDetailPage = v.object({
  ...WorkoutDetailPage.entries,
  contentMetadata: v.unknown(),
} satisfies FieldsOf<CameraWorkoutDetailPageRecord>);

const Nutrient = v.object({
  displayName: v.string(),
  quantity: ifReadable(v.number()),
  unit: v.string(),
  dailyValue: ifReadable(v.number()),
} satisfies FieldsOf<NutrientRecord>);

const Nutrients = readableItemsOf('nutrients', Nutrient);

const IngredientCategory = v.object({
  title: OptionalText,
  ingredientItems: readableItemsOf(
    'ingredients',
    v.object({
      ingredient: OptionalText,
      ingredientQuantity: OptionalText,
      ingredientMeasurement: OptionalText,
      ingredientText: v.string(),
    } satisfies FieldsOf<CatalogIngredient>),
  ),
} satisfies FieldsOf<IngredientCategoryRecord>);

const IngredientCategories = readableItemsOf('ingredient categories', IngredientCategory);

const NutritionFact = v.variant('component', [
  v.object({ component: v.literal('NutritionTitle'), text: v.string() }),
  v.object({
    component: v.literal('NutritionHeader'),
    displayType: v.picklist(['ServingsHeader', 'CaloriesHeader']),
    label: v.string(),
    value: v.string(),
  }),
  v.object({
    component: v.literal('NutrientsList'),
    displayType: v.picklist(['NutrientsTier1', 'NutrientsTier2']),
    nutrients: Nutrients,
  }),
]);

const RecipeSubsection: v.GenericSchema<unknown, RecipeSubsectionRecord> = v.object({
  displayType: v.picklist([
    'InstructionList',
    'InstructionSubList',
    'IngredientList',
    'IngredientSubList',
  ]),
  title: OptionalText,
  items: readableItemsOf(
    "items of a recipe's section",
    v.variant('component', [
      v.object({ component: v.literal('String'), content: v.string() }),
      v.object({
        component: v.literal('ListSubsection'),
        content: v.lazy(() => RecipeSubsection),
      }),
    ]),
  ),
} satisfies FieldsOf<RecipeSubsectionRecord>);

const RecipeSection = v.variant('component', [
  v.object({ component: v.literal('ListSubsection'), content: RecipeSubsection }),
  v.object({
    component: v.literal('NutritionFacts'),
    content: v.object({ elements: readableItemsOf('nutrition facts', NutritionFact) }),
  }),
]);

export const RecipeDetailPage = v.object({
  ...ofEveryPage,
  servings: ifReadable(v.number()),
  macronutrientList: v.fallback(Nutrients, []),
  ingredientSection: ifReadable(
    v.object({ title: Text, ingredientCategories: IngredientCategories }),
  ),
  instructionSection: ifReadable(
    v.object({
      title: Text,
      instructions: readableItemsOf(
        'instructions',
        v.object({ title: v.string(), text: OptionalText }),
      ),
    } satisfies FieldsOf<InstructionSection>),
  ),
  sectionList: v.fallback(readableItemsOf("recipe's sections", RecipeSection), []),
  ingredientList: v.fallback(v.object({ ingredientCategories: IngredientCategories }), {
    ingredientCategories: [],
  }),
} satisfies FieldsOf<RecipeDetailPageRecord>);

export const ActivitySessionDetailPage = v.object({
  contentTitle: OptionalText,
  contentType: OptionalText,
  contentImage: ifReadable(Id),
  provider: ifReadable(Provider),
} satisfies FieldsOf<ActivitySessionDetailPageRecord>);
