import { placeholderManifest } from '#core/manifest';

export const notificationsManifest = placeholderManifest('Notifications');
