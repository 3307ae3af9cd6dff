import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeLinkButton, RivuzePrimaryButton } from '#ui/second-generation';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FirstView } from './FirstView';
import { PageRoomContext } from './PageRoom';
import { PictureSpace } from './PictureSpace';

export interface PageMessageProps {
  /**
   * A picture with a canvas of 240 by 180, as `createPicture` makes it. Without one, it's the
   * message of a section.
   */
  picture?: Picture;
  /** The height of a picture with another canvas. */
  pictureHeight?: number;
  title: string;
  /** How many lines of the title are shown, if it contains what somebody has typed. */
  titleLines?: number;
  text?: string;
  /** Content below the text. */
  children?: ReactNode;
  action?: { title: string; onPress: () => void; isLoading?: boolean; testID?: string };
  link?: { text: string; onPress: () => void; disabled?: boolean };
  /**
   * How the screen reader announces the message. "alert" is for errors and read immediately.
   * "status" waits for other speech.
   */
  role?: 'alert' | 'status';
  testID?: string;
}

/**
 * A message for a first visit, an empty page or a failure. With a picture, it fills the visible
 * part of the page: the words are in the middle, the button at the bottom, and later content below
 * that. On a small phone, the picture shrinks.
 */
export function PageMessage({ picture: Illustration, title, text, ...props }: PageMessageProps) {
  const { pictureHeight = PICTURE_HEIGHT, children, action, link, role, testID } = props;
  const Frame = Illustration ? FirstView : View;
  const isRoomKnown = use(PageRoomContext) !== undefined;

  return (
    <Frame testID={testID} style={styles.page}>
      <LiveRegion role={role} style={styles.words}>
        {Illustration && (
          <PictureSpace height={pictureHeight} givesWay={isRoomKnown}>
            <Illustration width="100%" height="100%" />
          </PictureSpace>
        )}
        <RivuzeText
          role="heading"
          aria-level={2}
          numberOfLines={props.titleLines}
          style={styles.title}
        >
          {title}
        </RivuzeText>
        {!!text && <RivuzeText style={styles.text}>{text}</RivuzeText>}
        {children}
      </LiveRegion>
      {action && <RivuzePrimaryButton {...action} />}
      {link && <RivuzeLinkButton {...link} containerStyle={styles.link} />}
    </Frame>
  );
}

const PICTURE_HEIGHT = 180;

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignSelf: 'stretch',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  words: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  link: { alignSelf: 'center' },
});
