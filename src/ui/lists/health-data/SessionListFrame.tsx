import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { capitals, rivuzeColors, rivuzeFonts } from '#ui/tokens';

import { RivuzeListHeader } from '../rows/RivuzeListHeader';

/** The gray background of both session lists, with a header if there is a title. */
export function SessionListFrame({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={sessionListStyles.topContainer}>
      {!!title && (
        <RivuzeListHeader
          title={title}
          style={sessionListStyles.headerContainer}
          titleStyle={sessionListStyles.headerTitle}
        />
      )}
      {children}
    </View>
  );
}

export const sessionListStyles = StyleSheet.create({
  topContainer: { backgroundColor: rivuzeColors.core100 },
  headerContainer: { paddingHorizontal: '5%' },
  headerTitle: { ...rivuzeFonts.h3, ...capitals },
  typesLabelContainer: {
    justifyContent: 'center',
    minHeight: 40,
    marginVertical: '2%',
    marginHorizontal: '5%',
  },
});
