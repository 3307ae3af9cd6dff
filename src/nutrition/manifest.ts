import type { DateTime } from 'luxon';

import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';
import type { MealComponentView } from '#nutrition/client';
import type { FilterParam } from '#programs/base';
import { shoppingListDebugPages, shoppingListPages } from '#shopping-list/page';
import type { WebViewPageParams } from '#ui/pages';

import { myTeamActionCreators } from './actions';
import { myTeamReducer, shouldHandleAction } from './store';

interface RecipePageParams {
  /** The filters that the recipes must match. The person's allergies count in any case. */
  preferenceFilters?: readonly FilterParam[];
  /** The day that is being planned. The server's cards give it as text. */
  preselectedDate?: DateTime | string;
  allergies?: readonly FilterParam[];
}

declare module '#core/navigation' {
  interface PageParams {
    MealPlanPage: undefined;
    EditMenuPage: {
      mealComponents: readonly MealComponentView[];
      /** The addresses of pictures by their asset ids. */
      imageSrcMap: ReadonlyMap<string, string>;
      isInCurrentWeek: boolean;
      startTime: DateTime;
      endTime: DateTime;
    };
    QuickAddPage: RecipePageParams | undefined;
    /** Recipe lists by category. */
    BrowseNodesPage: RecipePageParams | undefined;
    NutritionRecipesBrowsePage:
      | (Omit<RecipePageParams, 'allergies'> & { subtitle?: string })
      | undefined;
    RivuzeNutritionVideoPlayer: {
      videoUrl?: string;
      videoName?: string;
      assetId?: string;
      mediaId?: string;
      autoPlay?: boolean;
    };
    RivuzeNutritionWebView: WebViewPageParams;

    // These pages are for developers.
    NutritionDebugPages: undefined;
    NutritionComponentDebugPages: undefined;
    ToastDebugPage: undefined;
  }
}

// Nutrition's manifest. This file runs at every start, so whatever draws or fetches is loaded only
// when it is needed.
export const nutritionManifest = {
  name: 'Nutrition',
  pages: {
    MealPlanPage: {
      screen: loadWhenShown(() => import('./meal-planner/page/MealPlannerPage')),
      deepLinkEnabled: true,
    },
    EditMenuPage: { screen: loadWhenShown(() => import('./meal-planner/page/EditMenuPage')) },
    QuickAddPage: { screen: loadWhenShown(() => import('./browse/pages/QuickAddPage')) },
    BrowseNodesPage: { screen: loadWhenShown(() => import('./browse/pages/BrowseNodesPage')) },
    NutritionRecipesBrowsePage: {
      screen: loadWhenShown(() => import('./browse/pages/NutritionRecipesBrowsePage')),
    },
    RivuzeNutritionVideoPlayer: {
      screen: loadWhenShown(() => import('./meal-planner/first-run/FtueVideoLauncherPage')),
      coversTabs: true,
    },
    RivuzeNutritionWebView: {
      screen: loadWhenShown(async () => ({
        default: (await import('#ui/pages')).RivuzeCorvaneCSWebView,
      })),
    },
    ...shoppingListPages,
  },
  debugPages: {
    NutritionDebugPages: { screen: loadWhenShown(() => import('./developer/NutritionDebugPages')) },
    NutritionComponentDebugPages: {
      screen: loadWhenShown(() => import('./developer/NutritionComponentDebugPages')),
    },
    ToastDebugPage: { screen: loadWhenShown(() => import('./developer/ToastDebugPage')) },
    ...shoppingListDebugPages,
  },
  store: {
    domainFieldName: 'nutritionDomain',
    reducer: myTeamReducer,
    actionCreators: myTeamActionCreators,
    shouldHandleAction,
  },
  homePageUpdateListener: lazyListener('Nutrition', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Nutrition', () => import('./feed/hub/listener')),

  async initialize() {
    await afterFirstFigures();
    (await import('#shopping-list')).startShoppingList();
  },
  // Nutrition has nothing to delete on a sign-out: its stored data belongs to a person, and waits
  // for them.
  lifecycleHandler: {
    async onMainExperience() {
      await afterFirstFigures();
      await (await import('./offerFirstMenu')).offerFirstMenu();
    },
    onNewDay: async () => (await import('./offerFirstMenu')).offerFirstMenu(),
  },
  async onAppDataDeletionRequested(scope) {
    if (scope !== 'All') return;
    const [{ deleteNutritionData }, { deleteShoppingListData }] = await Promise.all([
      import('#nutrition/client'),
      import('#shopping-list'),
    ]);
    deleteNutritionData();
    await deleteShoppingListData();
  },
} satisfies DomainManifest;
