import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabImage, launchDetailsPage, type ContentCardData } from '#programs/base';
import { PressableSurface, SurfaceButton } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { Dot } from '../Dot';
import { getPressedStyle } from '../getPressedStyle';
import { BookmarkBrowseCard } from '../saving/BookmarkBrowseCard';

export interface DenseContentCardProps {
  cardData: ContentCardData;
  /** The name of the page or widget that shows the card. */
  embeddedPageName: string;
  /** Called instead of opening the content's page. */
  onPress?: (card: ContentCardData, embeddedPageName: string) => void;
  /** Called right before the content's page opens. */
  onCardPress?: () => void;
}

export const PICTURE_SIZE = 64;
const PROGRAM_PICTURE_SIZE = 60;

function DenseContentCardImage({ imageSrc, contentType }: ContentCardData) {
  if (!imageSrc) return null;
  const isProgram = contentType === 'PROGRAM';
  const size = isProgram ? PROGRAM_PICTURE_SIZE : PICTURE_SIZE;

  return (
    <View style={styles.pictureBox}>
      {isProgram && <View testID="dense-card-stack" style={styles.stack} />}
      <LabImage src={imageSrc} width={size} height={size} styleOverride={styles.picture} />
    </View>
  );
}

function DenseContentCardFooter({ title, contentId, contentType, ...card }: ContentCardData) {
  const [first, second] = card.subTitle;

  return (
    <View style={styles.footer}>
      <View style={styles.facts}>
        {!!first && (
          <>
            <RivuzeText style={styles.fact}>{first}</RivuzeText>
            <Dot />
          </>
        )}
        {!!second && (
          <RivuzeText numberOfLines={1} style={[styles.fact, styles.shrinking]}>
            {second}
          </RivuzeText>
        )}
      </View>
      <BookmarkBrowseCard
        {...{ title, contentId, contentType }}
        contentVersionId={card.revisionId}
        pageId="SearchResults"
      />
    </View>
  );
}

/** Shows a content in one row, with a small picture. */
export const DenseContentCard = memo(function DenseContentCard(props: DenseContentCardProps) {
  const { cardData, embeddedPageName } = props;

  function press() {
    if (props.onPress) return props.onPress(cardData, embeddedPageName);
    props.onCardPress?.();
    launchDetailsPage(cardData, embeddedPageName);
  }

  return (
    <PressableSurface onPress={press} style={getPressedStyle(styles.row)}>
      <DenseContentCardImage {...cardData} />
      <View style={styles.words}>
        <SurfaceButton>
          <RivuzeText numberOfLines={1} style={styles.title}>
            {cardData.title}
          </RivuzeText>
          {!!cardData.provider && (
            <RivuzeText numberOfLines={1} style={styles.provider}>
              {cardData.provider}
            </RivuzeText>
          )}
        </SurfaceButton>
        <DenseContentCardFooter {...cardData} />
      </View>
    </PressableSurface>
  );
});

const SHIFT = PICTURE_SIZE - PROGRAM_PICTURE_SIZE;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  pictureBox: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    marginTop: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.base,
    marginLeft: rivuzeSpacing.base,
    justifyContent: 'flex-end',
  },
  // Edges above and to the right of the picture, so that a program looks like several sheets.
  stack: {
    position: 'absolute',
    top: 0,
    left: SHIFT,
    width: PROGRAM_PICTURE_SIZE,
    height: PROGRAM_PICTURE_SIZE,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core400', 'brand250'),
  },
  picture: {
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.ocean000,
  },
  words: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: rivuzeSpacing.base,
    paddingLeft: rivuzeSpacing.base,
    paddingRight: rivuzeSpacing.medium,
  },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.baseText },
  provider: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.brandText },
  footer: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  fact: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core800 },
  shrinking: { flexShrink: 1 },
});
