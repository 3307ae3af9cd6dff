import { type ComponentType, lazy } from 'react';

const files = import.meta.glob<{ default: ComponentType }>('./rooms/*.tsx');

/**
 * The rooms by the names of their files in `rooms/`. Each is loaded only when it is shown, so a
 * broken one affects no other.
 */
export const galleryRooms = new Map(
  Object.entries(files).map(([path, load]) => [
    path.slice('./rooms/'.length, -'.tsx'.length),
    lazy(load),
  ]),
);

export function titleOf(room: string): string {
  return room.replaceAll('-', ' ').replace(/^./, (first) => first.toUpperCase());
}
