// Made from liveSamples.proto by `npm run codecs`. Change that file, not this one.
// @ts-nocheck
/*eslint-disable block-scoped-var, id-length, no-control-regex, no-magic-numbers, no-prototype-builtins, no-redeclare, no-shadow, no-var, sort-vars*/
import * as $protobuf from "protobufjs/minimal";

/**
 * The minimal protobufjs runtime has no schema parser or reflection, so everything the classes
 * below know about field numbers and types is written out in their own methods.
 */
const $Reader = $protobuf.Reader, $Writer = $protobuf.Writer, $util = $protobuf.util;

/**
 * The root lives in protobufjs's shared registry under "liveSamples". If this module is evaluated
 * twice against the same runtime, both runs get the same root object, and the later run replaces
 * the classes stored on it.
 */
const $root = $protobuf.roots["liveSamples"] || ($protobuf.roots["liveSamples"] = {});

/**
 * Holds an ordered list of LiveSample messages. Methods look up the other classes through $root
 * when they are called, not when this function runs, so this class can be defined before
 * LiveSample exists. Keep those lookups inside methods, since at load time they would still be
 * undefined.
 */
export const LiveSamples = $root.LiveSamples = (() => {

    // Copies the own keys of properties shallowly, so nested arrays and objects stay shared with
    // the caller. Null and undefined values are skipped, which keeps the field unset. A
    // "__proto__" key, which JSON.parse can create as an own key, is skipped because assigning it
    // would swap this object's prototype.
    function LiveSamples(properties) {
        // Gives each instance its own list before the copy loop, which may replace it. Without
        // this, the instance would read the prototype's array, which is shared by all messages.
        this.samples = [];
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Fallback for objects that have no list of their own. It is shared by the runtime, so nothing
    // should be added to it.
    LiveSamples.prototype.samples = $util.emptyArray;

    // Does no conversion or checking of values, unlike fromObject, and leaves nested plain objects
    // as they are.
    LiveSamples.create = function create(properties) {
        return new LiveSamples(properties);
    };

    // Appends the fields to writer and returns it without finishing it, so the caller must call
    // finish() to get bytes. The argument q counts nesting depth: outside callers omit it and each
    // nested encode receives q + 1.
    LiveSamples.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        // Depth starts at 0 here and normally reaches 3, through LiveSample, LiveDataPoint and one
        // of the reading types. The limit stops runaway recursion.
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // An empty list writes nothing and decodes back to an empty list. Tag 10 is field 1
        // shifted left by 3, plus wire type 2 for length-delimited data. The fork collects one
        // sample's bytes so that ldelim can put their length in front: a sample with only
        // relativeUptimeMilliseconds = 5 has the body 24 5 and is written as 10 2 24 5.
        if (message.samples != null && message.samples.length)
            for (let i = 0; i < message.samples.length; ++i)
                $root.LiveSample.encode(message.samples[i], writer.uint32(10).fork(), q + 1).ldelim();
        return writer;
    };

    // A writer that already holds data is forked, so that the length prefix covers only this
    // message. An empty or absent writer needs no fork, because ldelim then prefixes everything
    // written so far. It calls this.encode, so the method must be called on the class and not
    // detached from it.
    LiveSamples.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads until length bytes are used, or to the end of the reader when length is undefined. The
    // argument error is a tag value that ends the loop early; nested calls here pass undefined,
    // which no tag equals. The argument long is the nesting depth.
    LiveSamples.decode = function decode(reader, length, error, long) {
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        // Depth comes from the input's nesting as followed by the nested decode calls, so it is
        // checked before any field is read.
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        if (length === undefined)
            end = reader.len;
        else {
            // The length prefix has already been read, so pos is at the first body byte. With pos
            // 2, length 6 and a reader of 16 bytes, end becomes 8.
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // From here on length holds the reader's old limit, and no longer the message size.
            // Narrowing reader.len to end makes reads inside this message stop at its own boundary
            // instead of running into the next one.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveSamples();
        while (reader.pos < end) {
            let tag = reader.uint32();
            // This break leaves the while loop, whereas the breaks inside the switch only leave
            // the switch.
            if (tag === error)
                break;
            // A tag carries the field number above its low three bits, so 10 >>> 3 selects case 1.
            switch (tag >>> 3) {
            case 1: {
                    // Replaces the list only while it is empty, so later samples are added to the
                    // same array and keep their order on the wire.
                    if (!(message.samples && message.samples.length))
                        message.samples = [];
                    // Arguments are evaluated left to right, so the sample's length is read from
                    // the reader before decode starts on its body.
                    message.samples.push($root.LiveSample.decode(reader, reader.uint32(), undefined, long + 1));
                    break;
                }
            default:
                // Unknown fields are stepped over by wire type, the low three bits of the tag, so
                // data with additional fields still decodes. Their contents are not kept and will
                // be lost on re-encoding.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // A message with a stated length must end exactly at its boundary. Stopping anywhere
            // else means that the prefix and the contents disagree.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            // Puts back the limit saved above, so the caller can go on to read what follows this
            // message.
            reader.len = length;
        }
        return message;
    };

    // Counterpart of encodeDelimited: it reads a length and then exactly that many bytes, leaving
    // the reader at the next message. Pass the same Reader again to walk through several messages
    // in a row; raw bytes would start again from the beginning.
    LiveSamples.decodeDelimited = function decodeDelimited(reader) {
        // The reader must exist before the next statement, which reads the length from it while
        // building the arguments.
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Returns null when the message is acceptable and otherwise a string describing the first
    // problem found. It reports by return value even for the depth limit, where encode and decode
    // throw. Plain objects are accepted as well as instances.
    LiveSamples.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // Only an own property is checked, so the inherited default is ignored. Going through
        // Object.hasOwnProperty.call also works for objects without a prototype or with a field of
        // that name.
        if (message.samples != null && Object.hasOwnProperty.call(message, "samples")) {
            if (!Array.isArray(message.samples))
                return "samples: array expected";
            for (let i = 0; i < message.samples.length; ++i) {
                // Each level puts its field name in front of the nested error, giving for example
                // "samples.biometricDataPoint.heartRateV1.beatsPerMinute: integer expected". The
                // index of the failing sample is not part of the text.
                let error = $root.LiveSample.verify(message.samples[i], long + 1);
                if (error)
                    return "samples." + error;
            }
        }
        return null;
    };

    // Builds a message from a plain object, converting nested values on the way. An existing
    // instance is returned as it is, not copied, so later changes to the result also change the
    // argument. Use this instead of create when values may need converting.
    LiveSamples.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveSamples)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveSamples: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveSamples();
        // A missing or null list is allowed and leaves the empty array from the constructor.
        if (object.samples) {
            if (!Array.isArray(object.samples))
                throw TypeError(".LiveSamples.samples: array expected");
            message.samples = [];
            for (let i = 0; i < object.samples.length; ++i) {
                // Checked here as well as in LiveSample.fromObject so that the error names the
                // field that held the bad value.
                if (!$util.isObject(object.samples[i]))
                    throw TypeError(".LiveSamples.samples: object expected");
                message.samples[i] = $root.LiveSample.fromObject(object.samples[i], long + 1);
            }
        }
        return message;
    };

    // Builds a new plain object and converts each nested message too, so the result holds no
    // message instances. The options are passed down unchanged, so one choice applies to the whole
    // tree.
    LiveSamples.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // With either option an empty list appears as []. Without them the key is left out when
        // there are no samples.
        if (options.arrays || options.defaults)
            object.samples = [];
        if (message.samples && message.samples.length) {
            object.samples = [];
            for (let j = 0; j < message.samples.length; ++j)
                object.samples[j] = $root.LiveSample.toObject(message.samples[j], options, q + 1);
        }
        return object;
    };

    // JSON.stringify calls this method. The shared toJSONOptions set json but not defaults or
    // arrays, so unset fields and empty lists are absent from the output.
    LiveSamples.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Forms the type name used with protobuf Any values, such as
    // "type.googleapis.com/LiveSamples". The slash is added below, so a custom prefix should not
    // end with one.
    LiveSamples.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveSamples";
    };

    return LiveSamples;
})();

