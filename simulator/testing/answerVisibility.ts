/** The style properties that a query by role reads, for each element and all its ancestors. */
type Shown = 'display' | 'visibility';

interface ClassRule {
  className: string;
  shown: Partial<Record<Shown, string>>;
}

const ONE_CLASS = /^\.([\w-]+)$/;
const declarations = {
  display: /(?:^|[;{\s])display:\s*([\w-]+)/,
  visibility: /(?:^|[;{\s])visibility:\s*([\w-]+)/,
};

const knownRules = new WeakMap<CSSRule, ClassRule | null>();

function readRule(rule: CSSRule): ClassRule | null {
  const className = rule instanceof CSSStyleRule && ONE_CLASS.exec(rule.selectorText)?.[1];
  if (!className) return null;
  const display = declarations.display.exec(rule.cssText)?.[1];
  const visibility = declarations.visibility.exec(rule.cssText)?.[1];
  return display || visibility ? { className, shown: { display, visibility } } : null;
}

function listRules(): ClassRule[] {
  const rules: ClassRule[] = [];
  for (const { cssRules } of document.styleSheets) {
    for (const rule of cssRules) {
      const known = knownRules.get(rule);
      const read = known === undefined ? readRule(rule) : known;
      if (known === undefined) knownRules.set(rule, read);
      if (read) rules.push(read);
    }
  }
  return rules;
}

/** Creates a function that reads a property from an element's own style or its classes. */
function createReader() {
  let ruleCount = -1;
  let rules: ClassRule[] = [];

  return function read(element: Element, property: Shown): string | undefined {
    const own = declarations[property].exec(element.getAttribute('style') ?? '')?.[1];
    if (own) return own;

    let count = 0;
    for (const { cssRules } of document.styleSheets) count += cssRules.length;
    if (count !== ruleCount) [ruleCount, rules] = [count, listRules()];
    // Each of the toolkit's rules is for one class, so the last one wins.
    const decides = ({ className, shown }: ClassRule) =>
      shown[property] && element.classList.contains(className);
    return rules.findLast(decides)?.shown[property];
  };
}

/**
 * The whole style of every element took most of the time of a query by role. What such a query reads
 * is found here at once, and all else in the whole style, as before. Answers how to end that.
 */
export function answerVisibility(): () => void {
  const computeStyle = window.getComputedStyle;
  const read = createReader();
  const displayByTag = new Map<string, string>();

  function findDisplay(element: Element): string {
    const own = read(element, 'display');
    if (own) return own;

    const usual = displayByTag.get(element.tagName) ?? computeStyle(element).display;
    displayByTag.set(element.tagName, usual);
    return usual;
  }

  function findVisibility(element: Element): string {
    for (let at: Element | null = element; at; at = at.parentElement) {
      const value = read(at, 'visibility');
      if (value) return value;
    }
    return '';
  }

  window.getComputedStyle = (element, pseudoElement) => {
    // The whole style is computed when its first other property is read.
    const whole = computeStyle(element, pseudoElement);

    function find(name: string | symbol): string | undefined {
      if (pseudoElement || !element.isConnected || element.hasAttribute('hidden')) return undefined;
      if (name === 'display') return findDisplay(element);
      return name === 'visibility' ? findVisibility(element) : undefined;
    }

    // The proxy has an empty target, because a proxy over the style itself would compute it for
    // each answer.
    return new Proxy(Object.create(whole), {
      get(_, name) {
        if (name === 'getPropertyValue') {
          return (property: string) => find(property) ?? whole.getPropertyValue(property);
        }
        const value: unknown = find(name) ?? Reflect.get(whole, name);
        return typeof value === 'function' ? value.bind(whole) : value;
      },
    });
  };
  return () => (window.getComputedStyle = computeStyle);
}
