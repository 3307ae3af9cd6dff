/*
 * Draws one pressable row for each gallery room, in the order of the map's keys, and reports the
 * pressed room to its caller. It keeps no state and opens nothing itself.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { galleryRooms, titleOf } from './galleryRooms';

/**
 * onOpen gets the raw key, such as 'bedside-pictures', while the row and its label show 'Bedside
 * pictures'. The key has to stay unchanged, as galleryRooms is looked up by it.
 */
export function RoomList({ onOpen }: { onOpen: (room: string) => void }) {
  return [...galleryRooms.keys()].map((room) => (
    <Pressable
      key={room}
      role="button"
      aria-label={titleOf(room)}
      onPress={() => onOpen(room)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View style={styles.row}>
        <RivuzeText style={rivuzeFontsV2.medium}>{titleOf(room)}</RivuzeText>
        <RivuzeText style={styles.face}>#ui/{room}</RivuzeText>
      </View>
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  face: { ...rivuzeFontsV2.graphSmall, color: rivuzeColorsV2.secondaryText },
});