/**
 * One entry of the list: three unsigned 32-bit time values and an optional nested LiveDataPoint.
 * Each field can be absent independently of the others.
 */
export const LiveSample = $root.LiveSample = (() => {

    // Sets nothing by itself, so a new message has no own fields and reads fall through to the
    // prototype defaults. That difference between own and inherited is how the other methods tell
    // a set field from an unset one.
    function LiveSample(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Hi and Lo travel as two separate uint32 fields. Nothing in this class joins them or carries
    // between them, so a caller must set and read both.
    LiveSample.prototype.absoluteUptimeMillisecondsHi = 0;
    LiveSample.prototype.absoluteUptimeMillisecondsLo = 0;
    LiveSample.prototype.relativeUptimeMilliseconds = 0;
    // Null stands for no data point, so test for it before reading further into the message.
    LiveSample.prototype.biometricDataPoint = null;

    LiveSample.create = function create(properties) {
        return new LiveSample(properties);
    };

    // Fields go out in ascending field number, but decode accepts them in any order. Field 4 is a
    // nested message, while the other three are plain varints.
    LiveSample.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The own-property test, and not the value, decides whether the field is written. A zero
        // that was set explicitly is sent as 8 0, while an inherited zero takes no space. Tags 8,
        // 16 and 24 are fields 1, 2 and 3 with wire type 0.
        if (message.absoluteUptimeMillisecondsHi != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsHi"))
            writer.uint32(8).uint32(message.absoluteUptimeMillisecondsHi);
        if (message.absoluteUptimeMillisecondsLo != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsLo"))
            writer.uint32(16).uint32(message.absoluteUptimeMillisecondsLo);
        if (message.relativeUptimeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeUptimeMilliseconds"))
            writer.uint32(24).uint32(message.relativeUptimeMilliseconds);
        // Tag 34 is field 4 with wire type 2. A data point holding only a heart rate of 72 has the
        // body 10 2 8 72, so this writes 34 4 10 2 8 72.
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint"))
            $root.LiveDataPoint.encode(message.biometricDataPoint, writer.uint32(34).fork(), q + 1).ldelim();
        return writer;
    };

    LiveSample.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Handles the reader's limit as LiveSamples.decode does: narrowed for a stated length, then
    // restored at the end. This is what lets several samples follow each other in one buffer.
    LiveSample.decode = function decode(reader, length, error, long) {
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
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveSample();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Assigning creates an own property even for 0, so a zero that was received is
                    // written again by encode. If the field occurs more than once, the last value
                    // stays.
                    message.absoluteUptimeMillisecondsHi = reader.uint32();
                    break;
                }
            case 2: {
                    message.absoluteUptimeMillisecondsLo = reader.uint32();
                    break;
                }
            case 3: {
                    message.relativeUptimeMilliseconds = reader.uint32();
                    break;
                }
            case 4: {
                    // Reading the length moves the reader to the nested body, and the nested call
                    // then consumes exactly that many bytes before the next tag is read here.
                    message.biometricDataPoint = $root.LiveDataPoint.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // Catches a sample whose fields end before or after the length its parent announced.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    LiveSample.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Checks the three numbers first and then descends into the data point, so a bad time value is
    // reported before a bad reading. An object with no fields set passes.
    LiveSample.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // The test is for a whole number and looks at neither sign nor size. A string such as "72"
        // fails here, although fromObject would convert it.
        if (message.absoluteUptimeMillisecondsHi != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsHi"))
            if (!$util.isInteger(message.absoluteUptimeMillisecondsHi))
                return "absoluteUptimeMillisecondsHi: integer expected";
        if (message.absoluteUptimeMillisecondsLo != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsLo"))
            if (!$util.isInteger(message.absoluteUptimeMillisecondsLo))
                return "absoluteUptimeMillisecondsLo: integer expected";
        if (message.relativeUptimeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeUptimeMilliseconds"))
            if (!$util.isInteger(message.relativeUptimeMilliseconds))
                return "relativeUptimeMilliseconds: integer expected";
        // An explicit null counts as unset and passes. Any other value is handed down and must be
        // an object.
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint")) {
            let error = $root.LiveDataPoint.verify(message.biometricDataPoint, long + 1);
            if (error)
                return "biometricDataPoint." + error;
        }
        return null;
    };

    // More lenient than verify: numbers are coerced and not rejected. Only a non-object argument,
    // a non-object data point or excessive depth throws.
    LiveSample.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveSample)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveSample: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveSample();
        // The shift by zero turns any number or numeric string into an unsigned 32-bit integer:
        // "72" becomes 72, 72.9 becomes 72, -1 becomes 4294967295 and text that is not a number
        // becomes 0. A null leaves the field unset.
        if (object.absoluteUptimeMillisecondsHi != null)
            message.absoluteUptimeMillisecondsHi = object.absoluteUptimeMillisecondsHi >>> 0;
        if (object.absoluteUptimeMillisecondsLo != null)
            message.absoluteUptimeMillisecondsLo = object.absoluteUptimeMillisecondsLo >>> 0;
        if (object.relativeUptimeMilliseconds != null)
            message.relativeUptimeMilliseconds = object.relativeUptimeMilliseconds >>> 0;
        if (object.biometricDataPoint != null) {
            if (!$util.isObject(object.biometricDataPoint))
                throw TypeError(".LiveSample.biometricDataPoint: object expected");
            // If the data point is already a LiveDataPoint instance, the message will hold that
            // same object and not a copy.
            message.biometricDataPoint = $root.LiveDataPoint.fromObject(object.biometricDataPoint, long + 1);
        }
        return message;
    };

    // Defaults are laid down first and then overwritten by the fields that are set, so the order
    // of the two parts matters.
    LiveSample.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Without this option an unset field has no key at all, so the reader of the result can
        // tell an unset value from a zero.
        if (options.defaults) {
            object.absoluteUptimeMillisecondsHi = 0;
            object.absoluteUptimeMillisecondsLo = 0;
            object.relativeUptimeMilliseconds = 0;
            object.biometricDataPoint = null;
        }
        if (message.absoluteUptimeMillisecondsHi != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsHi"))
            object.absoluteUptimeMillisecondsHi = message.absoluteUptimeMillisecondsHi;
        if (message.absoluteUptimeMillisecondsLo != null && Object.hasOwnProperty.call(message, "absoluteUptimeMillisecondsLo"))
            object.absoluteUptimeMillisecondsLo = message.absoluteUptimeMillisecondsLo;
        if (message.relativeUptimeMilliseconds != null && Object.hasOwnProperty.call(message, "relativeUptimeMilliseconds"))
            object.relativeUptimeMilliseconds = message.relativeUptimeMilliseconds;
        if (message.biometricDataPoint != null && Object.hasOwnProperty.call(message, "biometricDataPoint"))
            object.biometricDataPoint = $root.LiveDataPoint.toObject(message.biometricDataPoint, options, q + 1);
        return object;
    };

    LiveSample.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Must match the message name in the schema, since a receiver of an Any value uses the part
    // after the slash to pick the type.
    LiveSample.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveSample";
    };

    return LiveSample;
})();

/**
 * Wrapper for the readings, with one nested message per kind. The three fields are independent:
 * nothing here makes them exclude each other, so a point may carry several readings, one or none.
 */
export const LiveDataPoint = $root.LiveDataPoint = (() => {

    function LiveDataPoint(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null means that the reading was not supplied. A reading that is present but empty is a
    // different case and shows its own default of 0.
    LiveDataPoint.prototype.heartRateV1 = null;
    LiveDataPoint.prototype.stepCountV1 = null;
    LiveDataPoint.prototype.caloriesV1 = null;

    LiveDataPoint.create = function create(properties) {
        return new LiveDataPoint(properties);
    };

    // Writes each reading that is set, in field order. With none set the body is empty, and the
    // parent still writes the field with length 0, so the data point comes back as an empty object
    // and not as null.
    LiveDataPoint.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The wire tags 10, 18 and 26 are fields 1, 2 and 3, all with wire type 2. A heart rate of
        // 72 becomes 10 2 8 72.
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1"))
            $root.LiveHeartRateV1.encode(message.heartRateV1, writer.uint32(10).fork(), q + 1).ldelim();
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1"))
            $root.LiveStepCountV1.encode(message.stepCountV1, writer.uint32(18).fork(), q + 1).ldelim();
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1"))
            $root.LiveCaloriesV1.encode(message.caloriesV1, writer.uint32(26).fork(), q + 1).ldelim();
        return writer;
    };

    LiveDataPoint.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Only the readings found in the input are created, and the rest keep the inherited null.
    // Consumers can therefore find out which kinds arrived by testing each field.
    LiveDataPoint.decode = function decode(reader, length, error, long) {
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
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveDataPoint();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The depth grows by one per level and not per field, so the three readings of
                    // one point all get the same value.
                    message.heartRateV1 = $root.LiveHeartRateV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 2: {
                    message.stepCountV1 = $root.LiveStepCountV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 3: {
                    message.caloriesV1 = $root.LiveCaloriesV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            default:
                // A kind of reading with an unknown field number ends up here and is skipped,
                // leaving the known ones intact.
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

    LiveDataPoint.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Stops at the first failing reading, in the order heart rate, steps, calories. Later readings
    // are then not looked at.
    LiveDataPoint.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1")) {
            let error = $root.LiveHeartRateV1.verify(message.heartRateV1, long + 1);
            if (error)
                return "heartRateV1." + error;
        }
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1")) {
            let error = $root.LiveStepCountV1.verify(message.stepCountV1, long + 1);
            if (error)
                return "stepCountV1." + error;
        }
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1")) {
            let error = $root.LiveCaloriesV1.verify(message.caloriesV1, long + 1);
            if (error)
                return "caloriesV1." + error;
        }
        return null;
    };

    // Converts each supplied reading with its own class. Keys that are not one of the three fields
    // are ignored, in contrast to the constructor, which copies any key.
    LiveDataPoint.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveDataPoint)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveDataPoint: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveDataPoint();
        if (object.heartRateV1 != null) {
            // Rejects a bare number, so { heartRateV1: 72 } throws. The value has to be wrapped,
            // as in { heartRateV1: { beatsPerMinute: 72 } }.
            if (!$util.isObject(object.heartRateV1))
                throw TypeError(".LiveDataPoint.heartRateV1: object expected");
            message.heartRateV1 = $root.LiveHeartRateV1.fromObject(object.heartRateV1, long + 1);
        }
        if (object.stepCountV1 != null) {
            if (!$util.isObject(object.stepCountV1))
                throw TypeError(".LiveDataPoint.stepCountV1: object expected");
            message.stepCountV1 = $root.LiveStepCountV1.fromObject(object.stepCountV1, long + 1);
        }
        if (object.caloriesV1 != null) {
            if (!$util.isObject(object.caloriesV1))
                throw TypeError(".LiveDataPoint.caloriesV1: object expected");
            message.caloriesV1 = $root.LiveCaloriesV1.fromObject(object.caloriesV1, long + 1);
        }
        return message;
    };

    // Each reading is converted by its own class with the same options, which is how the json flag
    // reaches the calories value.
    LiveDataPoint.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Fills unset readings with null and not with an object of zeros, so an absent reading
        // stays distinguishable from one that reads 0.
        if (options.defaults) {
            object.heartRateV1 = null;
            object.stepCountV1 = null;
            object.caloriesV1 = null;
        }
        if (message.heartRateV1 != null && Object.hasOwnProperty.call(message, "heartRateV1"))
            object.heartRateV1 = $root.LiveHeartRateV1.toObject(message.heartRateV1, options, q + 1);
        if (message.stepCountV1 != null && Object.hasOwnProperty.call(message, "stepCountV1"))
            object.stepCountV1 = $root.LiveStepCountV1.toObject(message.stepCountV1, options, q + 1);
        if (message.caloriesV1 != null && Object.hasOwnProperty.call(message, "caloriesV1"))
            object.caloriesV1 = $root.LiveCaloriesV1.toObject(message.caloriesV1, options, q + 1);
        return object;
    };

    LiveDataPoint.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    LiveDataPoint.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveDataPoint";
    };

    return LiveDataPoint;
})();

