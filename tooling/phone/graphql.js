// What `graphql` means in the phone's bundles: the little that the GraphQL client uses of it. The
// library's own entry would bring its schemas, validation and execution along, some 220 kB.
export { isSelectionNode } from 'graphql/language/predicates';
export { Kind } from 'graphql/language/kinds';
export { OperationTypeNode } from 'graphql/language/ast';
export { parse } from 'graphql/language/parser';
export { print } from 'graphql/language/printer';
export { BREAK, visit } from 'graphql/language/visitor';
