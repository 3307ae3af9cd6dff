// Made from fitnessData.proto by `npm run codecs`. Change that file, not this one.
// @ts-nocheck
/*eslint-disable block-scoped-var, id-length, no-control-regex, no-magic-numbers, no-prototype-builtins, no-redeclare, no-shadow, no-var, sort-vars*/
import * as $protobuf from "protobufjs/minimal";

/**
 * The reader, writer and helper objects are pulled out once because nearly every method below uses
 * them. Reader turns bytes into values, Writer queues values to become bytes, and $util supplies
 * type checks, the shared empty array and the recursion limit.
 */
const $Reader = $protobuf.Reader, $Writer = $protobuf.Writer, $util = $protobuf.util;

/**
 * The registry entry is reused if it already exists, so evaluating this module again, or loading
 * another module with the same root name, adds to one shared object instead of replacing it.
 * Methods below look up sibling classes through $root when they are called, not when they are
 * defined, which is why FitnessData can refer to BandEvent even though BandEvent is assigned
 * further down.
 */
const $root = $protobuf.roots["fitnessData"] || ($protobuf.roots["fitnessData"] = {});

/**
 * Outermost message of the set: two 32-bit start values plus a list of BandEvent and a list of
 * ThesselSample. Each static method handles the scalar fields itself and passes the list items to
 * the same-named method of the item's class, adding one to a depth counter. Counting from zero
 * here, the deepest chain is FitnessData, BandEvent, BiometricDataPoint and then one measurement
 * such as HeartRateV1, at depth 3.
 */
export const FitnessData = $root.FitnessData = (() => {

    // Copies the own enumerable properties of the argument without checking names or types;
    // checking is left to verify and coercion to fromObject. The copy is shallow, so a list passed
    // in is shared with the caller and later pushes show up on both sides.
    function FitnessData(properties) {
        // Each instance gets its own arrays before the copy below runs. Without them a push on a
        // new message would reach the one empty array that sits on the prototype and is shared by
        // all instances.
        this.events = [];
        this.thesselSamples = [];
        // Null and undefined are skipped so that the prototype default stays visible for those
        // fields. The "__proto__" key is skipped because assigning it would swap the prototype of
        // the new message and lose its methods and defaults.
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Prototype values are what a reader sees for a field that was not set. They are not own
    // properties, so the hasOwnProperty checks in encode, verify and toObject can tell an unset
    // field (reads as 0, writes nothing) from one explicitly set to 0 (written as a zero).
    FitnessData.prototype.startMillisecondsHi = 0;
    FitnessData.prototype.startMillisecondsLo = 0;
    // $util.emptyArray is a shared placeholder that must not be modified. The constructor shadows
    // it with fresh arrays, so it is reached only if the own property is deleted.
    FitnessData.prototype.events = $util.emptyArray;
    FitnessData.prototype.thesselSamples = $util.emptyArray;

    // Same result as calling the constructor, including the shallow copy and the lack of
    // validation.
    FitnessData.create = function create(properties) {
        return new FitnessData(properties);
    };

    // Appends the set fields to the writer in field-number order and returns the writer rather
    // than bytes; the caller ends the chain with finish(). No validation happens here, so wrongly
    // typed values should be caught by verify or converted by fromObject first. The parameter q is
    // the nesting depth: outside callers omit it, and parents pass their own depth plus one.
    FitnessData.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        // Stops runaway nesting before any field of this message is written. The message types
        // here do not contain themselves, so from a depth of zero the count reaches at most 3; a
        // larger value has to come in through q.
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The number written first is the protobuf tag, field number times 8 plus wire type. Here
        // 8 is field 1 as a varint, and 16 below is field 2 as a varint. An own value of 0 passes
        // this test and is written, while an unset field adds no bytes.
        if (message.startMillisecondsHi != null && Object.hasOwnProperty.call(message, "startMillisecondsHi"))
            writer.uint32(8).uint32(message.startMillisecondsHi);
        if (message.startMillisecondsLo != null && Object.hasOwnProperty.call(message, "startMillisecondsLo"))
            writer.uint32(16).uint32(message.startMillisecondsLo);
        // An empty list leaves no trace in the output, so after decoding, an empty list and a
        // missing one look the same.
        if (message.events != null && message.events.length)
            for (let i = 0; i < message.events.length; ++i)
                $root.BandEvent.encode(message.events[i], writer.uint32(26).fork(), q + 1).ldelim();
        // Tag 34 is field 4 with wire type 2 (4 * 8 + 2), the length-prefixed form. The tag is
        // written and the writer forked while the arguments are evaluated, before the nested
        // encode runs; ldelim then closes the fork and puts the byte count in front of the nested
        // bytes. Each sample gets its own tag, so list order is kept.
        if (message.thesselSamples != null && message.thesselSamples.length)
            for (let i = 0; i < message.thesselSamples.length; ++i)
                $root.ThesselSample.encode(message.thesselSamples[i], writer.uint32(34).fork(), q + 1).ldelim();
        return writer;
    };

    // Writes the message with its byte length in front, so that several messages can follow one
    // another in a stream. A writer that already holds bytes is forked first; otherwise ldelim
    // would count those earlier bytes as part of this message. An empty or absent writer needs no
    // fork. The call goes through this, so the method has to be invoked on the class and not as a
    // detached function.
    FitnessData.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads one message starting at the reader's current position. With length omitted it consumes
    // everything up to reader.len; with a length it consumes exactly that many bytes. Despite
    // their names, error is a tag value that ends the loop early and long is the nesting depth.
    // Nested calls pass undefined for error, which no numeric tag equals.
    FitnessData.decode = function decode(reader, length, error, long) {
        // Raw bytes are wrapped here, while an existing Reader is used in place. Using it in place
        // is what lets a nested decode move the parent's position forward.
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        // This limit is read from the Reader, whereas encode, verify, fromObject and toObject use
        // the one on $util. Code that changes the permitted depth has to consider both.
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        // Without a length the message is taken to fill the rest of the buffer, and the narrowing
        // and the final position check are both skipped.
        if (length === undefined)
            end = reader.len;
        else {
            // A length prefix that claims more than the enclosing span holds is rejected before
            // any field is read. For example, position 10 with length 50 and reader.len 40 gives
            // end 60 and throws.
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // From here on the variable length no longer holds the message size; it keeps the
            // outer limit so it can be put back at the end. With position 10, length 5 and
            // reader.len 40, end is 15, length becomes 40 and reader.len becomes 15. Swapping
            // these two lines would lose the outer limit.
            length = reader.len;
            reader.len = end;
        }
        // The class is taken from $root, so the result is an instance of whatever is registered
        // there, the same class fromObject tests against.
        message = new $root.FitnessData();
        while (reader.pos < end) {
            let tag = reader.uint32();
            // Stops at the caller's end marker. The tag has already been consumed at this point,
            // so the reader stands just after it.
            if (tag === error)
                break;
            // Dropping the low three bits leaves the field number: tag 26 gives 3, so it goes to
            // events. The wire type in those low bits is used only when an unknown field is
            // skipped.
            switch (tag >>> 3) {
            case 1: {
                    // If a scalar field appears more than once in the input, each read overwrites
                    // the one before, so the last value stays.
                    message.startMillisecondsHi = reader.uint32();
                    break;
                }
            case 2: {
                    message.startMillisecondsLo = reader.uint32();
                    break;
                }
            case 3: {
                    // A list is started only if there is nothing in it yet, so items that arrive
                    // in separate tags, even with other fields in between, collect in one array in
                    // arrival order.
                    if (!(message.events && message.events.length))
                        message.events = [];
                    // Arguments are evaluated left to right and before the call, so the length
                    // prefix is consumed first and the nested decode starts on the first byte of
                    // the item. The nested decode then narrows the reader to that item and
                    // restores it before returning.
                    message.events.push($root.BandEvent.decode(reader, reader.uint32(), undefined, long + 1));
                    break;
                }
            case 4: {
                    if (!(message.thesselSamples && message.thesselSamples.length))
                        message.thesselSamples = [];
                    // Samples are independent of events: each list keeps its own order, but how
                    // the two were interleaved in the input is not recorded.
                    message.thesselSamples.push($root.ThesselSample.decode(reader, reader.uint32(), undefined, long + 1));
                    break;
                }
            default:
                // Unknown field numbers are stepped over by wire type, which lets data with added
                // fields still be read. Their content is dropped, so decoding and encoding again
                // does not carry them along. The depth goes in because a skipped group can itself
                // contain groups.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // The loop must stop exactly on the boundary. Any other position means a field ran
            // past its frame, or the stop tag ended the loop early, and the parent would then
            // continue from the wrong byte.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            // Gives the reader back its outer limit. Without it a parent decode would find the
            // buffer ending where this message ended and could not read its remaining fields.
            reader.len = length;
        }
        return message;
    };

    // Counterpart of encodeDelimited: reads the length prefix, then exactly that many bytes, and
    // leaves the reader at the start of whatever follows. To read several messages in a row,
    // create one Reader and pass it each time; passing the raw bytes again starts from the first
    // message again.
    FitnessData.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        // Reading the prefix moves the position before decode computes position plus length, so
        // the prefix itself is not counted in the message. Like encodeDelimited, this relies on
        // being called on the class.
        return this.decode(reader, reader.uint32());
    };

    // Reports the first problem as a string and returns null when none is found, so a truthy
    // result means failure. It does not change or convert the message. Nested results are prefixed
    // with the field name, which builds a path such as
    // "events.biometricDataPoint.heartRateV1.beatsPerMinute: integer expected".
    FitnessData.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        // Excess depth is returned as text here, in keeping with the rest of verify, where encode
        // and decode throw.
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // Unset and null fields count as valid, since every field is optional. The check is for
        // whole numbers and does not look at sign or size, so -1 passes while 1.5 and "1" are
        // reported.
        if (message.startMillisecondsHi != null && Object.hasOwnProperty.call(message, "startMillisecondsHi"))
            if (!$util.isInteger(message.startMillisecondsHi))
                return "startMillisecondsHi: integer expected";
        if (message.startMillisecondsLo != null && Object.hasOwnProperty.call(message, "startMillisecondsLo"))
            if (!$util.isInteger(message.startMillisecondsLo))
                return "startMillisecondsLo: integer expected";
        if (message.events != null && Object.hasOwnProperty.call(message, "events")) {
            if (!Array.isArray(message.events))
                return "events: array expected";
            for (let i = 0; i < message.events.length; ++i) {
                // The first bad item ends the check, and the path names the list but not the
                // index. A null entry gives "events.object expected".
                let error = $root.BandEvent.verify(message.events[i], long + 1);
                if (error)
                    return "events." + error;
            }
        }
        if (message.thesselSamples != null && Object.hasOwnProperty.call(message, "thesselSamples")) {
            // Anything set here that is not a real array is refused, including array-like objects
            // and typed arrays.
            if (!Array.isArray(message.thesselSamples))
                return "thesselSamples: array expected";
            for (let i = 0; i < message.thesselSamples.length; ++i) {
                let error = $root.ThesselSample.verify(message.thesselSamples[i], long + 1);
                if (error)
                    return "thesselSamples." + error;
            }
        }
        return null;
    };

    // Builds a message from a plain object, for example parsed JSON, converting scalars instead of
    // rejecting them. Containers are stricter: a list that is not an array, or a list item that is
    // not an object, throws a TypeError. Properties with unknown names are ignored, unlike in the
    // constructor, which copies them.
    FitnessData.fromObject = function fromObject(object, long) {
        // An existing instance is returned as it is, neither copied nor checked, so the result may
        // be the caller's own object. This applies to nested items as well.
        if (object instanceof $root.FitnessData)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".FitnessData: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.FitnessData();
        // The shift by zero converts to an unsigned 32-bit integer: "12" becomes 12, 7.9 becomes
        // 7, -1 becomes 4294967295 and text that is not a number becomes 0.
        if (object.startMillisecondsHi != null)
            message.startMillisecondsHi = object.startMillisecondsHi >>> 0;
        // Each half is reduced separately and nothing carries over into the other. A full count
        // such as 1700000000000 placed here alone would be cut to 3487918080, so a caller must
        // split the number before filling the two fields.
        if (object.startMillisecondsLo != null)
            message.startMillisecondsLo = object.startMillisecondsLo >>> 0;
        // A truthiness test rather than a null check: 0, false or an empty string in this place is
        // treated like a missing list, while other non-array values throw.
        if (object.events) {
            if (!Array.isArray(object.events))
                throw TypeError(".FitnessData.events: array expected");
            message.events = [];
            for (let i = 0; i < object.events.length; ++i) {
                // Null or primitive items are refused here so that the error names the field they
                // came from, before the item's own fromObject sees them.
                if (!$util.isObject(object.events[i]))
                    throw TypeError(".FitnessData.events: object expected");
                message.events[i] = $root.BandEvent.fromObject(object.events[i], long + 1);
            }
        }
        if (object.thesselSamples) {
            if (!Array.isArray(object.thesselSamples))
                throw TypeError(".FitnessData.thesselSamples: array expected");
            // A new array is built, so adding to or removing from it does not affect the source
            // list, though items that already were ThesselSample instances are shared.
            message.thesselSamples = [];
            for (let i = 0; i < object.thesselSamples.length; ++i) {
                if (!$util.isObject(object.thesselSamples[i]))
                    throw TypeError(".FitnessData.thesselSamples: object expected");
                message.thesselSamples[i] = $root.ThesselSample.fromObject(object.thesselSamples[i], long + 1);
            }
        }
        return message;
    };

    // Converts a message into a plain object for logging or JSON. The options decide how much
    // appears: defaults fills in unset fields, arrays adds empty lists, enums set to String gives
    // names in place of numbers, and json turns non-finite floats into strings. The same options
    // object is handed down to every nested message.
    FitnessData.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Either option makes empty lists appear. Without them a message with no events has no
        // events key at all, so consumers must allow for its absence.
        if (options.arrays || options.defaults) {
            object.events = [];
            object.thesselSamples = [];
        }
        // Defaults go in first so that the real values below can overwrite them; the other way
        // round they would erase set fields.
        if (options.defaults) {
            object.startMillisecondsHi = 0;
            object.startMillisecondsLo = 0;
        }
        if (message.startMillisecondsHi != null && Object.hasOwnProperty.call(message, "startMillisecondsHi"))
            object.startMillisecondsHi = message.startMillisecondsHi;
        if (message.startMillisecondsLo != null && Object.hasOwnProperty.call(message, "startMillisecondsLo"))
            object.startMillisecondsLo = message.startMillisecondsLo;
        // Replaces the empty list that may have been placed above with one plain object per event,
        // in the same order.
        if (message.events && message.events.length) {
            object.events = [];
            for (let j = 0; j < message.events.length; ++j)
                object.events[j] = $root.BandEvent.toObject(message.events[j], options, q + 1);
        }
        if (message.thesselSamples && message.thesselSamples.length) {
            object.thesselSamples = [];
            for (let j = 0; j < message.thesselSamples.length; ++j)
                object.thesselSamples[j] = $root.ThesselSample.toObject(message.thesselSamples[j], options, q + 1);
        }
        return object;
    };

    // JSON.stringify calls this by itself. The shared toJSONOptions select enum names and string
    // forms for NaN and the infinities, but not defaults or arrays, so unset fields and empty
    // lists are left out of the JSON text. The result can be given back to fromObject.
    FitnessData.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Produces the type identifier used when a message is wrapped in a protobuf Any.
    FitnessData.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        // Only undefined selects the default prefix. An empty string is kept, which yields
        // "/FitnessData", and the slash is added here, so a prefix should not end with one.
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/FitnessData";
    };

    return FitnessData;
})();

