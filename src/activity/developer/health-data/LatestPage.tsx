/*
 * Lays out a page that lists the latest entries of some kind and can be pulled to load them again.
 * The caller supplies the entries with their loading state, and a function that renders one of
 * them. If there are no entries, a note says why.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage, RivuzeRefreshControl } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface LatestPageProps<Entry> {
  title: string;
  /**
   * `entries` is undefined as long as no answer has come, and an empty list if the answer held
   * nothing. The note depends on this difference.
   */
  latest: { entries: Entry[] | undefined; isLoading: boolean; refresh: () => void };
  renderEntry: (entry: Entry) => ReactNode;
  /** Content above the list. */
  children?: ReactNode;
}

/**
 * Loading is checked first, since nothing can be said about the entries until it ends. After that,
 * an empty list means that the service holds none, and undefined means that loading failed.
 */
function explainEmptiness(isLoading: boolean, isAnswered: boolean): string {
  if (isLoading) return 'Loading…';
  return isAnswered ? 'The service holds none.' : 'Nothing could be loaded. Pull to try again.';
}

export function LatestPage<Entry extends { id: string | null }>(props: LatestPageProps<Entry>) {
  // Entries stay visible while `isLoading` is true, because the note appears only when there are
  // none. An entry without an id gets its position as key.
  const { entries, isLoading, refresh } = props.latest;

  return (
    <RivuzeNavigationScrollingChildPage
      title={props.title}
      refreshControl={<RivuzeRefreshControl refreshing={isLoading} onRefresh={refresh} />}
    >
      <View style={styles.column}>
        {props.children}
        {!entries?.length && (
          <RivuzeText style={styles.note}>{explainEmptiness(isLoading, !!entries)}</RivuzeText>
        )}
        {entries?.map((entry, index) => (
          <View key={entry.id ?? index} style={styles.entry}>
            {props.renderEntry(entry)}
          </View>
        ))}
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  note: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700 },
  entry: {
    gap: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.base,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: rivuzeColorsV2.core400,
  },
});
