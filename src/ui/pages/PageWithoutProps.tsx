/*
 * Draws one localized text in the middle of the page; `flex: 1` gives the view the height that
 * vertical centering needs.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';

import { getString } from './strings';

/** The simplest of the developer pages. */
export function PageWithoutProps() {
  return (
    <View style={styles.page}>
      <RivuzeText>{getString('no_props')}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