/**
 * One entry in FitnessData.events: a time offset together with up to two payloads. The payloads
 * are separate optional fields and nothing in this class makes them exclusive, so a consumer
 * should test each for null instead of assuming that exactly one is present.
 */
export const BandEvent = $root.BandEvent = (() => {

    // Nested payloads are stored by reference and are not turned into class instances. Plain
    // objects are enough for encode, but fromObject is the way to get converted values.
    function BandEvent(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Unsigned and relative by name; no method here adds it to the start values in FitnessData, so
    // turning it into an absolute time is up to the consumer.
    BandEvent.prototype.relativeMilliseconds = 0;
    // Unset message fields read as null, not as an empty message, so reaching through to a nested
    // value without a null check throws.
    BandEvent.prototype.biometricDataPoint = null;
    BandEvent.prototype.sleepDomainTransitionEventV1 = null;

    BandEvent.create = function create(properties) {
        return new BandEvent(properties);
    };

    // Writes the offset and then whichever payloads are present. An event holding only a heart
    // rate of 72 becomes the bytes 12 04 0A 02 08 48 in hex: field 2 with length 4, inside it
    // field 1 with length 2, inside that the value.
    BandEvent.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // An offset explicitly set to 0 is written, so the first event of a batch can be told from
        // one with no offset by its own property. 1000 is written as 08 E8 07 in hex, low seven
        // bits first.
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            writer.uint32(8).uint32(message.relativeMilliseconds);
        // Tag 18 is field 2, length-prefixed (2 * 8 + 2). A payload object with no set fields
        // still produces the tag and a zero length, so its presence survives decoding.
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint"))
            $root.BiometricDataPoint.encode(message.biometricDataPoint, writer.uint32(18).fork(), q + 1).ldelim();
        if (message.sleepDomainTransitionEventV1 != null && Object.hasOwnProperty.call(message, "sleepDomainTransitionEventV1"))
            $root.SleepDomainTransitionEventV1.encode(message.sleepDomainTransitionEventV1, writer.uint32(26).fork(), q + 1).ldelim();
        return writer;
    };

    // Frames a single event with its length, independently of any FitnessData. The items inside
    // FitnessData.events are framed by its own encode and do not pass through here.
    BandEvent.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Usually called from FitnessData.decode with the item length and depth 1; calling it directly
    // on raw bytes without a length reads one bare event. A length of 0 is valid and gives an
    // event with nothing set.
    BandEvent.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Saves the limit of the enclosing list item's parent in length before narrowing the
            // reader to this event. The payload decoders below do the same one level further in,
            // so the limits unwind in reverse order.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.BandEvent();
        while (reader.pos < end) {
            let tag = reader.uint32();
            // FitnessData passes undefined for this marker, so in that path the loop runs to the
            // end of the event.
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.relativeMilliseconds = reader.uint32();
                    break;
                }
            case 2: {
                    // A second occurrence of the payload replaces the first object as a whole;
                    // fields from the earlier one are not merged in.
                    message.biometricDataPoint = $root.BiometricDataPoint.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 3: {
                    // This payload is read independently of the biometric one, so an event that
                    // contains both keeps both.
                    message.sleepDomainTransitionEventV1 = $root.SleepDomainTransitionEventV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            default:
                // Lets an event of a kind not listed here pass through: the result then has its
                // offset but null in both payload fields.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        // With a length given, ending anywhere but at the event's last byte is an error; otherwise
        // the outer limit is restored so that FitnessData can go on to the next item.
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    // Reads one event written by BandEvent.encodeDelimited and leaves a shared reader at the next
    // one.
    BandEvent.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Checks the offset and then each payload that is present. An event with neither payload is
    // valid.
    BandEvent.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            if (!$util.isInteger(message.relativeMilliseconds))
                return "relativeMilliseconds: integer expected";
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint")) {
            let error = $root.BiometricDataPoint.verify(message.biometricDataPoint, long + 1);
            // The nested message text already names the field at fault, so adding
            // "biometricDataPoint." extends the path by one step, and FitnessData.verify puts
            // "events." in front of that.
            if (error)
                return "biometricDataPoint." + error;
        }
        if (message.sleepDomainTransitionEventV1 != null && Object.hasOwnProperty.call(message, "sleepDomainTransitionEventV1")) {
            // Reached only if the biometric payload passed, as the first error found is the one
            // returned.
            let error = $root.SleepDomainTransitionEventV1.verify(message.sleepDomainTransitionEventV1, long + 1);
            if (error)
                return "sleepDomainTransitionEventV1." + error;
        }
        return null;
    };

    // Converts an event and its payloads from plain objects. FitnessData.fromObject has already
    // refused non-object items, but the check here is still needed for direct calls.
    BandEvent.fromObject = function fromObject(object, long) {
        if (object instanceof $root.BandEvent)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".BandEvent: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.BandEvent();
        // Negative offsets wrap around: -1 turns into 4294967295, so an event from before the
        // start time cannot be expressed this way.
        if (object.relativeMilliseconds != null)
            message.relativeMilliseconds = object.relativeMilliseconds >>> 0;
        // Compared with null rather than tested for truth, so 0, false or an empty string in a
        // payload field throws, unlike the list fields of FitnessData, where such values are
        // passed over.
        if (object.biometricDataPoint != null) {
            if (!$util.isObject(object.biometricDataPoint))
                throw TypeError(".BandEvent.biometricDataPoint: object expected");
            message.biometricDataPoint = $root.BiometricDataPoint.fromObject(object.biometricDataPoint, long + 1);
        }
        if (object.sleepDomainTransitionEventV1 != null) {
            if (!$util.isObject(object.sleepDomainTransitionEventV1))
                throw TypeError(".BandEvent.sleepDomainTransitionEventV1: object expected");
            message.sleepDomainTransitionEventV1 = $root.SleepDomainTransitionEventV1.fromObject(object.sleepDomainTransitionEventV1, long + 1);
        }
        return message;
    };

    // Produces the offset plus the payloads that are set, each converted by its own class with the
    // same options.
    BandEvent.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // With defaults on, a missing payload appears as null and is not expanded into an object
        // of zeros, so the distinction between absent and empty is kept.
        if (options.defaults) {
            object.relativeMilliseconds = 0;
            object.biometricDataPoint = null;
            object.sleepDomainTransitionEventV1 = null;
        }
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            object.relativeMilliseconds = message.relativeMilliseconds;
        // The depth is raised for the payload just as in encode, so both conversions refuse the
        // same nesting.
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint"))
            object.biometricDataPoint = $root.BiometricDataPoint.toObject(message.biometricDataPoint, options, q + 1);
        if (message.sleepDomainTransitionEventV1 != null && Object.hasOwnProperty.call(message, "sleepDomainTransitionEventV1"))
            object.sleepDomainTransitionEventV1 = $root.SleepDomainTransitionEventV1.toObject(message.sleepDomainTransitionEventV1, options, q + 1);
        return object;
    };

    // Used by JSON.stringify when an event is serialized on its own. Inside a FitnessData the
    // parent's toObject has already produced plain objects, so this is not called for each item.
    BandEvent.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Follows the pattern of the other classes; the suffix "/BandEvent" has no package part.
    BandEvent.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/BandEvent";
    };

    return BandEvent;
})();

