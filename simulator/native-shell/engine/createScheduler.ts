import type { Timers } from './createTimers';
import { type AnyFunction, isFunction } from './values';

const PRIORITIES = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
};

interface Task {
  priority: number;
  work: AnyFunction | null;
}

/** The phone's event loop, as React asks it for turns. The most urgent task goes first. */
export function createScheduler({ after }: Timers) {
  const tasks: Task[] = [];
  let current = PRIORITIES.unstable_NormalPriority;

  function takeTurn() {
    const next = tasks.reduce<Task | undefined>(
      (first, task) => (first && first.priority <= task.priority ? first : task),
      undefined,
    );
    if (!next) return;

    tasks.splice(tasks.indexOf(next), 1);
    const before = current;
    current = next.priority;
    try {
      const rest = next.work?.(false);
      // A task that paused before its end answers with the rest of its work.
      if (isFunction(rest)) schedule({ ...next, work: rest });
    } finally {
      current = before;
    }
  }

  function schedule(task: Task): Task {
    tasks.push(task);
    after(0, takeTurn);
    return task;
  }

  return {
    ...PRIORITIES,
    unstable_scheduleCallback: (priority: number, work: AnyFunction) =>
      schedule({ priority, work }),
    unstable_cancelCallback: (task: Task) => {
      Object.assign(task, { work: null });
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_getCurrentPriorityLevel: () => current,
    unstable_now: () => performance.now(),
  };
}
