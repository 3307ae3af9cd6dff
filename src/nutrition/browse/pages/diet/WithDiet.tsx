import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { eatingPreferenceChanges } from '#nutrition/client';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { type Diet, readDiet } from './recipeFilters';

interface WithDietProps {
  /** Of the page, until its own content is there. */
  title: string;
  children: (diet: Diet) => ReactNode;
}

/** A page of recipes. It shows none before it's known what the person can't eat. */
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