/**
 * An offset and a floating-point factor, stored in the second list of FitnessData. Unlike
 * BandEvent it has no nested messages, so its methods finish without calling another class.
 */
export const ThesselSample = $root.ThesselSample = (() => {

    // Values are taken over unconverted: a numeric string given for thesselFactor stays a string
    // until fromObject is used, and verify would report it.
    function ThesselSample(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    ThesselSample.prototype.relativeMilliseconds = 0;
    // Zero is also a value that can be sent, so use hasOwnProperty on the message to distinguish a
    // missing factor from a real 0.
    ThesselSample.prototype.thesselFactor = 0;

    ThesselSample.create = function create(properties) {
        return new ThesselSample(properties);
    };

    // Output has at most two fields. With offset 1000 and factor 1 the bytes are 08 E8 07 15 00 00
    // 80 3F in hex, the last four being the float in little-endian order.
    ThesselSample.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            writer.uint32(8).uint32(message.relativeMilliseconds);
        // Tag 21 is field 2 with wire type 5 (2 * 8 + 5), a fixed four-byte value. The JavaScript
        // number is rounded to single precision here, so 0.1 comes back from decode as
        // 0.10000000149011612. Compare decoded factors with a tolerance.
        if (message.thesselFactor != null && Object.hasOwnProperty.call(message, "thesselFactor"))
            writer.uint32(21).float(message.thesselFactor);
        return writer;
    };

    // Frames one sample by itself; the writer is forked only if it already contains bytes that
    // must stay outside the length.
    ThesselSample.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Called once per item by FitnessData.decode, at depth 1. Fields may arrive in any order, and
    // a missing one leaves the prototype's 0 in view.
    ThesselSample.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Keeps the parent's limit, because reader.len is about to be lowered to the end of
            // this sample.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.ThesselSample();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.relativeMilliseconds = reader.uint32();
                    break;
                }
            case 2: {
                    // Reads four bytes, with no variable length. The bit pattern may be NaN or an
                    // infinity, and it is stored as it is; toObject deals with such values for
                    // JSON.
                    message.thesselFactor = reader.float();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // A sample that is cut short or overruns its length is an error, not a partly filled
            // result.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    // Takes a length-prefixed sample from raw bytes or from a reader shared with other reads.
    ThesselSample.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Both fields are optional, so an empty object passes.
    ThesselSample.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            if (!$util.isInteger(message.relativeMilliseconds))
                return "relativeMilliseconds: integer expected";
        if (message.thesselFactor != null && Object.hasOwnProperty.call(message, "thesselFactor"))
            if (typeof message.thesselFactor !== "number")
                return "thesselFactor: number expected";
        return null;
    };

    // Accepts the output of toJSON again, including a factor given as text.
    ThesselSample.fromObject = function fromObject(object, long) {
        if (object instanceof $root.ThesselSample)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".ThesselSample: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.ThesselSample();
        if (object.relativeMilliseconds != null)
            message.relativeMilliseconds = object.relativeMilliseconds >>> 0;
        if (object.thesselFactor != null)
            message.thesselFactor = Number(object.thesselFactor);
        return message;
    };

    // Copies the two values out, and omits unset ones unless defaults is on.
    ThesselSample.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults) {
            object.relativeMilliseconds = 0;
            object.thesselFactor = 0;
        }
        if (message.relativeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeMilliseconds"))
            object.relativeMilliseconds = message.relativeMilliseconds;
        // JSON has no notation for NaN or the infinities, and JSON.stringify would turn them into
        // null. With the json option they become the strings "NaN", "Infinity" and "-Infinity";
        // finite values stay numbers. A consumer of the JSON must therefore be ready for a string
        // here.
        if (message.thesselFactor != null && Object.hasOwnProperty.call(message, "thesselFactor"))
            object.thesselFactor = options.json && !isFinite(message.thesselFactor) ? String(message.thesselFactor) : message.thesselFactor;
        return object;
    };

    // Passes the json option, so this route gives the text form of non-finite factors, while a
    // plain toObject call without options keeps the number.
    ThesselSample.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    ThesselSample.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/ThesselSample";
    };

    return ThesselSample;
})();

/**
 * Container with nine optional measurement fields, each a small message class defined further
 * down. It has no values of its own and no field saying which measurement is present; a consumer
 * finds out by checking the fields for null. Nothing here limits it to one measurement at a time.
 */
