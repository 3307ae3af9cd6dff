import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { navigateByName } from '#core/navigation';
import { PageStatus } from '#platform/catalog';
import { getAnalyticsMetadataFromPayload } from '#presentation/client';
import type { NavigationAction } from '#presentation/manifests';
import type { Discover } from '#presentation/schema';
import { labPlatformDynamicLogEvent } from '#programs/base';
import { Attribution, HeroImage } from '#programs/page-parts';
import { RivuzeSectionHeaderShaded } from '#ui/headers';
import { DetailsMarkdown, TagList } from '#ui/markdown';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { asText } from '../fromServer';

function logTap(
  record: Discover.DetailPageTagListV5 | Discover.DetailPageProviderAttributionV5,
  objectName: string,
  objectValue: string,
) {
  const { contentId, contentVersionId } = getAnalyticsMetadataFromPayload(record) ?? {};
  void labPlatformDynamicLogEvent('INTERACTION', {
    objectName,
    objectValue,
    objectType: 'BUTTON',
    eventAction: 'TAP',
    contentId,
    contentVersionId,
  });
}

export const ContentTitle = ({ record }: { record: Discover.DetailPageContentTitleV5 }) => (
  <RivuzeText role="heading" aria-level={2} style={[styles.section, styles.title]}>
    {asText(record.title)}
  </RivuzeText>
);

export const StyledMarkdown = ({ record }: { record: Discover.DetailPageStyledMarkdownV5 }) => (
  <DetailsMarkdown containerStyle={[styles.section, styles.description]}>
    {asText(record.markdownText) ?? ''}
  </DetailsMarkdown>
);

/**
 * Plays a content. Its session begins now, and not when the page was loaded, which may be days ago.
 */
function play({ navigateToPage, navigateOptions }: NavigationAction): void {
  const { createHealthSessionRequest: request } = navigateOptions;
  const now = DateTime.now();
  const begun = { userTimeZone: now.zoneName, startDateTime: now.toUTC().toISO() };
  const session =
    typeof request === 'object' && request
      ? { createHealthSessionRequest: { ...request, ...begun } }
      : undefined;
  navigateByName(navigateToPage, { ...navigateOptions, ...session });
}

interface HeroProps {
  record: Discover.DetailPageHeroImageWithButtonV5;
  action: NavigationAction;
}

export function HeroImageWithButton({ record, action }: HeroProps) {
  const status: unknown = record.pageStatus?.stringValue;
  return (
    <HeroImage
      pageStatus={Object.values(PageStatus).find((known) => known === status) ?? 'None'}
      heroImageUrl={asText(record.heroImageUrl)}
      heroButtonText={asText(record.heroButtonText) ?? action.text}
      heroButtonOnPress={() => play(action)}
    />
  );
}

export const Tags = ({ record }: { record: Discover.DetailPageTagListV5 }) => (
  <TagList
    alignment="LEFT"
    tags={(record.tags ?? []).flatMap((tag) => asText(tag) ?? [])}
    tagOnPress={(text) => logTap(record, 'labs_domain_detail_page_tag', text)}
    containerStyle={[styles.section, styles.tags]}
  />
);

export function ProviderAttribution({
  record,
}: {
  record: Discover.DetailPageProviderAttributionV5;
}) {
  return (
    <View style={styles.section}>
      <Attribution
        providerName={asText(record.providerName) ?? ''}
        providerLogoAsset={asText(record.logoAsset)}
        onPress={(name) => logTap(record, 'labs_domain_detail_page_attribution', name)}
      />
    </View>
  );
}

export const ShadedSectionHeader = ({
  record,
}: {
  record: Discover.DetailPageShadedSectionHeaderV5;
}) => (
  <RivuzeSectionHeaderShaded
    title={asText(record.belowFoldHeader)}
    containerStyle={styles.sectionHeader}
  />
);

const styles = StyleSheet.create({
  section: { marginHorizontal: rivuzeSpacing.outsideGutter },
  title: {
    ...rivuzeFontsV2.h3,
    marginBottom: rivuzeSpacing.medium,
    color: rivuzeColorsV2.brandText,
  },
  description: { marginBottom: rivuzeSpacing.base },
  tags: { marginBottom: rivuzeSpacing.medium },
  sectionHeader: { marginBottom: rivuzeSpacing.medium },
});
