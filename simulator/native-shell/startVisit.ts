import { createExaminer, type Fault } from './checks/createExaminer';
import { startPhone } from './startPhone';
import { startShell } from './startShell';
import { engine } from './surroundings/engine';
import { endTime } from './surroundings/time';
import { removeToSorted } from './surroundings/toSorted';
import { createHand } from './touch/createHand';
import { createPageOpener } from './touch/createPageOpener';
import type { Message, Task, Visit } from './Visit';

/** What the phone's engine was given together with the bundle. */
declare const task: Task;

function tell(subject: string, faults: readonly Fault[] = []) {
  const message: Message = { subject, faults };
  engine.print(JSON.stringify(message));
}

/**
 * Has everything ready for the bundle, whose script runs right after this one in the same engine. The
 * visit begins once that is done.
 */
export function startVisit(visits: Readonly<Record<string, Visit>>): void {
  const { system, application, interfaces } = task;
  const visit = visits[task.visit];
  if (!visit) throw new Error(`There is no visit "${task.visit}".`);

  const examiner = createExaminer(interfaces);
  startPhone(visit.phone);
  visit.prepare?.();
  const shell = startShell(system, examiner);
  const hand = createHand(shell, examiner);

  async function walk({ walk: go }: Visit) {
    shell.showApplication(application);
    const examine = () => examiner.examineScreen(shell.screen);
    const { takeFaults } = examiner;
    const opener = createPageOpener(shell);
    const visited = { opener, examine, takeFaults, subjects: task.subjects, tell };
    await Promise.race([go(hand, visited), shell.failure]);
    await hand.rest();
    await examine();
    tell(task.visit, takeFaults());
  }

  setTimeout(() => {
    walk(visit)
      .catch((error: unknown) => {
        const fault = error instanceof Error ? String(error.stack) : String(error);
        tell(task.visit, [...examiner.takeFaults(), { fault, components: [] }]);
      })
      .finally(endTime);
  });
  removeToSorted();
}
