/*
 * Draws the metrics that belong to a program: at most one primary tag as a wide row with a caret
 * and an optional description, then the additional tags as items that wrap. Both kinds get their
 * press handler from the same function, called with the tag and the content's id. The section
 * appears if there is a tag of either kind, and the small heading between them only if there are
 * both.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { getString, type NavigationTag } from '#programs/base';
import { getMetricLinkCallback, RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { CaretIcon } from '#ui/icons';
import { DetailsMarkdown, TagItem } from '#ui/markdown';
import { RivuzeText } from '#ui/text';
import { fontsV2, minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ProgramMetricsProps {
  primaryTag?: NavigationTag;
  /**
   * Each item's key joins the domain and the name, so two tags may share a name as long as their
   * domains differ.
   */
  additionalTagList?: readonly NavigationTag[];
  contentId: string;
}

/** The program's main metric, which leads to its page. */
const PrimaryMetricsContainer = ({ tag, contentId }: { tag: NavigationTag; contentId: string }) => (
  <View testID="primary-metric-container">
    <Pressable
      role="link"
      onPress={getMetricLinkCallback(tag, contentId)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.name}>{tag.name}</RivuzeText>
      <CaretIcon width={rivuzeSpacing.base} height={rivuzeSpacing.base} />
    </Pressable>
    {!!tag.descriptionMarkdown && <DetailsMarkdown>{tag.descriptionMarkdown}</DetailsMarkdown>}
  </View>
);

/** Shows what to watch during the program, and what else may change. */
export function ProgramMetrics(props: ProgramMetricsProps) {
  const { primaryTag, additionalTagList = [], contentId } = props;
  // A primary tag without a name counts as missing, as its link would have no text. With a name of
  // '' and two additional tags, just those two are drawn, without the small heading.
  const primary = primaryTag?.name ? primaryTag : undefined;
  // Returns before the header is built, so that it never stands above nothing.
  if (!primary && additionalTagList.length === 0) return null;

  return (
    <RenderErrorWrapper errorSource="RiDezDetailsPageExperimentMetricsV2" size="Small">
      <View>
        <RivuzeSectionHeaderEmphasized
          title={getString('ridez_detail_section_header_what_to_watch')}
        />
        <View style={styles.content}>
          {primary && <PrimaryMetricsContainer tag={primary} contentId={contentId} />}
          {primary && additionalTagList.length > 0 && (
            <RivuzeText style={styles.also}>
              {getString('ridez_detail_sub_section_header_also')}
            </RivuzeText>
          )}
          <View style={styles.tags}>
            {additionalTagList.map((tag) => (
              <TagItem
                key={`${tag.navigationDomain} ${tag.name}`}
                testID="secondary-metrics-container"
                text={tag.name}
                onPress={getMetricLinkCallback(tag, contentId)}
              />
            ))}
          </View>
        </View>
      </View>
    </RenderErrorWrapper>
  );
}

/**
 * The name's flex of 1 takes up the free width and pushes the caret to the row's far edge.
 */
const styles = StyleSheet.create({
  content: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: minTouchSize },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  name: { ...rivuzeFontsV2.medium, fontFamily: fontsV2.orlen.bold, flex: 1 },
  also: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.base },
});