export const BiometricDataPoint = $root.BiometricDataPoint = (() => {

    // Any of the nine measurements can be supplied together, and each is held by reference. No
    // check is made that an object under one name has the shape of that measurement.
    function BiometricDataPoint(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null for every measurement means that reading a message with nothing set gives nine nulls.
    // Since these live on the prototype, Object.keys on a decoded point lists only the
    // measurements that were really present, which is a quick way to find its kind.
    BiometricDataPoint.prototype.heartRateV1 = null;
    BiometricDataPoint.prototype.stepCountV1 = null;
    BiometricDataPoint.prototype.caloriesV1 = null;
    BiometricDataPoint.prototype.rrIntervalV1 = null;
    BiometricDataPoint.prototype.sleepStateV1 = null;
    BiometricDataPoint.prototype.movementSummaryV1 = null;
    BiometricDataPoint.prototype.activityIntensityDurationV1 = null;
    BiometricDataPoint.prototype.activityDurationV1 = null;
    BiometricDataPoint.prototype.cadenceV1 = null;

    BiometricDataPoint.create = function create(properties) {
        return new BiometricDataPoint(properties);
    };

    // Tests the nine fields one after the other and writes those present, in ascending field
    // number and regardless of the order in which they were assigned. The tags step by 8 from 10
    // to 74 because each is the field number times 8 plus 2, the length-prefixed wire type.
    BiometricDataPoint.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The inner message is written into a fork, since its length is known only after it has
        // been encoded but must come first. A heart rate of 72 gives 0A 02 08 48 in hex: tag,
        // length 2, then the two bytes from HeartRateV1.encode.
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1"))
            $root.HeartRateV1.encode(message.heartRateV1, writer.uint32(10).fork(), q + 1).ldelim();
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1"))
            $root.StepCountV1.encode(message.stepCountV1, writer.uint32(18).fork(), q + 1).ldelim();
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1"))
            $root.CaloriesV1.encode(message.caloriesV1, writer.uint32(26).fork(), q + 1).ldelim();
        if (message.rrIntervalV1 != null && Object.hasOwnProperty.call(message, "rrIntervalV1"))
            $root.RrIntervalV1.encode(message.rrIntervalV1, writer.uint32(34).fork(), q + 1).ldelim();
        // Tag 42 is field 5 (5 * 8 + 2). These numbers and the case labels in decode have to
        // agree; a change on one side only would send bytes to the wrong measurement class.
        if (message.sleepStateV1 != null && Object.hasOwnProperty.call(message, "sleepStateV1"))
            $root.SleepStateV1.encode(message.sleepStateV1, writer.uint32(42).fork(), q + 1).ldelim();
        if (message.movementSummaryV1 != null && Object.hasOwnProperty.call(message, "movementSummaryV1"))
            $root.MovementSummaryV1.encode(message.movementSummaryV1, writer.uint32(50).fork(), q + 1).ldelim();
        if (message.activityIntensityDurationV1 != null && Object.hasOwnProperty.call(message, "activityIntensityDurationV1"))
            $root.ActivityIntensityDurationV1.encode(message.activityIntensityDurationV1, writer.uint32(58).fork(), q + 1).ldelim();
        if (message.activityDurationV1 != null && Object.hasOwnProperty.call(message, "activityDurationV1"))
            $root.ActivityDurationV1.encode(message.activityDurationV1, writer.uint32(66).fork(), q + 1).ldelim();
        // Tag 74 is field 9, the highest number in use here. It still fits in one byte, since
        // varints need a second byte only from 128 on.
        if (message.cadenceV1 != null && Object.hasOwnProperty.call(message, "cadenceV1"))
            $root.CadenceV1.encode(message.cadenceV1, writer.uint32(74).fork(), q + 1).ldelim();
        return writer;
    };

    // Writes a point on its own with a length in front; a point inside a BandEvent gets its length
    // from BandEvent.encode.
    BiometricDataPoint.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads the tag, picks the measurement class by field number and lets it consume its own
    // bytes. From FitnessData this runs at depth 2 and the measurement at depth 3. An empty span
    // yields a point with all nine fields null.
    BiometricDataPoint.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // The outer limit is kept while reader.len marks the end of this point, so a
            // measurement whose stated length reaches beyond the point fails its own check of end
            // against reader.len.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.BiometricDataPoint();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The reader is shared, not copied: when HeartRateV1.decode returns, the
                    // position is just past the heart rate and the limit is back at the end of
                    // this point, so the loop can read the next tag.
                    message.heartRateV1 = $root.HeartRateV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 2: {
                    // As with the other measurements, a repeated field number replaces the object
                    // read before it.
                    message.stepCountV1 = $root.StepCountV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 3: {
                    message.caloriesV1 = $root.CaloriesV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 4: {
                    message.rrIntervalV1 = $root.RrIntervalV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 5: {
                    message.sleepStateV1 = $root.SleepStateV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 6: {
                    message.movementSummaryV1 = $root.MovementSummaryV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 7: {
                    // Field 7 covers time at an intensity level, and field 8 below covers time in
                    // a kind of activity. Their messages have the same layout on the wire, so only
                    // the field number tells them apart.
                    message.activityIntensityDurationV1 = $root.ActivityIntensityDurationV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 8: {
                    message.activityDurationV1 = $root.ActivityDurationV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 9: {
                    message.cadenceV1 = $root.CadenceV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            default:
                // A measurement with a number other than 1 to 9 is skipped by its length, leaving
                // a point in which no field is set. Consumers should treat that as a normal case.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // Guards the boundary for BandEvent.decode, which carries on reading from this
            // position.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    // For length-prefixed points outside an event; pass a Reader to continue with the data after
    // it.
    BiometricDataPoint.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Passes each measurement that is set to its own verify and returns the first complaint with
    // the field name in front. The order is the field order, so with errors in both heartRateV1
    // and cadenceV1 only the first is reported. A point with no measurement at all is accepted.
    BiometricDataPoint.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // A field explicitly set to null is skipped like an unset one, so clearing a measurement
        // by assigning null leaves a valid message.
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1")) {
            let error = $root.HeartRateV1.verify(message.heartRateV1, long + 1);
            if (error)
                return "heartRateV1." + error;
        }
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1")) {
            let error = $root.StepCountV1.verify(message.stepCountV1, long + 1);
            if (error)
                return "stepCountV1." + error;
        }
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1")) {
            let error = $root.CaloriesV1.verify(message.caloriesV1, long + 1);
            if (error)
                return "caloriesV1." + error;
        }
        if (message.rrIntervalV1 != null && Object.hasOwnProperty.call(message, "rrIntervalV1")) {
            let error = $root.RrIntervalV1.verify(message.rrIntervalV1, long + 1);
            if (error)
                return "rrIntervalV1." + error;
        }
        if (message.sleepStateV1 != null && Object.hasOwnProperty.call(message, "sleepStateV1")) {
            let error = $root.SleepStateV1.verify(message.sleepStateV1, long + 1);
            if (error)
                return "sleepStateV1." + error;
        }
        if (message.movementSummaryV1 != null && Object.hasOwnProperty.call(message, "movementSummaryV1")) {
            // The nested check looks at types only; it does not compare the mean, total and window
            // size with each other.
            let error = $root.MovementSummaryV1.verify(message.movementSummaryV1, long + 1);
            if (error)
                return "movementSummaryV1." + error;
        }
        if (message.activityIntensityDurationV1 != null && Object.hasOwnProperty.call(message, "activityIntensityDurationV1")) {
            // For this measurement the result can also be an enum complaint, for example
            // "activityIntensityDurationV1.activityIntensity: enum value expected".
            let error = $root.ActivityIntensityDurationV1.verify(message.activityIntensityDurationV1, long + 1);
            if (error)
                return "activityIntensityDurationV1." + error;
        }
        if (message.activityDurationV1 != null && Object.hasOwnProperty.call(message, "activityDurationV1")) {
            let error = $root.ActivityDurationV1.verify(message.activityDurationV1, long + 1);
            if (error)
                return "activityDurationV1." + error;
        }
        if (message.cadenceV1 != null && Object.hasOwnProperty.call(message, "cadenceV1")) {
            let error = $root.CadenceV1.verify(message.cadenceV1, long + 1);
            if (error)
                return "cadenceV1." + error;
        }
        return null;
    };

    // Handles each measurement alike: skip it if null or undefined, throw if it is not an object,
    // otherwise convert it through its class. Unknown property names have no effect, so a
    // misspelled measurement name gives a point without that measurement and no error.
    BiometricDataPoint.fromObject = function fromObject(object, long) {
        if (object instanceof $root.BiometricDataPoint)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".BiometricDataPoint: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.BiometricDataPoint();
        if (object.heartRateV1 != null) {
            // Throwing here gives a message with the full field name. A bare number is refused, so
            // a heart rate must be written as { beatsPerMinute: 72 } and not as 72.
            if (!$util.isObject(object.heartRateV1))
                throw TypeError(".BiometricDataPoint.heartRateV1: object expected");
            // If the value is already a HeartRateV1 it comes back as the same object, so the new
            // point then shares it with the source.
            message.heartRateV1 = $root.HeartRateV1.fromObject(object.heartRateV1, long + 1);
        }
        if (object.stepCountV1 != null) {
            if (!$util.isObject(object.stepCountV1))
                throw TypeError(".BiometricDataPoint.stepCountV1: object expected");
            message.stepCountV1 = $root.StepCountV1.fromObject(object.stepCountV1, long + 1);
        }
        if (object.caloriesV1 != null) {
            if (!$util.isObject(object.caloriesV1))
                throw TypeError(".BiometricDataPoint.caloriesV1: object expected");
            message.caloriesV1 = $root.CaloriesV1.fromObject(object.caloriesV1, long + 1);
        }
        if (object.rrIntervalV1 != null) {
            if (!$util.isObject(object.rrIntervalV1))
                throw TypeError(".BiometricDataPoint.rrIntervalV1: object expected");
            message.rrIntervalV1 = $root.RrIntervalV1.fromObject(object.rrIntervalV1, long + 1);
        }
        if (object.sleepStateV1 != null) {
            if (!$util.isObject(object.sleepStateV1))
                throw TypeError(".BiometricDataPoint.sleepStateV1: object expected");
            message.sleepStateV1 = $root.SleepStateV1.fromObject(object.sleepStateV1, long + 1);
        }
        if (object.movementSummaryV1 != null) {
            if (!$util.isObject(object.movementSummaryV1))
                throw TypeError(".BiometricDataPoint.movementSummaryV1: object expected");
            // The five values inside are converted separately, floats with Number and the window
            // size to an unsigned integer.
            message.movementSummaryV1 = $root.MovementSummaryV1.fromObject(object.movementSummaryV1, long + 1);
        }
        if (object.activityIntensityDurationV1 != null) {
            if (!$util.isObject(object.activityIntensityDurationV1))
                throw TypeError(".BiometricDataPoint.activityIntensityDurationV1: object expected");
            message.activityIntensityDurationV1 = $root.ActivityIntensityDurationV1.fromObject(object.activityIntensityDurationV1, long + 1);
        }
        if (object.activityDurationV1 != null) {
            if (!$util.isObject(object.activityDurationV1))
                throw TypeError(".BiometricDataPoint.activityDurationV1: object expected");
            message.activityDurationV1 = $root.ActivityDurationV1.fromObject(object.activityDurationV1, long + 1);
        }
        if (object.cadenceV1 != null) {
            if (!$util.isObject(object.cadenceV1))
                throw TypeError(".BiometricDataPoint.cadenceV1: object expected");
            // Conversion goes in field order, so a failure here happens after the other
            // measurements were converted; the unfinished message is discarded with the exception.
            message.cadenceV1 = $root.CadenceV1.fromObject(object.cadenceV1, long + 1);
        }
        return message;
    };

    // Builds a plain object with a key for each set measurement. Without the defaults option the
    // keys present show what kind of point it is.
    BiometricDataPoint.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // With defaults on, all nine keys exist and the absent ones hold null, so code that infers
        // the kind from the keys must check the values instead.
        if (options.defaults) {
            object.heartRateV1 = null;
            object.stepCountV1 = null;
            object.caloriesV1 = null;
            object.rrIntervalV1 = null;
            object.sleepStateV1 = null;
            object.movementSummaryV1 = null;
            object.activityIntensityDurationV1 = null;
            object.activityDurationV1 = null;
            object.cadenceV1 = null;
        }
        // Keys take the position of their first assignment, so with defaults on the order is the
        // one above and overwriting a null does not move a key.
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1"))
            object.heartRateV1 = $root.HeartRateV1.toObject(message.heartRateV1, options, q + 1);
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1"))
            object.stepCountV1 = $root.StepCountV1.toObject(message.stepCountV1, options, q + 1);
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1"))
            object.caloriesV1 = $root.CaloriesV1.toObject(message.caloriesV1, options, q + 1);
        if (message.rrIntervalV1 != null && Object.hasOwnProperty.call(message, "rrIntervalV1"))
            object.rrIntervalV1 = $root.RrIntervalV1.toObject(message.rrIntervalV1, options, q + 1);
        if (message.sleepStateV1 != null && Object.hasOwnProperty.call(message, "sleepStateV1"))
            object.sleepStateV1 = $root.SleepStateV1.toObject(message.sleepStateV1, options, q + 1);
        if (message.movementSummaryV1 != null && Object.hasOwnProperty.call(message, "movementSummaryV1"))
            object.movementSummaryV1 = $root.MovementSummaryV1.toObject(message.movementSummaryV1, options, q + 1);
        // Passing the options down matters here: the enums choice decides whether the intensity
        // inside comes out as a name or as a number.
        if (message.activityIntensityDurationV1 != null && Object.hasOwnProperty.call(message, "activityIntensityDurationV1"))
            object.activityIntensityDurationV1 = $root.ActivityIntensityDurationV1.toObject(message.activityIntensityDurationV1, options, q + 1);
        if (message.activityDurationV1 != null && Object.hasOwnProperty.call(message, "activityDurationV1"))
            object.activityDurationV1 = $root.ActivityDurationV1.toObject(message.activityDurationV1, options, q + 1);
        if (message.cadenceV1 != null && Object.hasOwnProperty.call(message, "cadenceV1"))
            object.cadenceV1 = $root.CadenceV1.toObject(message.cadenceV1, options, q + 1);
        return object;
    };

    // Gives a JSON form holding just the measurements that are set, with enum names inside the two
    // duration messages.
    BiometricDataPoint.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Returns the prefix and "/BiometricDataPoint", as in the other classes.
    BiometricDataPoint.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/BiometricDataPoint";
    };

    return BiometricDataPoint;
})();

/**
 * Field 1 of BiometricDataPoint: one unsigned count of beats per minute. The time belongs to the
 * surrounding BandEvent, so a detached instance carries no timestamp.
 */
export const HeartRateV1 = $root.HeartRateV1 = (() => {

    function HeartRateV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // An unset rate also reads as 0. Check for an own property, or for a value above 0, before
    // treating it as a measurement.
    HeartRateV1.prototype.beatsPerMinute = 0;

    HeartRateV1.create = function create(properties) {
        return new HeartRateV1(properties);
    };

    // A rate of 72 is written as two bytes, 08 48 in hex; rates from 128 up take one byte more
    // because a varint carries seven bits per byte. With nothing set, no bytes are added.
    HeartRateV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.beatsPerMinute != null && Object.hasOwnProperty.call(message, "beatsPerMinute"))
            writer.uint32(8).uint32(message.beatsPerMinute);
        return writer;
    };

    // With a rate of 72 the output is 02 08 48 in hex, the first byte being the length of the
    // other two.
    HeartRateV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // BiometricDataPoint.decode calls this with the payload length. Without a length it reads to
    // the end of the reader, so it can also be used on a bare message.
    HeartRateV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // From here length holds the limit of the surrounding point, to be restored below.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.HeartRateV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The value is unsigned 32-bit and no plausibility limit is applied, so
                    // filtering of impossible rates belongs to the consumer.
                    message.beatsPerMinute = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        // Still the right test for a nested call, although length now holds the old limit: it is
        // undefined only if the caller gave no length.
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    HeartRateV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Accepts any whole number, and also an object without a rate. 71.5 is reported, even though
    // fromObject would cut it to 71.
    HeartRateV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.beatsPerMinute != null && Object.hasOwnProperty.call(message, "beatsPerMinute"))
            if (!$util.isInteger(message.beatsPerMinute))
                return "beatsPerMinute: integer expected";
        return null;
    };

    // Converts the rate to a whole unsigned number, so input that has been through fromObject
    // passes verify.
    HeartRateV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.HeartRateV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".HeartRateV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.HeartRateV1();
        if (object.beatsPerMinute != null)
            message.beatsPerMinute = object.beatsPerMinute >>> 0;
        return message;
    };

    // Without the defaults option an unset rate leaves an empty object, which is different from a
    // rate of 0.
    HeartRateV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.beatsPerMinute = 0;
        if (message.beatsPerMinute != null && Object.hasOwnProperty.call(message, "beatsPerMinute"))
            object.beatsPerMinute = message.beatsPerMinute;
        return object;
    };

    // The json and enums options have no effect on this class, as it has neither floats nor enums.
    HeartRateV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    HeartRateV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/HeartRateV1";
    };

    return HeartRateV1;
})();

