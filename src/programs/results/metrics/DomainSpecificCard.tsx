/*
 * Draws a card that sends people to another domain for metrics that have no figures here. The
 * metric key picks a subject from a shared table, and the subject supplies the texts, the target
 * and the picture. MetricsCarousel asks isDomainSpecific first and draws this card instead of a
 * MetricsCard.
 */
import { StyleSheet } from 'react-native';

import { getString } from '#programs/base';
import { navigateToDomain } from '#programs/page-parts';
import { LabVbcResultsCard, LabVbmResultsCard } from '#programs/pictures';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { ResultCard } from './ResultCard';

const domainSpecificCardTestId = 'domain-specific-card';

/**
 * The value of texts is itself the key of the title, and with "_description" added it is the key
 * of the body text. Both strings have to exist for a new subject.
 */
const BODY = {
  texts: 'ridez_results_body_metric',
  keyword: 'ridez_results_secondary_metric_page_navigation_body',
  domain: 'Body',
  Picture: LabVbcResultsCard,
} as const;

const TONE = {
  texts: 'ridez_results_tone_metric',
  keyword: 'ridez_results_secondary_metric_page_navigation_tone',
  domain: 'Voice',
  Picture: LabVbmResultsCard,
} as const;

/**
 * Several keys may share a subject. The link still passes on the metric's own key, so BodyFat and
 * VBC open the same domain with different keys.
 */
const SUBJECTS = new Map<string, typeof BODY | typeof TONE>([
  ['BodyFat', BODY],
  ['VBC', BODY],
  ['VBM', TONE],
  ['Tone', TONE],
]);

/** Whether a metric is best shown on another domain's page. */
export const isDomainSpecific = (metricKey: string): boolean => SUBJECTS.has(metricKey);

/** Leads to the domain that shows the metric. */
export function DomainSpecificCard({ metricKey }: { metricKey: string }) {
  // An unknown key draws nothing.
  const subject = SUBJECTS.get(metricKey);
  if (!subject) return null;

  const { texts, keyword, domain, Picture } = subject;
  const link = [getString('ridez_results_secondary_metric_page_navigation'), getString(keyword)];
  return (
    <ResultCard testID={domainSpecificCardTestId} title={getString(texts)}>
      <RivuzeText style={styles.description}>{getString(`${texts}_description`)}</RivuzeText>
      <RivuzeLinkButton
        containerStyle={styles.link}
        text={link.join(' ')}
        caretRight
        onPress={navigateToDomain(domain, metricKey)}
      />
      <Picture width="100%" height={PICTURE_HEIGHT} />
    </ResultCard>
  );
}

const PICTURE_HEIGHT = 96;

const styles = StyleSheet.create({
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  link: { alignSelf: 'flex-start' },
});