/**
 * A leaf message with a single unsigned integer, which makes it the deepest level of the nesting.
 */
export const LiveHeartRateV1 = $root.LiveHeartRateV1 = (() => {

    function LiveHeartRateV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Reading an unset field gives this 0, so the value alone doesn't show whether a rate was
    // supplied.
    LiveHeartRateV1.prototype.beatsPerMinute = 0;

    LiveHeartRateV1.create = function create(properties) {
        return new LiveHeartRateV1(properties);
    };

    // Used through LiveDataPoint.encode, which supplies a forked writer and closes it afterwards.
    // This method only appends the body and must not close the fork itself.
    LiveHeartRateV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Tag 8 is field 1 with wire type 0, so 72 is written as the two bytes 8 72.
        if (message.beatsPerMinute != null && Object.hasOwnProperty.call(message, "beatsPerMinute"))
            writer.uint32(8).uint32(message.beatsPerMinute);
        return writer;
    };

    LiveHeartRateV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // A body of length 0 is valid: the loop doesn't run and the message comes back with its field
    // unset.
    LiveHeartRateV1.decode = function decode(reader, length, error, long) {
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
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveHeartRateV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.beatsPerMinute = reader.uint32();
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

    LiveHeartRateV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // The depth is checked even though nothing nests below this type, because the caller passes it
    // in already raised.
    LiveHeartRateV1.verify = function verify(message, long) {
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

    // Starts from an empty message, so a missing or null rate stays unset and is later left out by
    // encode.
    LiveHeartRateV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveHeartRateV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveHeartRateV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveHeartRateV1();
        if (object.beatsPerMinute != null)
            message.beatsPerMinute = object.beatsPerMinute >>> 0;
        return message;
    };

    // A rate that is set to 0 appears in the result even without the defaults option, because the
    // copy tests for an own property and not for a non-zero value.
    LiveHeartRateV1.toObject = function toObject(message, options, q) {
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

    LiveHeartRateV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    LiveHeartRateV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveHeartRateV1";
    };

    return LiveHeartRateV1;
})();

