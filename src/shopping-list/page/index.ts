import { loadWhenShown } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    GroceryListPage: undefined;

    GroceryListDebugPages: undefined;
  }
}

// The nutrition domain's manifest loads this file at every start.

export const shoppingListPages = {
  GroceryListPage: { screen: loadWhenShown(() => import('./GroceryListPage')) },
};

export const shoppingListDebugPages = {
  GroceryListDebugPages: {
    screen: loadWhenShown(() => import('./developer/GroceryListDebugPages')),
  },
};