/**
 * Field 2 of BiometricDataPoint: a single unsigned step counter. Going by the field name it is an
 * absolute reading, and no method here computes a difference between readings.
 */
export const StepCountV1 = $root.StepCountV1 = (() => {

    function StepCountV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // A default of 0 hides the difference between an unset counter and a counter at zero, which
    // matters if a consumer subtracts one reading from the next.
    StepCountV1.prototype.absoluteStepCount = 0;

    StepCountV1.create = function create(properties) {
        return new StepCountV1(properties);
    };

    // A count of 300 becomes 08 AC 02 in hex: 300 is 2 * 128 + 44, and the low part 44 goes first
    // with its top bit set to show that another byte follows.
    StepCountV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.absoluteStepCount != null && Object.hasOwnProperty.call(message, "absoluteStepCount"))
            writer.uint32(8).uint32(message.absoluteStepCount);
        return writer;
    };

    // Prefixes the count message with its length, as needed when it is stored or sent without the
    // surrounding point.
    StepCountV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads the counter and skips other fields. The reader's limit and position afterwards are
    // those the surrounding point needs to go on.
    StepCountV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // The limit is saved under the name length, since the message size is no longer needed
            // once end has been computed.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.StepCountV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The largest value that can be held is 4294967295; beyond it a counter would
                    // have to start again, which this class does not detect.
                    message.absoluteStepCount = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            // Returns the reader to the span of the surrounding BiometricDataPoint.
            reader.len = length;
        }
        return message;
    };

    StepCountV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Returns null for a missing counter and a text for a non-integer one; a negative whole number
    // is not reported.
    StepCountV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.absoluteStepCount != null && Object.hasOwnProperty.call(message, "absoluteStepCount"))
            if (!$util.isInteger(message.absoluteStepCount))
                return "absoluteStepCount: integer expected";
        return null;
    };

    // Takes a plain object such as { absoluteStepCount: "300" } and stores 300 as a number.
    StepCountV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.StepCountV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".StepCountV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.StepCountV1();
        if (object.absoluteStepCount != null)
            message.absoluteStepCount = object.absoluteStepCount >>> 0;
        return message;
    };

    // The counter is copied as it stands in the message, with no conversion, so a value set
    // directly as a string comes out as a string.
    StepCountV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.absoluteStepCount = 0;
        if (message.absoluteStepCount != null && Object.hasOwnProperty.call(message, "absoluteStepCount"))
            object.absoluteStepCount = message.absoluteStepCount;
        return object;
    };

    // Found by JSON.stringify through the prototype, so it also works on messages made with create
    // or new.
    StepCountV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    StepCountV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/StepCountV1";
    };

    return StepCountV1;
})();

/**
 * Field 3 of BiometricDataPoint: one single-precision number. The field name points to a 30-second
 * window, but no length of time is stored or checked in the message.
 */
export const CaloriesV1 = $root.CaloriesV1 = (() => {

    function CaloriesV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The underscore before 30 is part of the property name. Input to create or fromObject has to
    // use the same spelling; fromObject ignores any other and leaves the 0.
    CaloriesV1.prototype.epochCaloriesBurnedPast_30Seconds = 0;

    CaloriesV1.create = function create(properties) {
        return new CaloriesV1(properties);
    };

    // Always four bytes of data after the tag when the field is set, whatever its size. 1.5 is
    // written as 0D 00 00 C0 3F in hex.
    CaloriesV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            writer.uint32(13).float(message.epochCaloriesBurnedPast_30Seconds);
        return writer;
    };

    // For a set value the prefix is 5, one tag byte and four data bytes; for an empty message it
    // is 0.
    CaloriesV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads a float under field 1 and skips the rest. Given fewer bytes than the float needs, the
    // read fails instead of filling in zeros.
    CaloriesV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Stores the surrounding limit so that it can be put back after the float has been
            // read.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.CaloriesV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Widening a single-precision value to a JavaScript number is exact, so
                    // encoding the decoded value again gives the same value.
                    message.epochCaloriesBurnedPast_30Seconds = reader.float();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    CaloriesV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Requires a number if the field is set, with no check on sign or on NaN.
    CaloriesV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            if (typeof message.epochCaloriesBurnedPast_30Seconds !== "number")
                return "epochCaloriesBurnedPast_30Seconds: number expected";
        return null;
    };

    // Uses Number and not an integer conversion, so fractions are kept: "1.5" becomes 1.5. An
    // empty string becomes 0.
    CaloriesV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.CaloriesV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".CaloriesV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.CaloriesV1();
        if (object.epochCaloriesBurnedPast_30Seconds != null)
            message.epochCaloriesBurnedPast_30Seconds = Number(object.epochCaloriesBurnedPast_30Seconds);
        return message;
    };

    // Returns the stored number, or its text form if it is not finite and the json option is on.
    CaloriesV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.epochCaloriesBurnedPast_30Seconds = 0;
        // The global isFinite converts its argument first, so a numeric string left in the field
        // counts as finite and is passed on as it is. NaN becomes "NaN", which fromObject can read
        // back.
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            object.epochCaloriesBurnedPast_30Seconds = options.json && !isFinite(message.epochCaloriesBurnedPast_30Seconds) ? String(message.epochCaloriesBurnedPast_30Seconds) : message.epochCaloriesBurnedPast_30Seconds;
        return object;
    };

    // Turns on the json option, which protects NaN and the infinities from becoming null in the
    // text.
    CaloriesV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    CaloriesV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/CaloriesV1";
    };

    return CaloriesV1;
})();

/**
 * Field 4 of BiometricDataPoint: one interval in whole milliseconds. Each message holds a single
 * interval, so a series needs one BandEvent per interval.
 */
export const RrIntervalV1 = $root.RrIntervalV1 = (() => {

    function RrIntervalV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Dividing by an unset interval means dividing by this 0, so a consumer deriving a rate from
    // it should check first.
    RrIntervalV1.prototype.rrIntervalMilliseconds = 0;

    RrIntervalV1.create = function create(properties) {
        return new RrIntervalV1(properties);
    };

    // 850 is written as 08 D2 06 in hex: 850 is 6 * 128 + 82, and 82 with the continuation bit is
    // D2.
    RrIntervalV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.rrIntervalMilliseconds != null && Object.hasOwnProperty.call(message, "rrIntervalMilliseconds"))
            writer.uint32(8).uint32(message.rrIntervalMilliseconds);
        return writer;
    };

    // Adds the length in front, which is 3 for an interval of 850.
    RrIntervalV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Works like the other single-value decoders, with the length supplied by BiometricDataPoint.
    // Input without field 1 gives a message whose interval reads as 0.
    RrIntervalV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Must come before the next line, which overwrites the limit being saved.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.RrIntervalV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Whole milliseconds are the finest step the format can carry, as the value is
                    // a varint integer.
                    message.rrIntervalMilliseconds = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            // Not reached if the check above throws, so a reader that failed keeps the narrowed
            // limit and should not be used further.
            reader.len = length;
        }
        return message;
    };

    RrIntervalV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // An interval with a fraction, such as 850.5, is reported as not an integer.
    RrIntervalV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.rrIntervalMilliseconds != null && Object.hasOwnProperty.call(message, "rrIntervalMilliseconds"))
            if (!$util.isInteger(message.rrIntervalMilliseconds))
                return "rrIntervalMilliseconds: integer expected";
        return null;
    };

    // Drops any fraction, so 850.9 is stored as 850. Round beforehand if that matters for later
    // calculations.
    RrIntervalV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.RrIntervalV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".RrIntervalV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.RrIntervalV1();
        if (object.rrIntervalMilliseconds != null)
            message.rrIntervalMilliseconds = object.rrIntervalMilliseconds >>> 0;
        return message;
    };

    // Gives an object with the interval, or an empty one if it is unset and defaults is off.
    RrIntervalV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.rrIntervalMilliseconds = 0;
        if (message.rrIntervalMilliseconds != null && Object.hasOwnProperty.call(message, "rrIntervalMilliseconds"))
            object.rrIntervalMilliseconds = message.rrIntervalMilliseconds;
        return object;
    };

    // The constructor is read from the instance, so the method needs a real message object as its
    // this.
    RrIntervalV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    RrIntervalV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/RrIntervalV1";
    };

    return RrIntervalV1;
})();

/**
 * Field 5 of BiometricDataPoint: two flags and an integer percentage. The three are independent,
 * and no method derives one from another or checks that they agree.
 */