/**
 * Same shape as LiveHeartRateV1, but kept as a type of its own. Their bodies look alike on the
 * wire, so only the field number in LiveDataPoint tells a receiver which of the two it has.
 */
export const LiveStepCountV1 = $root.LiveStepCountV1 = (() => {

    function LiveStepCountV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Held as an unsigned 32-bit value on the wire, so the largest count that can be carried is
    // 4294967295.
    LiveStepCountV1.prototype.absoluteStepCount = 0;

    LiveStepCountV1.create = function create(properties) {
        return new LiveStepCountV1(properties);
    };

    LiveStepCountV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Varints take seven bits per byte, so larger counts take more space: 300 is written as 8
        // 172 2.
        if (message.absoluteStepCount != null && Object.hasOwnProperty.call(message, "absoluteStepCount"))
            writer.uint32(8).uint32(message.absoluteStepCount);
        return writer;
    };

    LiveStepCountV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Leaves reader.pos just past the body, which is where LiveDataPoint.decode expects to find
    // its next tag.
    LiveStepCountV1.decode = function decode(reader, length, error, long) {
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
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveStepCountV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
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
            reader.len = length;
        }
        return message;
    };

    LiveStepCountV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    LiveStepCountV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // Fractions, NaN and strings are reported here. encode does no such check, so call verify
        // first when the input's origin is uncertain.
        if (message.absoluteStepCount != null && Object.hasOwnProperty.call(message, "absoluteStepCount"))
            if (!$util.isInteger(message.absoluteStepCount))
                return "absoluteStepCount: integer expected";
        return null;
    };

    LiveStepCountV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveStepCountV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveStepCountV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveStepCountV1();
        // Drops fractions and wraps at 32 bits: 300.7 gives 300, and 4294967296 gives 0.
        if (object.absoluteStepCount != null)
            message.absoluteStepCount = object.absoluteStepCount >>> 0;
        return message;
    };

    // Copies the number directly and needs no json handling, since an unsigned integer from decode
    // or fromObject is always finite.
    LiveStepCountV1.toObject = function toObject(message, options, q) {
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

    LiveStepCountV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    LiveStepCountV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveStepCountV1";
    };

    return LiveStepCountV1;
})();

