// The address of the page around the frame holds the choice (`?gallery=buttons`), so a restart, a
// reload and a link show the same. `parent` is that page both for itself and for the frame.

/** A room's name, "" for the list of rooms, or nothing if the phone runs the application. */
export function getGalleryRoom(): string | undefined {
  return new URLSearchParams(parent.location.search).get('gallery') ?? undefined;
}

export function setGalleryRoom(room: string | undefined): void {
  const address = new URL(parent.location.href);
  if (room === undefined) address.searchParams.delete('gallery');
  else address.searchParams.set('gallery', room);
  parent.history.replaceState(null, '', address);
}