export const SleepStateV1 = $root.SleepStateV1 = (() => {

    function SleepStateV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Unset flags read as false, so "not reported" and "reported as false" look the same unless
    // own properties are checked.
    SleepStateV1.prototype.intendToSleep = false;
    // The name suggests a range of 0 to 100, but neither verify nor the conversions enforce an
    // upper limit. A consumer that depends on the range has to check it.
    SleepStateV1.prototype.percentageAsleep = 0;
    SleepStateV1.prototype.shouldBeProcessedForSleep = false;

    SleepStateV1.create = function create(properties) {
        return new SleepStateV1(properties);
    };

    // All three fields use varints, so the tags are 8, 16 and 24. With intent true and 80 percent
    // the bytes are 08 01 10 50 in hex.
    SleepStateV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.intendToSleep != null && Object.hasOwnProperty.call(message, "intendToSleep"))
            writer.uint32(8).bool(message.intendToSleep);
        if (message.percentageAsleep != null && Object.hasOwnProperty.call(message, "percentageAsleep"))
            writer.uint32(16).uint32(message.percentageAsleep);
        if (message.shouldBeProcessedForSleep != null && Object.hasOwnProperty.call(message, "shouldBeProcessedForSleep"))
            writer.uint32(24).bool(message.shouldBeProcessedForSleep);
        return writer;
    };

    // Puts the combined length of the fields that are set in front of them.
    SleepStateV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Accepts the three fields in any order and any subset of them. Those not found keep the false
    // or 0 from the prototype and are not own properties of the result.
    SleepStateV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Remembers where the surrounding point ends while this message is being read.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.SleepStateV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // A boolean travels as a varint, and any nonzero value is read as true.
                    message.intendToSleep = reader.bool();
                    break;
                }
            case 2: {
                    message.percentageAsleep = reader.uint32();
                    break;
                }
            case 3: {
                    message.shouldBeProcessedForSleep = reader.bool();
                    break;
                }
            default:
                // Fields from number 4 upwards are stepped over, so additional sleep values do not
                // disturb the three known ones.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    SleepStateV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Flags have to be real booleans: 1, 0 or "true" are reported, though fromObject would accept
    // them. The percentage has to be a whole number.
    SleepStateV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.intendToSleep != null && Object.hasOwnProperty.call(message, "intendToSleep"))
            if (typeof message.intendToSleep !== "boolean")
                return "intendToSleep: boolean expected";
        if (message.percentageAsleep != null && Object.hasOwnProperty.call(message, "percentageAsleep"))
            if (!$util.isInteger(message.percentageAsleep))
                return "percentageAsleep: integer expected";
        if (message.shouldBeProcessedForSleep != null && Object.hasOwnProperty.call(message, "shouldBeProcessedForSleep"))
            if (typeof message.shouldBeProcessedForSleep !== "boolean")
                return "shouldBeProcessedForSleep: boolean expected";
        return null;
    };

    // Converts loosely typed input. Flags go by JavaScript truthiness, while the percentage is cut
    // to an unsigned integer.
    SleepStateV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SleepStateV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SleepStateV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SleepStateV1();
        if (object.intendToSleep != null)
            message.intendToSleep = Boolean(object.intendToSleep);
        if (object.percentageAsleep != null)
            message.percentageAsleep = object.percentageAsleep >>> 0;
        if (object.shouldBeProcessedForSleep != null)
            message.shouldBeProcessedForSleep = Boolean(object.shouldBeProcessedForSleep);
        return message;
    };

    // Flags are returned as booleans and not as names or numbers; the enums option does not touch
    // them.
    SleepStateV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Makes all three keys present, which helps consumers that expect a fixed shape but hides
        // which values were really sent.
        if (options.defaults) {
            object.intendToSleep = false;
            object.percentageAsleep = 0;
            object.shouldBeProcessedForSleep = false;
        }
        if (message.intendToSleep != null && Object.hasOwnProperty.call(message, "intendToSleep"))
            object.intendToSleep = message.intendToSleep;
        if (message.percentageAsleep != null && Object.hasOwnProperty.call(message, "percentageAsleep"))
            object.percentageAsleep = message.percentageAsleep;
        if (message.shouldBeProcessedForSleep != null && Object.hasOwnProperty.call(message, "shouldBeProcessedForSleep"))
            object.shouldBeProcessedForSleep = message.shouldBeProcessedForSleep;
        return object;
    };

    // Unset flags are missing from the JSON text, and set ones appear even if they are false.
    SleepStateV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SleepStateV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SleepStateV1";
    };

    return SleepStateV1;
})();

/**
 * Field 6 of BiometricDataPoint: four floating-point figures and a window length in whole seconds.
 * They are transported as given; nothing here computes the total from the mean or the window.
 */
export const MovementSummaryV1 = $root.MovementSummaryV1 = (() => {

    function MovementSummaryV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The four float fields share the same treatment in every method: four bytes on the wire,
    // Number in fromObject, and a text form for non-finite values in JSON. The window size is the
    // one integer.
    MovementSummaryV1.prototype.movementSummaryMean = 0;
    MovementSummaryV1.prototype.movementSummaryStandardDeviation = 0;
    MovementSummaryV1.prototype.movementSummaryAggregate = 0;
    MovementSummaryV1.prototype.movementSummaryTotal = 0;
    // A default of 0 means that a rate calculated per second needs a check before dividing by this
    // field.
    MovementSummaryV1.prototype.movementWindowSizeInSeconds = 0;

    MovementSummaryV1.create = function create(properties) {
        return new MovementSummaryV1(properties);
    };

    // Writes whichever of the five fields are set. With all of them set and a window of 30 the
    // message takes 22 bytes: four times five for the floats, and two for the window.
    MovementSummaryV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The float tags run 13, 21, 29 and 37: the field number times 8 plus 5 for a four-byte
        // value.
        if (message.movementSummaryMean != null && Object.hasOwnProperty.call(message, "movementSummaryMean"))
            writer.uint32(13).float(message.movementSummaryMean);
        if (message.movementSummaryStandardDeviation != null && Object.hasOwnProperty.call(message, "movementSummaryStandardDeviation"))
            writer.uint32(21).float(message.movementSummaryStandardDeviation);
        if (message.movementSummaryAggregate != null && Object.hasOwnProperty.call(message, "movementSummaryAggregate"))
            writer.uint32(29).float(message.movementSummaryAggregate);
        if (message.movementSummaryTotal != null && Object.hasOwnProperty.call(message, "movementSummaryTotal"))
            writer.uint32(37).float(message.movementSummaryTotal);
        // The window uses wire type 0, so its tag is 40 and not 45. 30 seconds gives 28 1E in hex.
        if (message.movementWindowSizeInSeconds != null && Object.hasOwnProperty.call(message, "movementWindowSizeInSeconds"))
            writer.uint32(40).uint32(message.movementWindowSizeInSeconds);
        return writer;
    };

    // The length varies with the number of set fields, which is why it is measured after encoding
    // and not fixed in advance.
    MovementSummaryV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Each field is picked by its number, so figures missing from the input simply stay at 0
    // without shifting the others.
    MovementSummaryV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Saved now and restored after the loop, so the surrounding point can read on past
            // this summary.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.MovementSummaryV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The four float reads differ only in their target property. If one of them
                    // moves to another field number, the matching tag in encode has to move with
                    // it.
                    message.movementSummaryMean = reader.float();
                    break;
                }
            case 2: {
                    message.movementSummaryStandardDeviation = reader.float();
                    break;
                }
            case 3: {
                    message.movementSummaryAggregate = reader.float();
                    break;
                }
            case 4: {
                    message.movementSummaryTotal = reader.float();
                    break;
                }
            case 5: {
                    // The only varint among the known fields; reading it with float would consume
                    // four bytes and put every later tag out of step.
                    message.movementWindowSizeInSeconds = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // An overrun while reading any of the five fields shows up here as a position other
            // than end.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    MovementSummaryV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Tests the four figures for being numbers and the window for being an integer, stopping at
    // the first mismatch. NaN passes as a number, but is refused for the window.
    MovementSummaryV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.movementSummaryMean != null && Object.hasOwnProperty.call(message, "movementSummaryMean"))
            if (typeof message.movementSummaryMean !== "number")
                return "movementSummaryMean: number expected";
        if (message.movementSummaryStandardDeviation != null && Object.hasOwnProperty.call(message, "movementSummaryStandardDeviation"))
            if (typeof message.movementSummaryStandardDeviation !== "number")
                return "movementSummaryStandardDeviation: number expected";
        if (message.movementSummaryAggregate != null && Object.hasOwnProperty.call(message, "movementSummaryAggregate"))
            if (typeof message.movementSummaryAggregate !== "number")
                return "movementSummaryAggregate: number expected";
        if (message.movementSummaryTotal != null && Object.hasOwnProperty.call(message, "movementSummaryTotal"))
            if (typeof message.movementSummaryTotal !== "number")
                return "movementSummaryTotal: number expected";
        if (message.movementWindowSizeInSeconds != null && Object.hasOwnProperty.call(message, "movementWindowSizeInSeconds"))
            if (!$util.isInteger(message.movementWindowSizeInSeconds))
                return "movementWindowSizeInSeconds: integer expected";
        return null;
    };

    // Text is accepted for all five fields. A figure that cannot be parsed becomes NaN, but a
    // window that cannot be parsed becomes 0.
    MovementSummaryV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.MovementSummaryV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".MovementSummaryV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.MovementSummaryV1();
        if (object.movementSummaryMean != null)
            message.movementSummaryMean = Number(object.movementSummaryMean);
        if (object.movementSummaryStandardDeviation != null)
            message.movementSummaryStandardDeviation = Number(object.movementSummaryStandardDeviation);
        if (object.movementSummaryAggregate != null)
            message.movementSummaryAggregate = Number(object.movementSummaryAggregate);
        if (object.movementSummaryTotal != null)
            message.movementSummaryTotal = Number(object.movementSummaryTotal);
        // Cut to a whole number, so 0.5 seconds becomes 0 and 30.7 becomes 30.
        if (object.movementWindowSizeInSeconds != null)
            message.movementWindowSizeInSeconds = object.movementWindowSizeInSeconds >>> 0;
        return message;
    };

    // The float figures may come out as strings with the json option on; the window size is copied
    // unchanged.
    MovementSummaryV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Fills in zeros first, so a summary with only some figures set still yields five keys.
        if (options.defaults) {
            object.movementSummaryMean = 0;
            object.movementSummaryStandardDeviation = 0;
            object.movementSummaryAggregate = 0;
            object.movementSummaryTotal = 0;
            object.movementWindowSizeInSeconds = 0;
        }
        // The test is made per figure, so one NaN among them turns into text while the other three
        // stay numbers.
        if (message.movementSummaryMean != null && Object.hasOwnProperty.call(message, "movementSummaryMean"))
            object.movementSummaryMean = options.json && !isFinite(message.movementSummaryMean) ? String(message.movementSummaryMean) : message.movementSummaryMean;
        if (message.movementSummaryStandardDeviation != null && Object.hasOwnProperty.call(message, "movementSummaryStandardDeviation"))
            object.movementSummaryStandardDeviation = options.json && !isFinite(message.movementSummaryStandardDeviation) ? String(message.movementSummaryStandardDeviation) : message.movementSummaryStandardDeviation;
        if (message.movementSummaryAggregate != null && Object.hasOwnProperty.call(message, "movementSummaryAggregate"))
            object.movementSummaryAggregate = options.json && !isFinite(message.movementSummaryAggregate) ? String(message.movementSummaryAggregate) : message.movementSummaryAggregate;
        if (message.movementSummaryTotal != null && Object.hasOwnProperty.call(message, "movementSummaryTotal"))
            object.movementSummaryTotal = options.json && !isFinite(message.movementSummaryTotal) ? String(message.movementSummaryTotal) : message.movementSummaryTotal;
        if (message.movementWindowSizeInSeconds != null && Object.hasOwnProperty.call(message, "movementWindowSizeInSeconds"))
            object.movementWindowSizeInSeconds = message.movementWindowSizeInSeconds;
        return object;
    };

    // Since each float can turn into text in JSON, code that reads the JSON directly should
    // convert the figures with Number, or go through fromObject.
    MovementSummaryV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    MovementSummaryV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/MovementSummaryV1";
    };

    return MovementSummaryV1;
})();

/**
 * Field 7 of BiometricDataPoint: a duration in milliseconds with an intensity level from
 * ActivityIntensityV1. Messages hold the level as a number, and names appear only on the way in
 * through fromObject and on the way out through toObject.
 */
