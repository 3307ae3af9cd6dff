// Placeholders for cards.

import { StyleSheet, View } from 'react-native';

import { range } from '#platform/utilities';
import { getString as getProgramsString } from '#programs/base';
import { ContentCardSkeleton } from '#programs/cards';
import { SearchEmptyIcon } from '#programs/pictures';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

interface FailureProps {
  onTryAgain: () => void;
}

export function ErrorView({ onTryAgain }: FailureProps) {
  return <RivuzeFullPageErrorMessage onPressTryAgain={onTryAgain} />;
}

export const LoadingCards = () => (
  <View testID="labBrowseList-loading" style={styles.cards}>
    {range(0, 3).map((place) => (
      <View key={place} aria-hidden={place > 0}>
        <ContentCardSkeleton />
      </View>
    ))}
  </View>
);

/**
 * Says that no content matches the filters. It has its own button, as a link may have filters that
 * the catalog doesn't know, and the sheet then has nothing to remove.
 */
export const NothingFits = ({ onSeeAll }: { onSeeAll: () => void }) => (
  <PageMessage
    picture={SearchEmptyIcon}
    title={getString('nothing_fits_title')}
    text={getString('nothing_fits_message')}
    action={{ title: getProgramsString('ridez_see_all'), onPress: onSeeAll }}
  />
);

/** An error after the last card, when the next ones couldn't be loaded. */
export const NextPageError = ({ onTryAgain }: FailureProps) => (
  <LiveRegion role="alert" style={styles.end}>
    <RivuzeText style={styles.message}>{getString('no_more_for_now')}</RivuzeText>
    <RivuzeLinkButton text={commonStrings.getString('try_again')} onPress={onTryAgain} />
  </LiveRegion>
);

const styles = StyleSheet.create({
  cards: {
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  end: { alignItems: 'center', gap: rivuzeSpacing.small, padding: rivuzeSpacing.outsideGutter },
  message: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
