/*
 * Draws two constant Markdown texts, first the article and then the formats, with the same
 * component that the detail page uses. A change to that component can thus be looked at here.
 */
import { StyleSheet } from 'react-native';

import { DetailsMarkdown } from '#ui/markdown';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

/**
 * The lines start at the left edge because spaces before them would become part of the text, and
 * four of them can make a code block in Markdown. The long items show how a second line is aligned
 * under the first.
 */
const FORMATS = `# First level

## Second level

### Third level

Words can be **bold**, *italic* or ~~struck out~~.

1. First
2. Second
3. Third, which is so long that it needs a second line on any phone that somebody holds in a hand

- One
- Another, which is so long that it needs a second line on any phone that somebody holds in a hand`;

const ARTICLE = `**A program is one habit, for a week or a few.** You say each day whether you kept to it, or your band does.

### While it runs

Its page shows today's question, and how the other days went. A reminder comes when you want it.

### When it has ended

See what has changed, compared with the time before.`;

/** Shows how the programs' texts are drawn, and what developers should know about programs. */
export default function LabsMarkdownDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Learn more">
      <DetailsMarkdown containerStyle={styles.sample}>{ARTICLE}</DetailsMarkdown>
      <DetailsMarkdown containerStyle={styles.sample}>{FORMATS}</DetailsMarkdown>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ sample: { padding: rivuzeSpacing.outsideGutter } });
