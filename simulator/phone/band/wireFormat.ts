// Protocol buffers field by field: the band keeps bytes, and needs no schema for that.

import protobuf from 'protobufjs/minimal';

const { Reader, Writer } = protobuf;

export function joinBytes(pieces: Uint8Array[]): Uint8Array {
  return Uint8Array.from(pieces.flatMap((piece) => Array.from(piece)));
}

export function numberField(number: number, value: number): Uint8Array {
  const key = number * 8; // With the wire type 0, a varint.
  return new Writer().uint32(key).uint32(value).finish();
}

/** The band sends a time in milliseconds as two halves of 32 bits. */
export function halvesOf(millis: number): { high: number; low: number } {
  return { high: Math.floor(millis / 2 ** 32), low: millis % 2 ** 32 };
}

export interface Field {
  number: number;
  /** The field's bytes, including its key. */
  bytes: Uint8Array;
}

/** Splits a message into its fields. Throws if the bytes are no message. */
export function splitFields(message: Uint8Array): Field[] {
  const reader = new Reader(message);
  const fields: Field[] = [];
  while (reader.pos < reader.len) {
    const start = reader.pos;
    const key = reader.uint32();
    reader.skipType(key % 8);
    fields.push({ number: Math.floor(key / 8), bytes: message.subarray(start, reader.pos) });
  }
  return fields;
}

/** Reads a number from a message. A missing field counts as zero. */
export function readNumberField(message: Uint8Array, number: number): number {
  const field = splitFields(message).findLast((each) => each.number === number);
  return field ? new Reader(field.bytes).skip().uint32() : 0;
}

/** Joins messages, each preceded by its length. */
export function joinDelimited(messages: Uint8Array[]): Uint8Array {
  return joinBytes(messages.map((message) => new Writer().bytes(message).finish()));
}

/**
 * Splits messages that are preceded by their lengths. Throws when a length extends past the end.
 */
export function splitDelimited(bytes: Uint8Array): Uint8Array[] {
  const reader = new Reader(bytes);
  const messages: Uint8Array[] = [];
  while (reader.pos < reader.len) messages.push(reader.bytes());
  return messages;
}