export const ActivityIntensityDurationV1 = $root.ActivityIntensityDurationV1 = (() => {

    function ActivityIntensityDurationV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    ActivityIntensityDurationV1.prototype.activityIntensityDurationMs = 0;
    // Zero corresponds to ACTIVITY_INTENSITY_NO_DATA, so an unset level reads as "no data" and not
    // as the separate level NONE, which is 1.
    ActivityIntensityDurationV1.prototype.activityIntensity = 0;

    ActivityIntensityDurationV1.create = function create(properties) {
        return new ActivityIntensityDurationV1(properties);
    };

    // Does not translate enum names, so a message filled with a name instead of a number has to go
    // through fromObject first.
    ActivityIntensityDurationV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.activityIntensityDurationMs != null && Object.hasOwnProperty.call(message, "activityIntensityDurationMs"))
            writer.uint32(8).uint32(message.activityIntensityDurationMs);
        // Enum values are written as signed int32 varints; for the known levels 0 to 5 that is one
        // byte after tag 16 (field 2).
        if (message.activityIntensity != null && Object.hasOwnProperty.call(message, "activityIntensity"))
            writer.uint32(16).int32(message.activityIntensity);
        return writer;
    };

    // Length-prefixed form of a single duration entry, readable with decodeDelimited of this same
    // class.
    ActivityIntensityDurationV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads the duration as unsigned and the level as signed. The level is not compared with the
    // known list here.
    ActivityIntensityDurationV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Holds the limit of the surrounding point until the two fields have been read.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.ActivityIntensityDurationV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.activityIntensityDurationMs = reader.uint32();
                    break;
                }
            case 2: {
                    // A level this version does not know, such as 9, is kept as a number. It
                    // survives encoding again, but verify reports it and toObject cannot give it a
                    // name.
                    message.activityIntensity = reader.int32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    ActivityIntensityDurationV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Stricter on the level than decode: a message that decoded without error can still fail here
    // if its level is outside 0 to 5.
    ActivityIntensityDurationV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.activityIntensityDurationMs != null && Object.hasOwnProperty.call(message, "activityIntensityDurationMs"))
            if (!$util.isInteger(message.activityIntensityDurationMs))
                return "activityIntensityDurationMs: integer expected";
        // The switch compares strictly, so the text "2" and the name "ACTIVITY_INTENSITY_LOW" are
        // both refused and only the numbers pass. Putting default first does not change this, as
        // the case labels are tried before it.
        if (message.activityIntensity != null && Object.hasOwnProperty.call(message, "activityIntensity"))
            switch (message.activityIntensity) {
            default:
                return "activityIntensity: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
                break;
            }
        return null;
    };

    // Accepts a level as a name or a number, which makes JSON written by toJSON readable again.
    // Names must match exactly, including upper case.
    ActivityIntensityDurationV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.ActivityIntensityDurationV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".ActivityIntensityDurationV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.ActivityIntensityDurationV1();
        if (object.activityIntensityDurationMs != null)
            message.activityIntensityDurationMs = object.activityIntensityDurationMs >>> 0;
        // Each name shares its branch with its number, so both forms end up as the same number in
        // the message.
        switch (object.activityIntensity) {
        default:
            // Unknown numbers are kept, for the same reason as in decode. An unknown name, null or
            // a missing level falls to the break below, so the field stays unset and reads as 0
            // without an error.
            if (typeof object.activityIntensity === "number") {
                message.activityIntensity = object.activityIntensity;
                break;
            }
            break;
        case "ACTIVITY_INTENSITY_NO_DATA":
        case 0:
            message.activityIntensity = 0;
            break;
        case "ACTIVITY_INTENSITY_NONE":
        case 1:
            message.activityIntensity = 1;
            break;
        case "ACTIVITY_INTENSITY_LOW":
        case 2:
            message.activityIntensity = 2;
            break;
        case "ACTIVITY_INTENSITY_MEDIUM":
        case 3:
            message.activityIntensity = 3;
            break;
        case "ACTIVITY_INTENSITY_HIGH":
        case 4:
            message.activityIntensity = 4;
            break;
        case "ACTIVITY_INTENSITY_SLEEP":
        case 5:
            message.activityIntensity = 5;
            break;
        }
        return message;
    };

    // The enums option selects the form of the level. Anything other than the String constructor
    // itself, for instance true or "string", leaves it as a number.
    ActivityIntensityDurationV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults) {
            object.activityIntensityDurationMs = 0;
            // The default follows the same choice of form as real values, so the output does not
            // mix names and numbers for the known levels.
            object.activityIntensity = options.enums === String ? "ACTIVITY_INTENSITY_NO_DATA" : 0;
        }
        if (message.activityIntensityDurationMs != null && Object.hasOwnProperty.call(message, "activityIntensityDurationMs"))
            object.activityIntensityDurationMs = message.activityIntensityDurationMs;
        if (message.activityIntensity != null && Object.hasOwnProperty.call(message, "activityIntensity"))
            object.activityIntensity = options.enums === String ? $root.ActivityIntensityV1[message.activityIntensity] === undefined ? message.activityIntensity : $root.ActivityIntensityV1[message.activityIntensity] : message.activityIntensity;
        return object;
    };

    // Uses enum names, so the JSON stays readable and renaming a level in the schema would change
    // the JSON but not the binary form.
    ActivityIntensityDurationV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    ActivityIntensityDurationV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/ActivityIntensityDurationV1";
    };

    return ActivityIntensityDurationV1;
})();

/**
 * Field 8 of BiometricDataPoint: a duration in milliseconds with a kind of activity from
 * ActivityV1. It is built like ActivityIntensityDurationV1, but the numbers mean something else: 2
 * is walking here and low intensity there.
 */
export const ActivityDurationV1 = $root.ActivityDurationV1 = (() => {

    function ActivityDurationV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    ActivityDurationV1.prototype.activityDurationMs = 0;
    // An unset activity reads as 0, ACTIVITY_NO_DATA, which is distinct from ACTIVITY_IDLE at 1.
    ActivityDurationV1.prototype.activity = 0;

    ActivityDurationV1.create = function create(properties) {
        return new ActivityDurationV1(properties);
    };

    // One minute of running is written as 08 E0 D4 03 10 03 in hex: 60000 takes three varint
    // bytes, and running is 3.
    ActivityDurationV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.activityDurationMs != null && Object.hasOwnProperty.call(message, "activityDurationMs"))
            writer.uint32(8).uint32(message.activityDurationMs);
        // Written whenever it is set, including an explicit 0, so "no data" can be sent
        // deliberately.
        if (message.activity != null && Object.hasOwnProperty.call(message, "activity"))
            writer.uint32(16).int32(message.activity);
        return writer;
    };

    // The length covers both fields, so a reader can step over the whole entry without
    // understanding it.
    ActivityDurationV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // The bytes do not say which of the two duration classes they belong to; it is the field
    // number in BiometricDataPoint that leads here. Decoding with the wrong class would succeed
    // and give a wrong meaning.
    ActivityDurationV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Saves the outer limit, as in the sibling duration class, before the reader is
            // confined to this entry.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.ActivityDurationV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.activityDurationMs = reader.uint32();
                    break;
                }
            case 2: {
                    // Stored without a check against ActivityV1, so consumers that switch on the
                    // activity need a default branch.
                    message.activity = reader.int32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    ActivityDurationV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Checks the duration for being an integer first, then the activity for being one of the
    // numbers 0 to 5.
    ActivityDurationV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.activityDurationMs != null && Object.hasOwnProperty.call(message, "activityDurationMs"))
            if (!$util.isInteger(message.activityDurationMs))
                return "activityDurationMs: integer expected";
        // Names are refused here because a message is expected to hold numbers; verify is meant
        // for messages and not for the JSON form with names.
        if (message.activity != null && Object.hasOwnProperty.call(message, "activity"))
            switch (message.activity) {
            default:
                return "activity: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
                break;
            }
        return null;
    };

    // Brings both the JSON form with names and a plain object with numbers to the same message.
    ActivityDurationV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.ActivityDurationV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".ActivityDurationV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.ActivityDurationV1();
        if (object.activityDurationMs != null)
            message.activityDurationMs = object.activityDurationMs >>> 0;
        // The labels are compared strictly, so "3" as text matches neither the number 3 nor a name
        // and leaves the activity unset.
        switch (object.activity) {
        default:
            // Keeps a number outside the known list, so that newer activity values are passed
            // along instead of being turned into "no data".
            if (typeof object.activity === "number") {
                message.activity = object.activity;
                break;
            }
            break;
        case "ACTIVITY_NO_DATA":
        case 0:
            message.activity = 0;
            break;
        case "ACTIVITY_IDLE":
        case 1:
            message.activity = 1;
            break;
        case "ACTIVITY_WALKING":
        case 2:
            message.activity = 2;
            break;
        case "ACTIVITY_RUNNING":
        case 3:
            message.activity = 3;
            break;
        case "ACTIVITY_BICYCLING":
        case 4:
            message.activity = 4;
            break;
        case "ACTIVITY_DRIVING":
        case 5:
            message.activity = 5;
            break;
        }
        return message;
    };

    // Names are given only with enums set to String; otherwise the consumer gets the number and
    // can look it up in ActivityV1.
    ActivityDurationV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults) {
            object.activityDurationMs = 0;
            object.activity = options.enums === String ? "ACTIVITY_NO_DATA" : 0;
        }
        if (message.activityDurationMs != null && Object.hasOwnProperty.call(message, "activityDurationMs"))
            object.activityDurationMs = message.activityDurationMs;
        // The nested condition reads as follows: without names, return the number; with names,
        // return the entry from ActivityV1, or the number if there is none. So 3 becomes
        // "ACTIVITY_RUNNING" and 12 stays 12.
        if (message.activity != null && Object.hasOwnProperty.call(message, "activity"))
            object.activity = options.enums === String ? $root.ActivityV1[message.activity] === undefined ? message.activity : $root.ActivityV1[message.activity] : message.activity;
        return object;
    };

    // An entry for running appears in JSON as "ACTIVITY_RUNNING", which fromObject turns back into
    // 3.
    ActivityDurationV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    ActivityDurationV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/ActivityDurationV1";
    };

    return ActivityDurationV1;
})();

/**
 * Field 9 of BiometricDataPoint: one unsigned number of steps per minute. It is a rate, in
 * contrast to the counter in StepCountV1, and neither class is calculated from the other.
 */
