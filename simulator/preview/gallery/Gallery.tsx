/*
 * Shows either the list of rooms or the examples of one room, inside the providers that the
 * components need. The address gives the first room, and each later choice goes to both the
 * address and the state.
 */
import { createElement, Suspense, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { RivuzeStoreProvider } from '#core/store';
import { RivuzeToastContextProvider } from '#ui/toasts';

import { getGalleryRoom, setGalleryRoom } from '../galleryAddress';
import { GalleryPage } from './GalleryPage';
import { galleryRooms, titleOf } from './galleryRooms';
import { RoomList } from './RoomList';

/** The gallery, with all contexts that the kit's components expect. */
export function Gallery() {
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="dark-content" />
      <RivuzeToastContextProvider>
        <RivuzeStoreProvider>
          <ChosenRoom />
        </RivuzeStoreProvider>
      </RivuzeToastContextProvider>
    </SafeAreaProvider>
  );
}

function ChosenRoom() {
  const [room, setRoom] = useState(getGalleryRoom() ?? '');
  // Undefined for the empty name, which stands for the list, and for a name that no room has. Both
  // lead to the list.
  const examples = galleryRooms.get(room);

  function open(next: string) {
    // Only the state makes React render again, so setting the address alone would leave the old
    // room on screen.
    setGalleryRoom(next);
    setRoom(next);
  }

  if (!examples) {
    return (
      <GalleryPage title="The kit">
        <RoomList onOpen={open} />
      </GalleryPage>
    );
  }

  return (
    <Suspense>
      <GalleryPage title={titleOf(room)} onBack={() => open('')}>
        {createElement(examples)}
      </GalleryPage>
    </Suspense>
  );
}
