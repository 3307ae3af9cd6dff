import { loadWhenShown } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    GroceryListPage: undefined;

    // For developers.
    GroceryListDebugPages: undefined;
  }
}

// For the nutrition domain's manifest, which runs at every start.

export const shoppingListPages = {
  GroceryListPage: { screen: loadWhenShown(() => import('./GroceryListPage')) },
};

export const shoppingListDebugPages = {
  GroceryListDebugPages: {
    screen: loadWhenShown(() => import('./developer/GroceryListDebugPages')),
  },
};