export const CadenceV1 = $root.CadenceV1 = (() => {

    function CadenceV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // 0 is what an unset cadence reads as, and also a possible value for standing still; own
    // properties tell the two apart.
    CadenceV1.prototype.stepsPerMinute = 0;

    CadenceV1.create = function create(properties) {
        return new CadenceV1(properties);
    };

    // A cadence of 110 is written as 08 6E in hex, and an unset one as nothing.
    CadenceV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.stepsPerMinute != null && Object.hasOwnProperty.call(message, "stepsPerMinute"))
            writer.uint32(8).uint32(message.stepsPerMinute);
        return writer;
    };

    // Creates a writer if none is given, because encode does so, and then closes the message with
    // its length.
    CadenceV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // The same bytes could be read as a HeartRateV1, since both are a single unsigned field 1. The
    // field number in the surrounding point decides which class is used.
    CadenceV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Without this saved value there would be no way to reopen the reader to the rest of
            // the surrounding point.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.CadenceV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.stepsPerMinute = reader.uint32();
                    break;
                }
            default:
                // Steps over the value of an unknown field, so that the next loop turn begins at a
                // tag.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    CadenceV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Whole numbers pass and fractions do not, so an averaged cadence should be rounded first.
    CadenceV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.stepsPerMinute != null && Object.hasOwnProperty.call(message, "stepsPerMinute"))
            if (!$util.isInteger(message.stepsPerMinute))
                return "stepsPerMinute: integer expected";
        return null;
    };

    // Turns text or fractional input into an unsigned whole number, cutting 110.8 to 110.
    CadenceV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.CadenceV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".CadenceV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.CadenceV1();
        if (object.stepsPerMinute != null)
            message.stepsPerMinute = object.stepsPerMinute >>> 0;
        return message;
    };

    // Leaves the message unchanged and returns a new object on every call.
    CadenceV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.stepsPerMinute = 0;
        if (message.stepsPerMinute != null && Object.hasOwnProperty.call(message, "stepsPerMinute"))
            object.stepsPerMinute = message.stepsPerMinute;
        return object;
    };

    // Yields an empty object in JSON if the cadence was not set.
    CadenceV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    CadenceV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/CadenceV1";
    };

    return CadenceV1;
})();

/**
 * Second payload type of BandEvent, next to BiometricDataPoint: a change from one sleep state to
 * another, both taken from SleepDomainStateV1. The moment of the change is the offset in the
 * surrounding event. No rule about permitted transitions is applied, and equal old and new states
 * are accepted.
 */
export const SleepDomainTransitionEventV1 = $root.SleepDomainTransitionEventV1 = (() => {

    function SleepDomainTransitionEventV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The new state comes first, as field 1, and the previous state second. Keep this order in
    // mind when reading raw bytes, as it runs against the order in time.
    SleepDomainTransitionEventV1.prototype.newState = 0;
    SleepDomainTransitionEventV1.prototype.previousState = 0;

    SleepDomainTransitionEventV1.create = function create(properties) {
        return new SleepDomainTransitionEventV1(properties);
    };

    // A change from SLEEP_INTENT to SLEEP_ASLEEP is written as 08 04 10 02 in hex: new state 4,
    // then previous state 2.
    SleepDomainTransitionEventV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.newState != null && Object.hasOwnProperty.call(message, "newState"))
            writer.uint32(8).int32(message.newState);
        // Left out if the previous state was not set; a reader then sees 0, SLEEP_UNKNOWN.
        if (message.previousState != null && Object.hasOwnProperty.call(message, "previousState"))
            writer.uint32(16).int32(message.previousState);
        return writer;
    };

    // Allows transitions to be stored one after another without a surrounding BandEvent.
    SleepDomainTransitionEventV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Called from BandEvent.decode at one level deeper than the event. Both states are read as
    // signed integers and kept even if they are not in the known list.
    SleepDomainTransitionEventV1.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // Keeps the end of the surrounding event, where reading continues after this payload.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.SleepDomainTransitionEventV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Nothing is compared with previousState here; a consumer that needs a
                    // consistent chain of transitions has to compare one event with the next.
                    message.newState = reader.int32();
                    break;
                }
            case 2: {
                    message.previousState = reader.int32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    // Reads the length first and then both states, and leaves any bytes after them for the next
    // call on the same reader.
    SleepDomainTransitionEventV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Checks each state that is set against the numbers 0 to 5. If both are wrong, only newState
    // is reported.
    SleepDomainTransitionEventV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // The break at the end of the case list leaves only this switch, so checking goes on with
        // previousState.
        if (message.newState != null && Object.hasOwnProperty.call(message, "newState"))
            switch (message.newState) {
            default:
                return "newState: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
                break;
            }
        if (message.previousState != null && Object.hasOwnProperty.call(message, "previousState"))
            switch (message.previousState) {
            default:
                return "previousState: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
                break;
            }
        return null;
    };

    // Both states go through identical switches, so a new state added to the enum has to appear in
    // both of them, and in both lists in verify, to be handled in the same way.
    SleepDomainTransitionEventV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SleepDomainTransitionEventV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SleepDomainTransitionEventV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SleepDomainTransitionEventV1();
        switch (object.newState) {
        default:
            // A number outside 0 to 5 is taken over. A missing state or an unknown name leaves
            // newState unset, so it reads as SLEEP_UNKNOWN.
            if (typeof object.newState === "number") {
                message.newState = object.newState;
                break;
            }
            break;
        case "SLEEP_UNKNOWN":
        case 0:
            message.newState = 0;
            break;
        case "SLEEP_AWAKE":
        case 1:
            message.newState = 1;
            break;
        case "SLEEP_INTENT":
        case 2:
            message.newState = 2;
            break;
        case "SLEEP_STOP_INTENT":
        case 3:
            message.newState = 3;
            break;
        case "SLEEP_ASLEEP":
        case 4:
            message.newState = 4;
            break;
        // "No data" has the value 5 in this enum, while in the two activity enums it is 0. Code
        // that handles all three cannot test for one common number.
        case "SLEEP_NO_DATA":
        case 5:
            message.newState = 5;
            break;
        }
        switch (object.previousState) {
        default:
            // Decided separately from newState, so an unrecognized name in one field has no effect
            // on the other.
            if (typeof object.previousState === "number") {
                message.previousState = object.previousState;
                break;
            }
            break;
        case "SLEEP_UNKNOWN":
        case 0:
            message.previousState = 0;
            break;
        case "SLEEP_AWAKE":
        case 1:
            message.previousState = 1;
            break;
        case "SLEEP_INTENT":
        case 2:
            message.previousState = 2;
            break;
        case "SLEEP_STOP_INTENT":
        case 3:
            message.previousState = 3;
            break;
        case "SLEEP_ASLEEP":
        case 4:
            message.previousState = 4;
            break;
        case "SLEEP_NO_DATA":
        case 5:
            message.previousState = 5;
            break;
        }
        return message;
    };

    // Returns states as names if enums is String, and otherwise as numbers, for both fields alike.
    SleepDomainTransitionEventV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults) {
            // SLEEP_UNKNOWN is the name for 0, so the filled-in text and the filled-in number mean
            // the same state.
            object.newState = options.enums === String ? "SLEEP_UNKNOWN" : 0;
            object.previousState = options.enums === String ? "SLEEP_UNKNOWN" : 0;
        }
        // State 4 becomes "SLEEP_ASLEEP", while a number with no name is handed through as a
        // number. With names switched on, a consumer can therefore still meet a number.
        if (message.newState != null && Object.hasOwnProperty.call(message, "newState"))
            object.newState = options.enums === String ? $root.SleepDomainStateV1[message.newState] === undefined ? message.newState : $root.SleepDomainStateV1[message.newState] : message.newState;
        if (message.previousState != null && Object.hasOwnProperty.call(message, "previousState"))
            object.previousState = options.enums === String ? $root.SleepDomainStateV1[message.previousState] === undefined ? message.previousState : $root.SleepDomainStateV1[message.previousState] : message.previousState;
        return object;
    };

    // A transition shows both states by name in JSON, which fromObject accepts again.
    SleepDomainTransitionEventV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SleepDomainTransitionEventV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SleepDomainTransitionEventV1";
    };

    return SleepDomainTransitionEventV1;
})();

/**
 * Two-way table for intensity levels: by name it gives the number, by number the name. toObject of
 * ActivityIntensityDurationV1 uses the second direction.
 */
export const ActivityIntensityV1 = $root.ActivityIntensityV1 = (() => {
    // The numbers are kept on the prototype of the exported object and the names on the object
    // itself. A lookup by number falls through to the prototype, while Object.keys lists only the
    // names, so the six levels can be listed without duplicates.
    const valuesById = {}, values = Object.create(valuesById);
    // The inner assignment runs first, stores the name under its number and returns the name,
    // which then serves as the key for the outer assignment. One line therefore fills both
    // directions and they cannot drift apart.
    values[valuesById[0] = "ACTIVITY_INTENSITY_NO_DATA"] = 0;
    values[valuesById[1] = "ACTIVITY_INTENSITY_NONE"] = 1;
    values[valuesById[2] = "ACTIVITY_INTENSITY_LOW"] = 2;
    values[valuesById[3] = "ACTIVITY_INTENSITY_MEDIUM"] = 3;
    values[valuesById[4] = "ACTIVITY_INTENSITY_HIGH"] = 4;
    values[valuesById[5] = "ACTIVITY_INTENSITY_SLEEP"] = 5;
    return values;
})();

/**
 * Two-way table for kinds of activity, used by ActivityDurationV1.toObject to find names. The
 * switches in that class's verify and fromObject repeat the same numbers as literals and do not
 * read this table.
 */
export const ActivityV1 = $root.ActivityV1 = (() => {
    // A for...in loop over the result would also visit the numbers on the prototype; use
    // Object.keys to get just the names.
    const valuesById = {}, values = Object.create(valuesById);
    values[valuesById[0] = "ACTIVITY_NO_DATA"] = 0;
    values[valuesById[1] = "ACTIVITY_IDLE"] = 1;
    values[valuesById[2] = "ACTIVITY_WALKING"] = 2;
    values[valuesById[3] = "ACTIVITY_RUNNING"] = 3;
    values[valuesById[4] = "ACTIVITY_BICYCLING"] = 4;
    values[valuesById[5] = "ACTIVITY_DRIVING"] = 5;
    return values;
})();

/**
 * Two-way table for sleep states, shared by both fields of SleepDomainTransitionEventV1.
 * ActivityIntensityV1 also has an entry for sleep, but its numbering is unrelated, so values from
 * the two tables must not be mixed.
 */
export const SleepDomainStateV1 = $root.SleepDomainStateV1 = (() => {
    const valuesById = {}, values = Object.create(valuesById);
    // 0 is the state reported for a field that was not set, so "unknown" covers both an unset
    // state and one explicitly sent as unknown.
    values[valuesById[0] = "SLEEP_UNKNOWN"] = 0;
    values[valuesById[1] = "SLEEP_AWAKE"] = 1;
    values[valuesById[2] = "SLEEP_INTENT"] = 2;
    values[valuesById[3] = "SLEEP_STOP_INTENT"] = 3;
    values[valuesById[4] = "SLEEP_ASLEEP"] = 4;
    values[valuesById[5] = "SLEEP_NO_DATA"] = 5;
    return values;
})();

/**
 * The default export is the shared registry object with all classes and enums as properties, and
 * each is also available as a named export. Anything registered under the same root name by other
 * code is visible through it as well.
 */
export { $root as default };
