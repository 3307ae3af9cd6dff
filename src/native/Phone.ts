/** All that the application can ask of a phone, be it the real one or the simulated one. */
export interface Phone {
  /**
   * The native module of that name, if this phone has it. Its constants are plain properties;
   * its functions either answer with a promise or answer nothing.
   */
  findModule(name: string): object | undefined;
  /** Listens to one event of a module, until the returned function is called. */
  listen(moduleName: string, eventName: string, listener: (payload: unknown) => void): () => void;
  fetch(url: string, init?: RequestInit): Promise<Response>;
}

/** A simulated phone, which outlives the application: each run takes a connection of its own. */
export interface PhoneHost {
  connect(): Phone;
}

declare global {
  /** Set before the application loads: by the tests, the preview and development builds. */
  var phoneHost: PhoneHost | undefined;
}
