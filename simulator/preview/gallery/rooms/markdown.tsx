/*
 * Shows one markdown text and a set of tags, all from fixed data and without state. The text goes
 * to DetailsMarkdown as its child string.
 */
import { DetailsMarkdown, TagItem, TagList } from '#ui/markdown';

import { Example, Row, Section } from '../parts';

/**
 * Covers three heading levels, emphasis, a link and both kinds of list. The lines must stay
 * unindented, because leading spaces become part of the string and can change how markdown reads
 * it.
 */
const TEXT = `# Before you start

Put your phone on the floor. You need **a mat** and *two free steps* in each direction.

## What you train

- Legs and hips
- Your core, with [planks](https://example.com)

### In this order

1. Warm up until your joints feel loose, which takes longer on a cold morning than in summer
2. Train
3. Cool down
`;

export default function Markdown() {
  return (
    <>
      <Section title="DetailsMarkdown">
        <DetailsMarkdown>{TEXT}</DetailsMarkdown>
      </Section>
      <Section title="Tags">
        <Example label="TagItem">
          <Row>
            <TagItem title="New" status="New" />
            <TagItem title="Completed" status="Completed" />
            <TagItem title="Term" />
          </Row>
        </Example>
        <Example label="TagList">
          <TagList
            title="Focus"
            alignment="LEFT"
            tags={['Strength', 'Legs', 'Core', 'Balance', 'No equipment', 'Beginners']}
            tagOnPress={() => {}}
          />
        </Example>
      </Section>
    </>
  );
}
