export interface Source {
  file: string;
  /** Where it begins in the bundle, counted from 0. */
  line: number;
}

interface Section {
  offset: { line: number };
  map: { sources: string[] };
}

/** The files in a bundle, by its source map: that has a section for each. */
export function listSources(sourceMap: string): Source[] {
  const { sections = [] }: { sections?: Section[] } = JSON.parse(sourceMap);
  return sections.flatMap(({ offset: { line }, map }) =>
    map.sources.map((file) => ({ file, line })),
  );
}
