import type { Phone } from '#native';

// Converts the phone's values for the frame's window. The phone lives in the page around it, so its
// objects are no `Array`, `Error`, `Promise` or `Response` to the application.

/** Converts a value. Only objects differ between windows. */
const bring = (value: unknown): unknown =>
  typeof value === 'object' ? structuredClone(value) : value;

function throwInFrame(error: unknown): never {
  const clone = structuredClone(error);
  if (!(clone instanceof Error) || clone instanceof DOMException) throw clone;

  // A cloned error has the message and the built-in kind, but neither its own `name` nor a `code`.
  const { name, ...details } = Object(error);
  throw Object.assign(clone, { name }, structuredClone(details));
}

function bringAnswer(answer: unknown): Promise<unknown> {
  const brought = Promise.resolve(answer).then(bring, throwInFrame);
  // Nobody awaits a function that answers nothing: its refusal must not count as unhandled.
  brought.catch(() => {});
  return brought;
}

const constants = new WeakMap<object, unknown>();

/** Converts a constant once. The phone gives the same object until it changes. */
function bringConstant(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (!constants.has(value)) constants.set(value, bring(value));
  return constants.get(value);
}

function bringModule(module: object): object {
  return new Proxy(
    {},
    {
      get(_target, name) {
        const member: unknown = Reflect.get(module, name);
        if (typeof member !== 'function') return bringConstant(member);

        return (...args: unknown[]) => bringAnswer(member(...args));
      },
    },
  );
}

/** The same phone, with values of the window that this file was loaded in. */
export function bringIntoFrame(phone: Phone): Phone {
  return {
    findModule(name) {
      const module = phone.findModule(name);
      return module && bringModule(module);
    },

    listen: (moduleName, eventName, listener) =>
      phone.listen(moduleName, eventName, (payload) => listener(bring(payload))),

    async fetch(url, init) {
      const response = await phone.fetch(url, init).catch(throwInFrame);
      return new Response(response.body, response);
    },
  };
}