/**
 * The one reading stored as a floating-point number, so its checks, conversion and JSON output
 * differ from those of the integer readings.
 */
export const LiveCaloriesV1 = $root.LiveCaloriesV1 = (() => {

    function LiveCaloriesV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The underscore before 30 is part of the property name. All methods and callers must spell it
    // this way, since other spellings would be treated as an unknown key.
    LiveCaloriesV1.prototype.epochCaloriesBurnedPast_30Seconds = 0;

    LiveCaloriesV1.create = function create(properties) {
        return new LiveCaloriesV1(properties);
    };

    LiveCaloriesV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Tag 13 is field 1 with wire type 5, a fixed four-byte value. The body is always five
        // bytes when the field is set: 1.5 is written as 13 0 0 192 63.
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            writer.uint32(13).float(message.epochCaloriesBurnedPast_30Seconds);
        return writer;
    };

    LiveCaloriesV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    LiveCaloriesV1.decode = function decode(reader, length, error, long) {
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
            length = reader.len;
            reader.len = end;
        }
        message = new $root.LiveCaloriesV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The value has 32-bit precision, so a number may come back slightly changed:
                    // 0.1 returns as 0.10000000149011612. Compare decoded values with a tolerance.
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

    LiveCaloriesV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    LiveCaloriesV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // Accepts any number, including fractions, NaN and the infinities, which a float field can
        // carry. Numeric strings are rejected.
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            if (typeof message.epochCaloriesBurnedPast_30Seconds !== "number")
                return "epochCaloriesBurnedPast_30Seconds: number expected";
        return null;
    };

    LiveCaloriesV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.LiveCaloriesV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".LiveCaloriesV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.LiveCaloriesV1();
        // Number keeps fractions, which the unsigned shift used for the integer fields would cut
        // off. It also turns the strings "NaN" and "Infinity" back into numbers, so the JSON form
        // made by toObject can be read again.
        if (object.epochCaloriesBurnedPast_30Seconds != null)
            message.epochCaloriesBurnedPast_30Seconds = Number(object.epochCaloriesBurnedPast_30Seconds);
        return message;
    };

    LiveCaloriesV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.epochCaloriesBurnedPast_30Seconds = 0;
        // JSON has no notation for NaN or the infinities, and JSON.stringify would write them as
        // null. With the json option they become strings such as "Infinity"; finite values, and
        // all values without that option, stay numbers.
        if (message.epochCaloriesBurnedPast_30Seconds != null && Object.hasOwnProperty.call(message, "epochCaloriesBurnedPast_30Seconds"))
            object.epochCaloriesBurnedPast_30Seconds = options.json && !isFinite(message.epochCaloriesBurnedPast_30Seconds) ? String(message.epochCaloriesBurnedPast_30Seconds) : message.epochCaloriesBurnedPast_30Seconds;
        return object;
    };

    // Passing toJSONOptions is what turns on the string form for non-finite values. A direct
    // toObject call without options keeps them as numbers.
    LiveCaloriesV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    LiveCaloriesV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/LiveCaloriesV1";
    };

    return LiveCaloriesV1;
})();

/**
 * The default export is the registry's root object, so its classes are the same ones as the named
 * exports.
 */
export { $root as default };
