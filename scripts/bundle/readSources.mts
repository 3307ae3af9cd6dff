/** The files in a bundle, as its source map names them: that has a section for each. */
export function readSources(sourceMap: string): string[] {
  const { sections = [] }: { sections?: { map: { sources: string[] } }[] } = JSON.parse(sourceMap);
  return sections.flatMap(({ map }) => map.sources);
}
