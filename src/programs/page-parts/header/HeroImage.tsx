import { StyleSheet, View } from 'react-native';

import type { PageStatus } from '#platform/catalog';
import { Tag } from '#programs/cards';
import { DetailsHero } from '#ui/markdown';
import { rivuzeSpacing } from '#ui/tokens';

interface HeroImageProps {
  pageStatus: PageStatus;
  heroImageUrl?: string;
  heroButtonText: string;
  heroButtonOnPress: () => void;
  heroButtonTestID?: string;
  /** Whether the button is disabled, as on pages that can't start the content. */
  disabled?: boolean;
}

/** A `DetailsHero` for a content of the programs. */
export const HeroImage = (props: HeroImageProps) => (
  <View style={styles.hero}>
    <DetailsHero
      testID="hero-image-component"
      imageUrl={props.heroImageUrl}
      tag={props.pageStatus !== 'None' && <Tag status={props.pageStatus} />}
      buttonTestID={props.heroButtonTestID}
      buttonText={props.heroButtonText}
      disabled={props.disabled}
      onPress={props.heroButtonOnPress}
    />
  </View>
);

const styles = StyleSheet.create({ hero: { marginBottom: rivuzeSpacing.medium } });
