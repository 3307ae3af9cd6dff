// The parts of `graphql` that the GraphQL client uses, for the phone's bundles. The library's own
// entry would include its schemas, validation and execution, some 220 kB.
export { isSelectionNode } from 'graphql/language/predicates';
export { Kind } from 'graphql/language/kinds';
export { OperationTypeNode } from 'graphql/language/ast';
export { parse } from 'graphql/language/parser';
export { print } from 'graphql/language/printer';
export { BREAK, visit } from 'graphql/language/visitor';
