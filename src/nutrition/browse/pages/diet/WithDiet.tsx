import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { eatingPreferenceChanges } from '#nutrition/client';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { type Diet, readDiet } from './recipeFilters';

interface WithDietProps {
  /** The page's title until its own content is there. */
  title: string;
  children: (diet: Diet) => ReactNode;
}

/** Wraps a page of recipes. It shows none before the person's diet is known. */
export function WithDiet({ title, children }: WithDietProps) {
  const { value: diet, error, reload } = useAsyncLoader(readDiet);

  useEffect(() => {
    const subscription = eatingPreferenceChanges.subscribe(reload);
    return () => subscription.unsubscribe();
  }, [reload]);

  if (diet) return children(diet);
  return (
    <RivuzeNavigationScrollingChildPage title={title} shouldRenderSyncSpinner={false}>
      {error ? (
        <RivuzeFullPageErrorMessage onPressTryAgain={reload} />
      ) : (
        <RivuzeActivityIndicator style={styles.loading} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ loading: { marginTop: rivuzeSpacing.huge } });
