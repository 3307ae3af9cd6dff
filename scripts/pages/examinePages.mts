import { type Report, runVisit } from '../bundle/engine/runVisit.mts';
import * as flows from './flows.mts';

type System = 'android' | 'ios';

/** The number of phones that share the pages. */
const SHARES = 4;
const FILE = 'scripts/pages/visits.mts';

/** Runs a visit, and answers its reports and how it ended. */
async function visit(system: System, name: string, subjects: readonly string[] = []) {
  const reports = await runVisit({ system, file: FILE, visit: name, subjects });
  return { told: reports.slice(0, -1), end: reports.slice(-1) };
}

/**
 * Opens pages on one phone. If a page ends the application, it is reported, and the others are
 * opened on another phone.
 */
async function openPages(system: System, names: readonly string[]): Promise<Report[]> {
  const { told, end } = await visit(system, 'openPages', names);
  const [next, ...rest] = names.slice(told.length);
  if (next === undefined) return told;

  const faults = end.flatMap((report) => report.faults);
  if (faults.length === 0 && told.length > 0) {
    return [...told, ...(await openPages(system, [next, ...rest]))];
  }
  const guilty = { subject: next, faults: faults.length > 0 ? faults : ["It can't be opened."] };
  return [...told, guilty, ...(rest.length > 0 ? await openPages(system, rest) : [])];
}

async function walkFlow(system: System, name: string, pages: readonly string[]): Promise<Report> {
  const reports = await runVisit({ system, file: 'scripts/pages/flows.mts', visit: name });
  return { subject: pages.join(', '), faults: reports.flatMap(({ faults }) => faults) };
}

const firstLineOf = (text: string) => text.split('\n', 1).join();

/** Prints what is wrong with each page, and counts the faulty ones. */
export async function examinePages(system: System): Promise<number> {
  const walks = Object.entries(flows).map(([name, { pages }]) => walkFlow(system, name, pages));
  const { told, end } = await visit(system, 'listPages');
  const names = told.map(({ subject }) => subject);
  // Neighboring pages stay together, because some show what the page before has begun.
  const size = Math.ceil(names.length / SHARES);
  const shares = Array.from({ length: SHARES }, (_, share) =>
    openPages(system, names.slice(share * size, (share + 1) * size)),
  );

  const reports = [end, ...(await Promise.all([...shares, ...walks]))].flat();
  // A fault that several pages share is only reported for the first.
  const known = new Set<string>();
  const faulty = reports.flatMap(({ subject, faults }) => {
    const fresh = faults.filter((fault) => !known.has(firstLineOf(fault)));
    for (const fault of fresh) known.add(firstLineOf(fault));
    return fresh.length > 0 ? [{ subject, faults: fresh }] : [];
  });
  for (const { subject, faults } of faulty) {
    console.log(`${system}, ${subject}:\n  ${faults.join('\n  ').replaceAll('\n', '\n  ')}`);
  }
  const count = names.length + Object.values(flows).flatMap(({ pages }) => pages).length;
  console.log(`${system}: ${count} pages opened, ${faulty.length} faulty.`);
  return faulty.length;
}
