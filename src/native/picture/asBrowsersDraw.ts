import { camelCase, type XmlAST } from 'react-native-svg';

type Declarations = Record<string, string>;

const COMMENT = /\/\*.*?\*\//gs;
const RULE = /([^{}]+)\{([^{}]*)\}/g;

const listElements = (element: XmlAST): XmlAST[] => [
  element,
  ...element.children.flatMap((child) => (typeof child === 'string' ? [] : listElements(child))),
];

function readDeclarations(text: string): Declarations {
  const pairs = text.split(';').map((declaration) => declaration.split(':'));
  return Object.fromEntries(
    pairs.flatMap(([name = '', value]) => (value ? [[camelCase(name.trim()), value.trim()]] : [])),
  );
}

function readClasses(sheet: string): Map<string, Declarations> {
  const classes = new Map<string, Declarations>();
  for (const [, selectors = '', text = ''] of sheet.replace(COMMENT, '').matchAll(RULE)) {
    for (const selector of selectors.split(',').map((one) => one.trim())) {
      classes.set(selector, { ...classes.get(selector), ...readDeclarations(text) });
    }
  }
  return classes;
}

/**
 * Adds to a vector picture what the library ignores: the classes of its style sheet, in which
 * drawing programs keep the colors, and the view box of one that only has a size.
 */
export function asBrowsersDraw(picture: XmlAST): XmlAST {
  const elements = listElements(picture);
  const sheets = elements.filter(({ tag }) => tag === 'style').flatMap(({ children }) => children);
  const classes = readClasses(sheets.filter((text) => typeof text === 'string').join('\n'));
  for (const { props } of elements) {
    if (typeof props.class !== 'string') continue;
    const own = props.class.split(/\s+/).map((name) => classes.get(`.${name}`));
    props.style = Object.assign({}, ...own, props.style);
  }

  const [width, height] = [picture.props.width, picture.props.height].map((size) =>
    typeof size === 'object' ? undefined : Number.parseFloat(size ?? ''),
  );
  if (width && height) picture.props.viewBox ??= `0 0 ${width} ${height}`;
  return picture;
}
