import { existsSync } from 'node:fs';
import path from 'node:path';

import { judgeImport, MESSAGES } from './judgeImport.mjs';

/**
 * The parts of a syntax node that the rules read.
 *
 * @typedef {object} SyntaxNode
 * @property {unknown} [value]
 * @property {string} [name]
 * @property {string} [importKind]
 * @property {string} [exportKind]
 * @property {SyntaxNode | null} [source]
 * @property {SyntaxNode} [callee]
 * @property {SyntaxNode} [object]
 * @property {SyntaxNode} [property]
 * @property {SyntaxNode[]} [arguments]
 *
 * @typedef {object} RuleContext
 * @property {string} filename
 * @property {(problem: { node: SyntaxNode, messageId: string }) => void} report
 */

/**
 * @param {string} folder
 * @returns {string}
 */
function findProjectRoot(folder) {
  const isRoot = existsSync(path.join(folder, 'package.json')) || folder === path.dirname(folder);
  return isRoot ? folder : findProjectRoot(path.dirname(folder));
}

/** @param {RuleContext} context */
function createWallsRule(context) {
  const root = findProjectRoot(path.dirname(context.filename));
  const file = path.relative(root, context.filename).replaceAll(path.sep, '/');

  /**
   * @param {SyntaxNode | null | undefined} node
   * @param {import('./judgeImport.mjs').Import['kind']} kind
   */
  function check(node, kind) {
    if (typeof node?.value !== 'string') return;
    const messageId = judgeImport({ root, file, source: node.value, kind });
    if (messageId) context.report({ node, messageId });
  }

  /** @param {SyntaxNode} node */
  function checkDeclaration(node) {
    check(node.source, (node.importKind ?? node.exportKind) === 'type' ? 'type' : 'value');
  }

  /** @type {Record<string, (node: SyntaxNode) => void>} */
  const visitors = {
    ImportDeclaration: checkDeclaration,
    ExportAllDeclaration: checkDeclaration,
    ExportNamedDeclaration: checkDeclaration,
    ImportExpression: (node) => check(node.source, 'lazy'),
    TSImportType: (node) => check(node.source, 'type'),
    CallExpression(node) {
      if (node.callee?.name === 'require') check(node.arguments?.[0], 'value');
    },
  };
  return visitors;
}

const LABELS = 'The look decides about capitals: take `inCapitals`, `capitals` or a `caps…` style.';

/**
 * Whether the call writes a label. That is so for texts that are drawn, written in the person's
 * locale or looked up, because only people read those. A first letter is no label.
 *
 * @param {SyntaxNode | undefined} callee
 * @param {boolean} isDrawn
 */
function writesLabel(callee, isDrawn) {
  const text = callee?.object;
  if (callee?.property?.name === 'toLocaleUpperCase') return true;
  if (callee?.property?.name !== 'toUpperCase') return false;
  const source = text?.callee?.property?.name ?? text?.callee?.name;
  return source === 'getString' || (isDrawn && source !== 'charAt');
}

/** @param {RuleContext} context */
function createCapitalsRule(context) {
  const isDrawn = context.filename.endsWith('.tsx');

  /** @type {Record<string, (node: SyntaxNode) => void>} */
  const visitors = {
    CallExpression(node) {
      if (writesLabel(node.callee, isDrawn)) context.report({ node, messageId: 'labels' });
    },
    'Property[key.name="textTransform"] Literal[value="uppercase"]'(node) {
      context.report({ node, messageId: 'labels' });
    },
  };
  return visitors;
}

export default {
  meta: { name: 'house' },
  rules: {
    walls: { meta: { messages: MESSAGES }, create: createWallsRule },
    capitals: { meta: { messages: { labels: LABELS } }, create: createCapitalsRule },
  },
};
