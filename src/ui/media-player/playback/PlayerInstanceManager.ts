import { cloudLog } from '../monitoring';

interface PlayerObserver {
  playerInstanceId: string;
  onPlayerChanged(activePlayerId: string): void;
}

/** Connects the players, so that only one plays at a time. */
class PlayerInstanceManager {
  readonly observers = new Set<PlayerObserver>();
  activePlayerId: string | undefined;

  registerObserver(observer: PlayerObserver): void {
    this.observers.add(observer);
  }

  deregisterObserver(id: string): void {
    const observer = [...this.observers].find(({ playerInstanceId }) => playerInstanceId === id);
    if (observer) this.observers.delete(observer);
    else cloudLog.error(`[PlayerInstanceManager] Observer with InstanceId ${id} not found.`);
  }

  /** Tells all players which one is active, including that one. */
  updateActivePlayerIdAndNotifyAll(id: string): void {
    this.activePlayerId = id;
    for (const observer of this.observers) observer.onPlayerChanged(id);
  }
}

export const playerInstanceManager = new PlayerInstanceManager();
