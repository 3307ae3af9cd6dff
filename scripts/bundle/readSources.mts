/** The files in a bundle. Its source map has a section for each. */
export function readSources(sourceMap: string): string[] {
  const { sections = [] }: { sections?: { map: { sources: string[] } }[] } = JSON.parse(sourceMap);
  return sections.flatMap(({ map }) => map.sources);
}
