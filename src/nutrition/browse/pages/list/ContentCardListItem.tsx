import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { ContentCard } from '#programs/cards';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

const RECIPE_BROWSE_CARD_TEST_ID = 'recipe-browse-card-test-id';

type ContentCardListItemProps = Pick<
  ComponentProps<typeof ContentCard>,
  'cardData' | 'embeddedPageName' | 'onPress'
>;

/** One recipe of the list. */
export const ContentCardListItem = (props: ContentCardListItemProps) => (
  <ContentCard
    {...props}
    testID={RECIPE_BROWSE_CARD_TEST_ID}
    width={useSafeWindowDimensions().width - 2 * rivuzeSpacing.medium}
    style={styles.card}
  />
);

const styles = StyleSheet.create({
  card: { marginVertical: rivuzeSpacing.base, marginHorizontal: rivuzeSpacing.medium },
});
