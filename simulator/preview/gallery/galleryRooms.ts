import { type ComponentType, lazy } from 'react';

const files = import.meta.glob<{ default: ComponentType }>('./rooms/*.tsx');

/** Every file in `rooms/`, by its name. Each is loaded when it is shown, so it breaks no other. */
export const galleryRooms = new Map(
  Object.entries(files).map(([path, load]) => [
    path.slice('./rooms/'.length, -'.tsx'.length),
    lazy(load),
  ]),
);

export function titleOf(room: string): string {
  return room.replaceAll('-', ' ').replace(/^./, (first) => first.toUpperCase());
}
