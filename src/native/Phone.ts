/** All that the application can ask of a phone, be it the real one or the simulated one. */
export interface Phone {
  /**
   * Returns the native module of that name, if this phone has it. Its constants are plain
   * properties, and its functions return a promise or nothing.
   */
  findModule(name: string): object | undefined;
  /** Listens to one event of a module, until the returned function is called. */
  listen(moduleName: string, eventName: string, listener: (payload: unknown) => void): () => void;
  fetch(url: string, init?: RequestInit): Promise<Response>;
}

/** A simulated phone, which outlives the application. Each run connects to it separately. */
export interface PhoneHost {
  connect(): Phone;
}

declare global {
  /**
   * The simulated phone. Tests, the preview and development builds set it before the application
   * loads.
   */
  var phoneHost: PhoneHost | undefined;
}
