import { loadWhenShown, type PageTable } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    ProfilePage: undefined;
  }
}

export const profilePages = {
  ProfilePage: { screen: loadWhenShown(() => import('./page/ProfilePage')) },
} satisfies PageTable;
