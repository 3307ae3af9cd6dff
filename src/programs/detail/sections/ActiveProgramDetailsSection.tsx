/*
 * Draws the details section of a program's page: a header, the informational media, then one or
 * two Markdown texts. It keeps no state and passes its props straight down. The wrapper around it
 * carries an error source of its own, so that a render error here can be told from one in another
 * section.
 */
import { StyleSheet, View } from 'react-native';

import { getString, type MediaItem } from '#programs/base';
import { InformationalMedia, RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { DetailsMarkdown } from '#ui/markdown';
import { rivuzeSpacing } from '#ui/tokens';

import { DETAIL_PAGE_NAME } from '../detailPage';

interface ActiveProgramDetailsSectionProps {
  informationalMediaAssets: readonly MediaItem[];
  /**
   * Handed on as pauseAllMediaHook, which is a plain boolean here and not a function.
   */
  shouldPauseAllMedia: boolean;
  contentId: string;
  /** This text and the next one are in Markdown. */
  contentDescription: string;
  /**
   * Left out if absent or empty. The double negation turns '' into false, since React Native
   * doesn't accept a bare string inside a View.
   */
  additionalInfo?: string;
}

/** Explains what the program is about. */
export const ActiveProgramDetailsSection = (props: ActiveProgramDetailsSectionProps) => (
  <RenderErrorWrapper errorSource="RiDezDetailsPageExperimentDetails">
    <View>
      <RivuzeSectionHeaderEmphasized title={getString('ridez_detail_section_header_details')} />
      <InformationalMedia
        mediaAssets={props.informationalMediaAssets}
        sourcePageName={DETAIL_PAGE_NAME}
        pauseAllMediaHook={props.shouldPauseAllMedia}
        contentId={props.contentId}
      />
      <View style={styles.texts}>
        <DetailsMarkdown>{props.contentDescription}</DetailsMarkdown>
        {!!props.additionalInfo && <DetailsMarkdown>{props.additionalInfo}</DetailsMarkdown>}
      </View>
    </View>
  </RenderErrorWrapper>
);

const styles = StyleSheet.create({
  texts: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
