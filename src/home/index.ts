// Only `app/` imports this file: its tabs begin with these screens. Other rooms use the rooms
// inside this folder.
import { loadWhenShown } from '#core/manifest';

export const HomePage = loadWhenShown(() => import('./FeedScreen'));
export const DomainHubPage = loadWhenShown(() => import('./HubScreen'));
