// Made from bandSettings.proto by `npm run codecs`. Change that file, not this one.
// @ts-nocheck
/*eslint-disable block-scoped-var, id-length, no-control-regex, no-magic-numbers, no-prototype-builtins, no-redeclare, no-shadow, no-var, sort-vars*/
import * as $protobuf from "protobufjs/minimal";

/**
 * The minimal protobufjs build supplies the byte reader, the byte writer and small helpers, but no
 * schema parser and no reflection. That is why field numbers, wire types and enum checks are
 * spelled out as literals in the classes below.
 */
const $Reader = $protobuf.Reader, $Writer = $protobuf.Writer, $util = $protobuf.util;

/**
 * Named roots are kept on the protobufjs module itself, so a second load of this module against
 * the same library copy finds the existing object and adds to it. The codecs look each other up
 * through $root when they are called, not when they are defined, which is why a class can use one
 * that is declared further down.
 */
const $root = $protobuf.roots["bandSettings"] || ($protobuf.roots["bandSettings"] = {});

/**
 * Pairs a nested SettingMetadataV1 (field 1) with a SettingFeatureV1 code (field 2). It has no
 * field for the values of the setting itself. It also starts the deepest nesting among these
 * types: this header at depth 0, its metadata at 1, and the EpochTime inside that at 2.
 */
export const AccessorySettingHeaderV1 = $root.AccessorySettingHeaderV1 = (() => {

    // Copies the given keys as they are: a nested object is stored by reference, an enum name
    // stays a string, and an unknown key is kept although encode will not write it. Input that
    // needs converting, such as parsed JSON, belongs in fromObject instead.
    function AccessorySettingHeaderV1(properties) {
        // Null and undefined values are skipped so that the prototype default stays visible. The
        // key "__proto__" is skipped because assigning it would replace the instance's prototype,
        // and with it the defaults and toJSON.
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Defaults sit on the prototype, not on the instance, so reading an unset field works while
    // hasOwnProperty still reports it as unset. The presence tests in encode, verify and toObject
    // depend on this. Assigning the defaults in the constructor would make encode write a feature
    // for messages that were given none.
    AccessorySettingHeaderV1.prototype.metadata = null;
    // Zero is also the code for UNKNOWN, so an unset feature and an explicit UNKNOWN read the
    // same. They differ on the wire: the explicit one is an own property and is written as the
    // bytes 10 00 (hex), the unset one produces nothing.
    AccessorySettingHeaderV1.prototype.feature = 0;

    // Equivalent to calling the constructor with new. No value is checked or converted, so
    // create({feature: "HAPTICS_V1"}) keeps the string, and verify then answers "feature: enum
    // value expected".
    AccessorySettingHeaderV1.create = function create(properties) {
        return new AccessorySettingHeaderV1(properties);
    };

    // Writes the set fields in field-number order and returns the writer, not the bytes, so a
    // caller can append more before calling finish(). The message may be a plain object of the
    // right shape; it does not have to be an instance. Nothing is verified here, so untrusted
    // shapes should go through verify or fromObject beforehand.
    AccessorySettingHeaderV1.encode = function encode(message, writer, q) {
        // Only a call without a writer makes a new one. A nested encode receives its parent's
        // writer, so the whole tree ends up in one output.
        if (!writer)
            writer = $Writer.create();
        // Outside callers leave q out and start at 0. Each nested encode is called with q + 1, so
        // q equals the number of messages enclosing this one.
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Tag 10 is field 1 with wire type 2, that is 1 << 3 | 2. fork() opens a separate section
        // and ldelim() closes it and puts its byte length in front, so the size need not be known
        // beforehand. Metadata with no set fields still yields 0A 00 and decodes to an empty
        // message rather than null.
        if (message.metadata != null && Object.hasOwnProperty.call(message, "metadata"))
            $root.SettingMetadataV1.encode(message.metadata, writer.uint32(10).fork(), q + 1).ldelim();
        // Tag 16 is 2 << 3 | 0, field 2 as a varint. The null test lets a caller clear a field by
        // assigning null, and the own-property test leaves out the prototype default. A header
        // with feature 3 and metadata holding dataVersion 2 becomes 0A 02 10 02 10 03.
        if (message.feature != null && Object.hasOwnProperty.call(message, "feature"))
            writer.uint32(16).int32(message.feature);
        return writer;
    };

    // ldelim() without an open fork prefixes everything the writer holds. A writer that already
    // contains bytes is therefore forked first, which keeps the earlier bytes outside this
    // message's length. The call goes through this, so the method must be invoked on the class and
    // not as a detached function.
    AccessorySettingHeaderV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reads fields until the end of the message and returns a new instance. Given only bytes or a
    // reader, it consumes the rest of the input; given a length as well, it reads exactly that
    // many bytes and leaves the reader just behind them. Absent fields are not assigned, so they
    // show their prototype defaults.
    AccessorySettingHeaderV1.decode = function decode(reader, length, error, long) {
        // Raw bytes are wrapped, while an existing reader is used as it is. Nested decodes rely on
        // the second case: they move the position of the shared reader, so the parent continues
        // where the child stopped.
        if (!(reader instanceof $Reader))
            reader = $Reader.create(reader);
        if (long === undefined)
            long = 0;
        // This guards the same limit as encode but counts in long, which nested decodes receive as
        // long + 1 and which skipType also receives for unknown fields.
        if (long > $Reader.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let end, message;
        // A protobuf message has no end marker of its own. Without a length, the end of the reader
        // is the end of the message, and bytes that follow the message would be read as more
        // fields.
        if (length === undefined)
            end = reader.len;
        else {
            // The claimed end is tested before any field is read. With pos 2, length 5 and len 6,
            // end is 7 and the call throws, so a prefix that promises more than the buffer holds
            // is refused at once.
            end = reader.pos + length;
            if (end > reader.len)
                throw RangeError("index out of range");
            // From here length changes its role: it now keeps the outer limit so that it can be
            // put back after the loop. It must be saved before reader.len is overwritten. Lowering
            // reader.len makes the reader's own bounds checks work against this message instead of
            // the whole buffer.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.AccessorySettingHeaderV1();
        // A zero length makes end equal to pos, so the loop does not run and a message with
        // defaults alone is returned.
        while (reader.pos < end) {
            let tag = reader.uint32();
            // A caller can pass a tag value in error to stop the loop when that tag is met. The
            // nested decodes pass undefined, which no numeric tag equals, so there the loop runs
            // up to end.
            if (tag === error)
                break;
            // The bits above the lowest three are the field number: 10 >>> 3 is 1 and 16 >>> 3 is
            // 2. Fields may come in any order, and when one is repeated the later value overwrites
            // the earlier one.
            switch (tag >>> 3) {
            case 1: {
                    // Arguments are evaluated before the call, so reader.uint32() takes the length
                    // prefix first and the nested decode starts at the body. If field 1 occurs
                    // twice, the second object replaces the first as a whole; the two are not
                    // merged.
                    message.metadata = $root.SettingMetadataV1.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 2: {
                    // The number is stored without comparing it to the known codes. A value such
                    // as 9 survives decoding and is reported later, by verify.
                    message.feature = reader.int32();
                    break;
                }
            default:
                // The low three bits give the wire type, which is enough to step over a field this
                // schema doesn't know. Messages with additional fields can thus still be read, but
                // the skipped content is not kept and is lost when the message is encoded again.
                reader.skipType(tag & 7, long);
                break;
            }
        }
        if (length !== undefined) {
            // The fields have to finish exactly at end. A value that runs past the announced
            // length, or a loop stopped early by the error tag, leaves pos somewhere else and is
            // rejected.
            if (reader.pos !== end)
                throw RangeError("index out of range");
            // Restores the limit that applied before this message. Without it, a parent that still
            // has fields to read would find its reader cut off at the end of the child.
            reader.len = length;
        }
        return message;
    };

    // Counterpart of encodeDelimited for messages stored one after another. The varint length is
    // consumed before decode computes its end from the current position, so the prefix is not
    // counted as part of the body. Passing the same reader again reads the next message.
    AccessorySettingHeaderV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Returns null when the message is acceptable and a text when it is not; it does not throw for
    // a bad field. Fields that are absent or null pass, since nothing in this format is required.
    // encode and decode do not call it, so running it is up to the caller.
    AccessorySettingHeaderV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.metadata != null && Object.hasOwnProperty.call(message, "metadata")) {
            // The field name is put in front of the nested text, so the result reads as a path. A
            // fractional low half deep inside gives
            // "metadata.lastUpdateTime.millisecondsSinceEpochLow: integer expected".
            let error = $root.SettingMetadataV1.verify(message.metadata, long + 1);
            if (error)
                return "metadata." + error;
        }
        if (message.feature != null && Object.hasOwnProperty.call(message, "feature"))
            switch (message.feature) {
            // The position of default does not matter, because the case labels are compared first.
            // Only the numbers 0 to 8 pass; the name "HAPTICS_V1" fails because the comparison is
            // strict. When a code is added to SettingFeatureV1, this list has to gain it too.
            default:
                return "feature: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
            case 6:
            case 7:
            case 8:
                break;
            }
        return null;
    };

    // Builds a message from loosely typed input such as parsed JSON, turning enum names into
    // numbers and nested objects into class instances. An argument that is already an instance is
    // returned itself, unchecked and uncopied, so later changes to the result also change the
    // input.
    AccessorySettingHeaderV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.AccessorySettingHeaderV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".AccessorySettingHeaderV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.AccessorySettingHeaderV1();
        // A null or missing metadata is simply left unset, but any other non-object value throws.
        // The error names the field, which helps to locate the mistake in a larger input.
        if (object.metadata != null) {
            if (!$util.isObject(object.metadata))
                throw TypeError(".AccessorySettingHeaderV1.metadata: object expected");
            message.metadata = $root.SettingMetadataV1.fromObject(object.metadata, long + 1);
        }
        // Strict matching accepts either the name or the number, so the string "3" matches nothing
        // and is ignored. An ignored value leaves feature unset rather than raising an error.
        switch (object.feature) {
        default:
            // Numbers without a known name are kept, so a code this schema lacks passes through
            // conversion unchanged.
            if (typeof object.feature === "number") {
                message.feature = object.feature;
                break;
            }
            // This break is needed because default stands first. Without it, an unknown name would
            // fall into the UNKNOWN case and set feature to 0 as an own property, which encode
            // would then write.
            break;
        case "UNKNOWN":
        case 0:
            message.feature = 0;
            break;
        case "USER_PROFILE_V1":
        case 1:
            message.feature = 1;
            break;
        case "HAPTICS_V1":
        case 2:
            message.feature = 2;
            break;
        case "TIME_ZONE_V1":
        case 3:
            message.feature = 3;
            break;
        case "PHONE_CALLS_V1":
        case 4:
            message.feature = 4;
            break;
        case "TEXT_MESSAGES_V1":
        case 5:
            message.feature = 5;
            break;
        case "MUSIC_CONTROLS_V1":
        case 6:
            message.feature = 6;
            break;
        case "CLOCK_DISPLAY_V1":
        case 7:
            message.feature = 7;
            break;
        case "SENSOR_DATA_CAPTURE_V1":
        case 8:
            message.feature = 8;
            break;
        }
        return message;
    };

    // Produces a plain object from the message, steered by options: defaults adds unset fields,
    // and enums set to String turns codes into names. Nested messages are converted recursively
    // with the same options, so the result shares no message objects with the source.
    AccessorySettingHeaderV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Defaults are entered first and set fields overwrite them below. With defaults on, both
        // keys are therefore present whatever the message contains; without it, unset fields are
        // missing from the result.
        if (options.defaults) {
            object.metadata = null;
            object.feature = options.enums === String ? "UNKNOWN" : 0;
        }
        if (message.metadata != null && Object.hasOwnProperty.call(message, "metadata"))
            object.metadata = $root.SettingMetadataV1.toObject(message.metadata, options, q + 1);
        // With names requested, 3 becomes "TIME_ZONE_V1". A code without a name, such as 9, is
        // passed on as the number, and fromObject accepts that number again, so converting there
        // and back loses nothing.
        if (message.feature != null && Object.hasOwnProperty.call(message, "feature"))
            object.feature = options.enums === String ? $root.SettingFeatureV1[message.feature] === undefined ? message.feature : $root.SettingFeatureV1[message.feature] : message.feature;
        return object;
    };

    // JSON.stringify calls this by itself. The library's toJSONOptions ask for enum names and do
    // not ask for defaults, so unset fields are missing from the JSON text, and fromObject can
    // read the parsed result back.
    AccessorySettingHeaderV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    // Builds the type URL that protobuf's Any uses to name its content. The part after the slash
    // is the bare message name because the types of this schema belong to no package, and it has
    // to match the schema name for a receiver to find the type.
    AccessorySettingHeaderV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/AccessorySettingHeaderV1";
    };

    return AccessorySettingHeaderV1;
})();

/**
 * Bookkeeping for a setting: a nested EpochTime in field 1 and an unsigned version number in field
 * 2. The codec only carries these values. It neither compares versions nor fills in the time, so
 * both are the caller's business.
 */
export const SettingMetadataV1 = $root.SettingMetadataV1 = (() => {

    function SettingMetadataV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null means that no time was given, which is different from an EpochTime whose two halves are
    // 0. Code that reads the time has to test for null before going into it.
    SettingMetadataV1.prototype.lastUpdateTime = null;
    // An unset version reads as 0. Where that matters, hasOwnProperty tells it apart from a
    // version that was set to 0.
    SettingMetadataV1.prototype.dataVersion = 0;

    SettingMetadataV1.create = function create(properties) {
        return new SettingMetadataV1(properties);
    };

    // Called directly, it starts at depth 0. Called for a header's metadata, it gets q = 1 and
    // writes into the section the header has opened; the header adds the length afterwards.
    SettingMetadataV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The time is written as a length-delimited message under tag 10. A low half of 5 with
        // nothing else takes two bytes, 08 05, so the field as a whole is 0A 02 08 05.
        if (message.lastUpdateTime != null && Object.hasOwnProperty.call(message, "lastUpdateTime"))
            $root.EpochTime.encode(message.lastUpdateTime, writer.uint32(10).fork(), q + 1).ldelim();
        // Written as an unsigned varint under tag 16, with seven bits of the value in each byte
        // and the lowest bits first. Version 300 is 2 * 128 + 44 and becomes 10 AC 02, while
        // versions below 128 need one byte after the tag.
        if (message.dataVersion != null && Object.hasOwnProperty.call(message, "dataVersion"))
            writer.uint32(16).uint32(message.dataVersion);
        return writer;
    };

    SettingMetadataV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // In a header this is called with the length of the metadata section and depth 1. Reading 0A
    // 02 08 05 10 02 first hands the two bytes 08 05 to EpochTime, then continues at 10 and stores
    // dataVersion 2.
    SettingMetadataV1.decode = function decode(reader, length, error, long) {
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
            // The limits nest like a stack: the header's limit is saved here while this body is
            // read, and EpochTime.decode in turn saves the one set here. Each level puts back what
            // it found, so the order of restoring is the reverse of the order of narrowing.
            length = reader.len;
            reader.len = end;
        }
        message = new $root.SettingMetadataV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The timestamp's own length prefix is read here, against the limit of this
                    // metadata section. A prefix that reaches beyond the section is therefore
                    // refused even if the buffer goes on.
                    message.lastUpdateTime = $root.EpochTime.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 2: {
                    // Reads the value as unsigned, which gives a range of 0 to 4294967295. Should
                    // field 2 occur twice, as in 10 01 10 02, the result is 2.
                    message.dataVersion = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        // A body announced as one byte long and holding just the tag 10 ends in a RangeError,
        // since the version that the tag announces has no room before end.
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    // A length of 0 is valid here: it gives metadata without a time and with version 0, and the
    // reader advances by the prefix alone.
    SettingMetadataV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Checks the time first and the version second, and stops at the first problem, so one call
    // reports at most one error. A plain object passes as well as an instance.
    SettingMetadataV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.lastUpdateTime != null && Object.hasOwnProperty.call(message, "lastUpdateTime")) {
            let error = $root.EpochTime.verify(message.lastUpdateTime, long + 1);
            if (error)
                return "lastUpdateTime." + error;
        }
        // The values 2.5 and "2" are rejected because the test is for an integer number. The size
        // is not examined here; fromObject is the place where a version is brought into the
        // unsigned 32-bit range.
        if (message.dataVersion != null && Object.hasOwnProperty.call(message, "dataVersion"))
            if (!$util.isInteger(message.dataVersion))
                return "dataVersion: integer expected";
        return null;
    };

    // Converts the nested time as well, so afterwards lastUpdateTime is an EpochTime instance
    // unless it was left out. If the input already contains an EpochTime instance, that very
    // object is placed in the new message.
    SettingMetadataV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SettingMetadataV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SettingMetadataV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SettingMetadataV1();
        if (object.lastUpdateTime != null) {
            if (!$util.isObject(object.lastUpdateTime))
                throw TypeError(".SettingMetadataV1.lastUpdateTime: object expected");
            message.lastUpdateTime = $root.EpochTime.fromObject(object.lastUpdateTime, long + 1);
        }
        // The shift by zero forces the value into the unsigned 32-bit range: "12" becomes 12, 1.9
        // becomes 1, -1 becomes 4294967295, and text that is not a number becomes 0. No error is
        // raised for any of these.
        if (object.dataVersion != null)
            message.dataVersion = object.dataVersion >>> 0;
        return message;
    };

    // The depth q goes on to the nested time as q + 1, and the options are handed down unchanged,
    // so defaults requested at the top also fill in the halves of a time that is present.
    SettingMetadataV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // With defaults, a missing time is shown as null and is not expanded into an object with
        // zero halves. A reader of the plain object can still see that no time was set.
        if (options.defaults) {
            object.lastUpdateTime = null;
            object.dataVersion = 0;
        }
        if (message.lastUpdateTime != null && Object.hasOwnProperty.call(message, "lastUpdateTime"))
            object.lastUpdateTime = $root.EpochTime.toObject(message.lastUpdateTime, options, q + 1);
        // A 32-bit value fits exactly into a JavaScript number, so it is copied as it is and no
        // option changes its form.
        if (message.dataVersion != null && Object.hasOwnProperty.call(message, "dataVersion"))
            object.dataVersion = message.dataVersion;
        return object;
    };

    // this.constructor leads back to SettingMetadataV1 because the prototype object was extended
    // and not replaced. When a header is turned into JSON, this method is not used for its
    // metadata, since the header's toObject converts the nested message directly.
    SettingMetadataV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SettingMetadataV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SettingMetadataV1";
    };

    return SettingMetadataV1;
})();

/**
 * Carries a time as two separate unsigned 32-bit fields. Nothing in this class joins the halves
 * into one number, splits a larger number, or checks one half against the other, so a caller has
 * to do the arithmetic and set both.
 */
export const EpochTime = $root.EpochTime = (() => {

    function EpochTime(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Both halves default to 0, so a message with just one of them set reads as 0 for the other.
    // An EpochTime without own fields encodes to no bytes, and the parent shows its presence
    // through a zero length.
    EpochTime.prototype.millisecondsSinceEpochLow = 0;
    EpochTime.prototype.millisecondsSinceEpochHigh = 0;

    EpochTime.create = function create(properties) {
        return new EpochTime(properties);
    };

    // The halves are independent on the wire. With low 300 and high 1 the bytes are 08 AC 02 10
    // 01; with high unset the last two bytes are missing, and decoding yields the same readable
    // values as a high half of 0.
    EpochTime.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Tag 8 is 1 << 3 | 0, field 1 as a varint. A varint spends one to five bytes on an
        // unsigned 32-bit value, so the size of an encoded time depends on its halves, and a
        // reader can't assume a fixed length.
        if (message.millisecondsSinceEpochLow != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochLow"))
            writer.uint32(8).uint32(message.millisecondsSinceEpochLow);
        if (message.millisecondsSinceEpochHigh != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochHigh"))
            writer.uint32(16).uint32(message.millisecondsSinceEpochHigh);
        return writer;
    };

    EpochTime.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Inside metadata this runs at the deepest level, with length taken from the prefix that the
    // parent has read. The two halves may arrive in either order because each is placed by its
    // field number.
    EpochTime.decode = function decode(reader, length, error, long) {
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
        message = new $root.EpochTime();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // uint32 is used so that a half with its top bit set stays positive. Read as a
                    // signed value, 4294967295 would come out as -1, and joining the halves would
                    // go wrong.
                    message.millisecondsSinceEpochLow = reader.uint32();
                    break;
                }
            case 2: {
                    message.millisecondsSinceEpochHigh = reader.uint32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        // The limit restored here is that of the enclosing metadata section when the call came
        // from SettingMetadataV1.decode, and the caller can then go on to the version that
        // follows.
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    EpochTime.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // The low half is examined before the high half, so if both are wrong the text mentions the
    // low one. An object with neither half passes.
    EpochTime.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.millisecondsSinceEpochLow != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochLow"))
            if (!$util.isInteger(message.millisecondsSinceEpochLow))
                return "millisecondsSinceEpochLow: integer expected";
        if (message.millisecondsSinceEpochHigh != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochHigh"))
            if (!$util.isInteger(message.millisecondsSinceEpochHigh))
                return "millisecondsSinceEpochHigh: integer expected";
        return null;
    };

    // Accepts each half separately and leaves out the ones that are null, so a partly filled input
    // gives a partly filled message. It takes no Date or single millisecond count; the two field
    // names must be present for anything to be set.
    EpochTime.fromObject = function fromObject(object, long) {
        if (object instanceof $root.EpochTime)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".EpochTime: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.EpochTime();
        // Only the lowest 32 bits are kept. If a whole count such as 2 ** 32 + 5 is put into the
        // low half, 5 remains and the upper part is lost, so the value has to be split before it
        // gets here.
        if (object.millisecondsSinceEpochLow != null)
            message.millisecondsSinceEpochLow = object.millisecondsSinceEpochLow >>> 0;
        if (object.millisecondsSinceEpochHigh != null)
            message.millisecondsSinceEpochHigh = object.millisecondsSinceEpochHigh >>> 0;
        return message;
    };

    // Gives the halves back as two plain numbers. As they are below 2 ** 32, they need no
    // conversion to strings in JSON.
    EpochTime.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // With defaults on, a half that was not set appears as 0, which can no longer be told from
        // a half that was set to 0.
        if (options.defaults) {
            object.millisecondsSinceEpochLow = 0;
            object.millisecondsSinceEpochHigh = 0;
        }
        if (message.millisecondsSinceEpochLow != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochLow"))
            object.millisecondsSinceEpochLow = message.millisecondsSinceEpochLow;
        if (message.millisecondsSinceEpochHigh != null && Object.hasOwnProperty.call(message, "millisecondsSinceEpochHigh"))
            object.millisecondsSinceEpochHigh = message.millisecondsSinceEpochHigh;
        return object;
    };

    EpochTime.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    EpochTime.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/EpochTime";
    };

    return EpochTime;
})();

/**
 * Names a setting through a oneof group called settingFeature, which at present has a single
 * member, featureV1. Unlike the plain enum field of the header, a oneof member records whether it
 * was set, so "no choice" and "UNKNOWN chosen" are distinct states.
 */
export const SettingDataIdentifierV1 = $root.SettingDataIdentifierV1 = (() => {

    function SettingDataIdentifierV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The default is null and not 0 because 0 is a real choice, UNKNOWN. Code that compares the
    // field with 0 to find an empty identifier would miss the unset case.
    SettingDataIdentifierV1.prototype.featureV1 = null;

    let $oneOfFields;

    // settingFeature is a computed property and holds no value of its own. Reading it gives
    // "featureV1" when that field is set and undefined otherwise. Assigning a member's name
    // deletes the other members, and assigning undefined clears the choice. The getter must stay
    // in front of the setter, because $oneOfFields is filled while the get line is evaluated.
    Object.defineProperty(SettingDataIdentifierV1.prototype, "settingFeature", {
        get: $util.oneOfGetter($oneOfFields = ["featureV1"]),
        set: $util.oneOfSetter($oneOfFields)
    });

    // The value goes into featureV1, as in create({featureV1: 2}). The name settingFeature tells
    // which member is set and is not the place for the code.
    SettingDataIdentifierV1.create = function create(properties) {
        return new SettingDataIdentifierV1(properties);
    };

    // The oneof group itself leaves no trace in the bytes; just the set member is written. An
    // identifier without a choice therefore encodes to nothing at all.
    SettingDataIdentifierV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // An explicit UNKNOWN passes both tests and is written as 08 00, which lets the receiver
        // see that a choice was made. HAPTICS_V1 is written as 08 02.
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1"))
            writer.uint32(8).int32(message.featureV1);
        return writer;
    };

    SettingDataIdentifierV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Empty input returns an identifier whose settingFeature is undefined. The bytes 08 00 return
    // one whose settingFeature is "featureV1" and whose value is 0.
    SettingDataIdentifierV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.SettingDataIdentifierV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Assigning creates an own property, and that alone makes the oneof getter
                    // report the member. No separate marker needs to be set.
                    message.featureV1 = reader.int32();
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
        // The caller has to look at settingFeature, or at featureV1 for null, before using the
        // code, since a message without a choice is decoded without complaint.
        return message;
    };

    SettingDataIdentifierV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // An identifier with no member set is accepted, because a oneof may be empty. A caller that
    // needs a choice has to test for it separately.
    SettingDataIdentifierV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        let properties = {};
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1")) {
            properties.settingFeature = 1;
            // The accepted codes repeat the entries of SettingFeatureV1 and must be kept in step
            // with them. They are also listed in AccessorySettingHeaderV1 and
            // SettingManifestOptionsV1, so a new feature touches all three.
            switch (message.featureV1) {
            default:
                return "featureV1: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
            case 6:
            case 7:
            case 8:
                break;
            }
        }
        return null;
    };

    // Takes the code or its name from featureV1. A settingFeature key, which toObject can add, is
    // ignored here, so the output of toObject can be passed back in unchanged.
    SettingDataIdentifierV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SettingDataIdentifierV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SettingDataIdentifierV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SettingDataIdentifierV1();
        // The name "PHONE_CALLS_V1" and the number 4 both lead to 4. With a missing field the
        // switch gets undefined, matches no case and leaves the oneof empty.
        switch (object.featureV1) {
        default:
            if (typeof object.featureV1 === "number") {
                message.featureV1 = object.featureV1;
                break;
            }
            // Leaving the switch here keeps an unrecognised name from being turned into UNKNOWN.
            // The oneof stays empty, which a caller can notice through settingFeature.
            break;
        case "UNKNOWN":
        case 0:
            message.featureV1 = 0;
            break;
        case "USER_PROFILE_V1":
        case 1:
            message.featureV1 = 1;
            break;
        case "HAPTICS_V1":
        case 2:
            message.featureV1 = 2;
            break;
        case "TIME_ZONE_V1":
        case 3:
            message.featureV1 = 3;
            break;
        case "PHONE_CALLS_V1":
        case 4:
            message.featureV1 = 4;
            break;
        case "TEXT_MESSAGES_V1":
        case 5:
            message.featureV1 = 5;
            break;
        case "MUSIC_CONTROLS_V1":
        case 6:
            message.featureV1 = 6;
            break;
        case "CLOCK_DISPLAY_V1":
        case 7:
            message.featureV1 = 7;
            break;
        case "SENSOR_DATA_CAPTURE_V1":
        case 8:
            message.featureV1 = 8;
            break;
        }
        return message;
    };

    // There is no block for options.defaults, as an unset oneof member has no default to show. An
    // empty identifier gives an empty object, even with defaults requested.
    SettingDataIdentifierV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1")) {
            object.featureV1 = options.enums === String ? $root.SettingFeatureV1[message.featureV1] === undefined ? message.featureV1 : $root.SettingFeatureV1[message.featureV1] : message.featureV1;
            // With options.oneofs the result also says which member was set, for example
            // {featureV1: 2, settingFeature: "featureV1"}. It is a convenience for readers of the
            // plain object.
            if (options.oneofs)
                object.settingFeature = "featureV1";
        }
        return object;
    };

    // The JSON options do not request oneofs, so the text holds the member alone, for example
    // {"featureV1":"HAPTICS_V1"}, and an empty identifier becomes {}.
    SettingDataIdentifierV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SettingDataIdentifierV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SettingDataIdentifierV1";
    };

    return SettingDataIdentifierV1;
})();

/**
 * Options that carry a feature choice, with the same field number and type as
 * SettingDataIdentifierV1. The two encode to identical bytes, and nothing in those bytes tells
 * them apart, so the caller must know which of the two to decode. In JavaScript they remain
 * separate classes.
 */
export const SettingManifestOptionsV1 = $root.SettingManifestOptionsV1 = (() => {

    function SettingManifestOptionsV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null marks the absence of a choice. What a missing choice means for a manifest is not
    // decided here; the codec just preserves the difference between null and 0.
    SettingManifestOptionsV1.prototype.featureV1 = null;

    let $oneOfFields;

    // The group behaves like an accessor over the instance's own keys: deleting featureV1 makes it
    // undefined again. Setting featureV1 to null has the same effect for the getter, since null
    // counts as not set.
    Object.defineProperty(SettingManifestOptionsV1.prototype, "settingFeature", {
        get: $util.oneOfGetter($oneOfFields = ["featureV1"]),
        set: $util.oneOfSetter($oneOfFields)
    });

    SettingManifestOptionsV1.create = function create(properties) {
        return new SettingManifestOptionsV1(properties);
    };

    // Returns a writer that has received zero or one field. When options without a choice are sent
    // as a delimited message, the result is the single length byte 00.
    SettingManifestOptionsV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1"))
            writer.uint32(8).int32(message.featureV1);
        return writer;
    };

    // With featureV1 set to 5, the body is 08 05 and the delimited form is 02 08 05.
    SettingManifestOptionsV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Reading 08 05 gives tag 8, field number 1 and then the value 5, after which pos reaches end
    // and the loop stops.
    SettingManifestOptionsV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.SettingManifestOptionsV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // A negative code is possible on the wire, since enums travel as signed 32-bit
                    // integers. It is kept here like other unlisted numbers.
                    message.featureV1 = reader.int32();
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

    // The plain $Reader made here is handed on to decode, which recognises it and doesn't wrap it
    // again. The position after the prefix is thereby preserved.
    SettingManifestOptionsV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Texts from this check start with the field name, "featureV1: enum value expected", and are
    // meant to be prefixed by an enclosing type if one is ever added.
    SettingManifestOptionsV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        let properties = {};
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1")) {
            properties.settingFeature = 1;
            switch (message.featureV1) {
            default:
                return "featureV1: enum value expected";
            case 0:
            case 1:
            case 2:
            case 3:
            case 4:
            case 5:
            case 6:
            case 7:
            case 8:
                break;
            }
        }
        return null;
    };

    // The instance test is for this class alone. Passing a SettingDataIdentifierV1 does not return
    // it; its featureV1 is copied into a new SettingManifestOptionsV1.
    SettingManifestOptionsV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SettingManifestOptionsV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SettingManifestOptionsV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SettingManifestOptionsV1();
        // The mapping is written out for each code instead of looked up in SettingFeatureV1. A new
        // enum entry therefore needs a case here, or its name would be ignored while its number
        // would still get through by way of default.
        switch (object.featureV1) {
        default:
            if (typeof object.featureV1 === "number") {
                message.featureV1 = object.featureV1;
                break;
            }
            break;
        case "UNKNOWN":
        case 0:
            message.featureV1 = 0;
            break;
        case "USER_PROFILE_V1":
        case 1:
            message.featureV1 = 1;
            break;
        case "HAPTICS_V1":
        case 2:
            message.featureV1 = 2;
            break;
        case "TIME_ZONE_V1":
        case 3:
            message.featureV1 = 3;
            break;
        case "PHONE_CALLS_V1":
        case 4:
            message.featureV1 = 4;
            break;
        case "TEXT_MESSAGES_V1":
        case 5:
            message.featureV1 = 5;
            break;
        case "MUSIC_CONTROLS_V1":
        case 6:
            message.featureV1 = 6;
            break;
        case "CLOCK_DISPLAY_V1":
        case 7:
            message.featureV1 = 7;
            break;
        case "SENSOR_DATA_CAPTURE_V1":
        case 8:
            message.featureV1 = 8;
            break;
        }
        return message;
    };

    // The order of the tests matters to a reader: presence is decided first, and only then is the
    // code translated, so an unset member is not looked up in the enum.
    SettingManifestOptionsV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (message.featureV1 != null && Object.hasOwnProperty.call(message, "featureV1")) {
            // The lookup goes from number to name through the enum's prototype. Comparing with
            // undefined is what separates a missing name from a found one before the number is
            // used instead.
            object.featureV1 = options.enums === String ? $root.SettingFeatureV1[message.featureV1] === undefined ? message.featureV1 : $root.SettingFeatureV1[message.featureV1] : message.featureV1;
            if (options.oneofs)
                object.settingFeature = "featureV1";
        }
        return object;
    };

    SettingManifestOptionsV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SettingManifestOptionsV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SettingManifestOptionsV1";
    };

    return SettingManifestOptionsV1;
})();

/**
 * Holds one switch, touchFeedbackEnabled, as an OptionalBoolean code and not as a JavaScript
 * boolean. The three codes are 0 for absent, 1 for false and 2 for true.
 */
export const HapticsV1 = $root.HapticsV1 = (() => {

    function HapticsV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Truthiness gives the wrong answer for this field: BOOLEAN_FALSE is 1 and counts as true in a
    // condition. Compare with OptionalBoolean.BOOLEAN_TRUE instead.
    HapticsV1.prototype.touchFeedbackEnabled = 0;

    HapticsV1.create = function create(properties) {
        return new HapticsV1(properties);
    };

    // An explicit "false" is written as 08 01 and "true" as 08 02. Because absence has its own
    // code, a sender can also state it openly as 08 00, or leave the field out; both read as 0.
    HapticsV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.touchFeedbackEnabled != null && Object.hasOwnProperty.call(message, "touchFeedbackEnabled"))
            writer.uint32(8).int32(message.touchFeedbackEnabled);
        return writer;
    };

    HapticsV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Bytes for this type look like those of the other one-switch settings, for example 08 02. The
    // message does not name its type, so the caller has to choose the class before decoding.
    HapticsV1.decode = function decode(reader, length, error, long) {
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
        // Creating the instance through $root keeps it consistent with the instanceof test in
        // fromObject, which uses the same lookup.
        message = new $root.HapticsV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.touchFeedbackEnabled = reader.int32();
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

    HapticsV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // JavaScript's true and false are rejected along with other non-codes, because the switch
    // compares strictly with 0, 1 and 2.
    HapticsV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.touchFeedbackEnabled != null && Object.hasOwnProperty.call(message, "touchFeedbackEnabled"))
            switch (message.touchFeedbackEnabled) {
            default:
                return "touchFeedbackEnabled: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // Expects the code or its name, "BOOLEAN_TRUE" for instance. A JavaScript true matches neither
    // and is not a number, so it is dropped and the field stays unset, reading as BOOLEAN_ABSENT.
    HapticsV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.HapticsV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".HapticsV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.HapticsV1();
        switch (object.touchFeedbackEnabled) {
        default:
            if (typeof object.touchFeedbackEnabled === "number") {
                message.touchFeedbackEnabled = object.touchFeedbackEnabled;
                break;
            }
            break;
        case "BOOLEAN_ABSENT":
        case 0:
            message.touchFeedbackEnabled = 0;
            break;
        case "BOOLEAN_FALSE":
        case 1:
            message.touchFeedbackEnabled = 1;
            break;
        case "BOOLEAN_TRUE":
        case 2:
            message.touchFeedbackEnabled = 2;
            break;
        }
        return message;
    };

    // With enum names requested, code 2 is shown as "BOOLEAN_TRUE"; it is not translated into a
    // JavaScript boolean under any option.
    HapticsV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // The default follows the requested enum form, so that a result doesn't mix the number 0
        // for unset fields with names for set ones.
        if (options.defaults)
            object.touchFeedbackEnabled = options.enums === String ? "BOOLEAN_ABSENT" : 0;
        if (message.touchFeedbackEnabled != null && Object.hasOwnProperty.call(message, "touchFeedbackEnabled"))
            object.touchFeedbackEnabled = options.enums === String ? $root.OptionalBoolean[message.touchFeedbackEnabled] === undefined ? message.touchFeedbackEnabled : $root.OptionalBoolean[message.touchFeedbackEnabled] : message.touchFeedbackEnabled;
        return object;
    };

    // A message with the switch at 1 becomes {"touchFeedbackEnabled":"BOOLEAN_FALSE"}, and one
    // that was left unset becomes {}.
    HapticsV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    HapticsV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/HapticsV1";
    };

    return HapticsV1;
})();

/**
 * One OptionalBoolean code for phone calls, laid out like HapticsV1 but with its own field name.
 * The field name matters in objects and JSON; on the wire there is just the number 1.
 */
export const PhoneCallsV1 = $root.PhoneCallsV1 = (() => {

    function PhoneCallsV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Zero means that the sender expressed no preference, which is not the same as switched off. A
    // receiver that treats 0 like 1 would lose that distinction.
    PhoneCallsV1.prototype.phoneCallsEnabled = 0;

    PhoneCallsV1.create = function create(properties) {
        return new PhoneCallsV1(properties);
    };

    // The value is passed to int32 as it stands, so it should already be one of the numeric codes.
    // Names have to be converted by fromObject first.
    PhoneCallsV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.phoneCallsEnabled != null && Object.hasOwnProperty.call(message, "phoneCallsEnabled"))
            writer.uint32(8).int32(message.phoneCallsEnabled);
        return writer;
    };

    PhoneCallsV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // If the field appears more than once, as in 08 01 08 02, the loop assigns it twice and the
    // message ends with 2.
    PhoneCallsV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.PhoneCallsV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.phoneCallsEnabled = reader.int32();
                    break;
                }
            // A later schema could add field 2 to this type, and messages with it would still be
            // read here, since the unknown field is stepped over and phoneCallsEnabled is still
            // picked up.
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

    PhoneCallsV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Accepts an empty object, because an unset switch is a valid state. It returns text such as
    // "phoneCallsEnabled: enum value expected" for code 3.
    PhoneCallsV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.phoneCallsEnabled != null && Object.hasOwnProperty.call(message, "phoneCallsEnabled"))
            switch (message.phoneCallsEnabled) {
            default:
                return "phoneCallsEnabled: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // A null value behaves like a missing one: the switch matches no case, null is not a number,
    // and the field remains unset.
    PhoneCallsV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.PhoneCallsV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".PhoneCallsV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.PhoneCallsV1();
        switch (object.phoneCallsEnabled) {
        default:
            // Code 3 has no name in OptionalBoolean but is a number, so it is kept here and
            // refused by verify. Running both steps is what limits the field to 0, 1 and 2.
            if (typeof object.phoneCallsEnabled === "number") {
                message.phoneCallsEnabled = object.phoneCallsEnabled;
                break;
            }
            break;
        case "BOOLEAN_ABSENT":
        case 0:
            message.phoneCallsEnabled = 0;
            break;
        case "BOOLEAN_FALSE":
        case 1:
            message.phoneCallsEnabled = 1;
            break;
        case "BOOLEAN_TRUE":
        case 2:
            message.phoneCallsEnabled = 2;
            break;
        }
        return message;
    };

    // Called without options, it returns codes as numbers and omits an unset switch. The source
    // message is not altered.
    PhoneCallsV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.phoneCallsEnabled = options.enums === String ? "BOOLEAN_ABSENT" : 0;
        if (message.phoneCallsEnabled != null && Object.hasOwnProperty.call(message, "phoneCallsEnabled"))
            object.phoneCallsEnabled = options.enums === String ? $root.OptionalBoolean[message.phoneCallsEnabled] === undefined ? message.phoneCallsEnabled : $root.OptionalBoolean[message.phoneCallsEnabled] : message.phoneCallsEnabled;
        return object;
    };

    // The result goes through toObject and is a fresh plain object, so changing it has no effect
    // on the message.
    PhoneCallsV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    PhoneCallsV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/PhoneCallsV1";
    };

    return PhoneCallsV1;
})();

/**
 * One OptionalBoolean code for text messages. Objects keyed by another switch's field name are not
 * rejected by fromObject; the foreign key is ignored and the result is an unset message.
 */
export const TextMessagesV1 = $root.TextMessagesV1 = (() => {

    function TextMessagesV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // This default is what a reader sees after decoding an empty body. It can't be mistaken for
    // "off", whose code is 1.
    TextMessagesV1.prototype.textMessagesEnabled = 0;

    TextMessagesV1.create = function create(properties) {
        return new TextMessagesV1(properties);
    };

    // The writer is returned even when nothing was written, so calls can be chained without first
    // testing whether the switch was set.
    TextMessagesV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.textMessagesEnabled != null && Object.hasOwnProperty.call(message, "textMessagesEnabled"))
            writer.uint32(8).int32(message.textMessagesEnabled);
        return writer;
    };

    // With the switch at 2 and no writer given, encode produces 08 02 and ldelim puts 02 in front,
    // giving 02 08 02. An existing writer keeps its earlier bytes unchanged ahead of these.
    TextMessagesV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Trace for 08 02 without a length: end is 2, the tag 8 selects field 1, the value 2 is
    // stored, and pos is then 2, so the loop ends. The closing check is skipped because no length
    // was given.
    TextMessagesV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.TextMessagesV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.textMessagesEnabled = reader.int32();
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

    // Reading 02 08 02 takes the 2 as the length, sets end to 3 and decodes the two bytes after
    // it.
    TextMessagesV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // It examines just textMessagesEnabled. Additional keys on the object are not reported, and
    // encode leaves them out as well.
    TextMessagesV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.textMessagesEnabled != null && Object.hasOwnProperty.call(message, "textMessagesEnabled"))
            switch (message.textMessagesEnabled) {
            default:
                return "textMessagesEnabled: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // The accepted names are case-sensitive and need the full spelling; "TRUE" or "boolean_true"
    // is ignored and leaves the field unset.
    TextMessagesV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.TextMessagesV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".TextMessagesV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.TextMessagesV1();
        switch (object.textMessagesEnabled) {
        default:
            if (typeof object.textMessagesEnabled === "number") {
                message.textMessagesEnabled = object.textMessagesEnabled;
                break;
            }
            // Without this break, a misspelt name would run into the BOOLEAN_ABSENT case and
            // become an explicit 0 that is then sent.
            break;
        case "BOOLEAN_ABSENT":
        case 0:
            message.textMessagesEnabled = 0;
            break;
        case "BOOLEAN_FALSE":
        case 1:
            message.textMessagesEnabled = 1;
            break;
        case "BOOLEAN_TRUE":
        case 2:
            message.textMessagesEnabled = 2;
            break;
        }
        return message;
    };

    TextMessagesV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Asking for defaults hides whether the switch was set to absent or not set at all, since
        // both then appear as the same value.
        if (options.defaults)
            object.textMessagesEnabled = options.enums === String ? "BOOLEAN_ABSENT" : 0;
        if (message.textMessagesEnabled != null && Object.hasOwnProperty.call(message, "textMessagesEnabled"))
            object.textMessagesEnabled = options.enums === String ? $root.OptionalBoolean[message.textMessagesEnabled] === undefined ? message.textMessagesEnabled : $root.OptionalBoolean[message.textMessagesEnabled] : message.textMessagesEnabled;
        return object;
    };

    TextMessagesV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    TextMessagesV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/TextMessagesV1";
    };

    return TextMessagesV1;
})();

/**
 * One OptionalBoolean code for music controls. It nests no other message, so a direct call stays
 * at depth 0 and the depth parameters matter just when it is placed inside another type.
 */
export const MusicControlsV1 = $root.MusicControlsV1 = (() => {

    function MusicControlsV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Deleting the own property brings this default back into view and also takes the field out of
    // encode's output.
    MusicControlsV1.prototype.musicControlsEnabled = 0;

    MusicControlsV1.create = function create(properties) {
        return new MusicControlsV1(properties);
    };

    // Writes at most one tag and one varint, which for the three defined codes is two bytes.
    MusicControlsV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.musicControlsEnabled != null && Object.hasOwnProperty.call(message, "musicControlsEnabled"))
            writer.uint32(8).int32(message.musicControlsEnabled);
        return writer;
    };

    MusicControlsV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // A tag without a value, such as a lone 08, fails in the reader with a RangeError instead of
    // producing a default.
    MusicControlsV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.MusicControlsV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.musicControlsEnabled = reader.int32();
                    break;
                }
            default:
                reader.skipType(tag & 7, long);
                break;
            }
        }
        // The test asks for undefined and not for a falsy length, because 0 is a real length whose
        // outer limit also has to be restored.
        if (length !== undefined) {
            if (reader.pos !== end)
                throw RangeError("index out of range");
            reader.len = length;
        }
        return message;
    };

    MusicControlsV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // A message decoded from a sender with more codes can fail here although decoding succeeded.
    // Deciding whether to refuse it or to go on with the raw number is left to the caller.
    MusicControlsV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.musicControlsEnabled != null && Object.hasOwnProperty.call(message, "musicControlsEnabled"))
            switch (message.musicControlsEnabled) {
            default:
                return "musicControlsEnabled: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // It throws a TypeError for a missing or primitive argument, while an object without the field
    // is fine and gives an unset message.
    MusicControlsV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.MusicControlsV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".MusicControlsV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.MusicControlsV1();
        switch (object.musicControlsEnabled) {
        default:
            if (typeof object.musicControlsEnabled === "number") {
                message.musicControlsEnabled = object.musicControlsEnabled;
                break;
            }
            break;
        case "BOOLEAN_ABSENT":
        case 0:
            message.musicControlsEnabled = 0;
            break;
        case "BOOLEAN_FALSE":
        case 1:
            message.musicControlsEnabled = 1;
            break;
        case "BOOLEAN_TRUE":
        case 2:
            message.musicControlsEnabled = 2;
            break;
        }
        return message;
    };

    // Code 7 has no name, so with names requested the number 7 appears in the result. Consumers of
    // the plain object should be ready for a number in place of a name.
    MusicControlsV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.musicControlsEnabled = options.enums === String ? "BOOLEAN_ABSENT" : 0;
        if (message.musicControlsEnabled != null && Object.hasOwnProperty.call(message, "musicControlsEnabled"))
            object.musicControlsEnabled = options.enums === String ? $root.OptionalBoolean[message.musicControlsEnabled] === undefined ? message.musicControlsEnabled : $root.OptionalBoolean[message.musicControlsEnabled] : message.musicControlsEnabled;
        return object;
    };

    MusicControlsV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    MusicControlsV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/MusicControlsV1";
    };

    return MusicControlsV1;
})();

/**
 * One OptionalBoolean code for sensor data capture. Despite the word mode in the field name, the
 * accepted values are the same absent, false and true codes as in the other switches.
 */
export const SensorDataCaptureV1 = $root.SensorDataCaptureV1 = (() => {

    function SensorDataCaptureV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Capture has to be tested with the code 2. An unset field gives 0, and an explicit refusal
    // gives 1, which is truthy.
    SensorDataCaptureV1.prototype.enableSensorDataCaptureMode = 0;

    SensorDataCaptureV1.create = function create(properties) {
        return new SensorDataCaptureV1(properties);
    };

    // Changing the field number here without changing it in decode would break both directions:
    // encode builds it into the tag 8, and decode finds it again as 8 >>> 3.
    SensorDataCaptureV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.enableSensorDataCaptureMode != null && Object.hasOwnProperty.call(message, "enableSensorDataCaptureMode"))
            writer.uint32(8).int32(message.enableSensorDataCaptureMode);
        return writer;
    };

    SensorDataCaptureV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Returns a new message on each call and does not update an existing one, so applying a
    // partial message over earlier values is up to the caller.
    SensorDataCaptureV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.SensorDataCaptureV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.enableSensorDataCaptureMode = reader.int32();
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

    SensorDataCaptureV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // A return value of null means success, so the result is tested as "if (error)" and not as a
    // boolean for validity.
    SensorDataCaptureV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.enableSensorDataCaptureMode != null && Object.hasOwnProperty.call(message, "enableSensorDataCaptureMode"))
            switch (message.enableSensorDataCaptureMode) {
            default:
                return "enableSensorDataCaptureMode: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // Reads enableSensorDataCaptureMode from the input once it has ruled out an instance, a
    // non-object and excessive depth, in that order. An instance is therefore returned even when
    // the depth argument is over the limit.
    SensorDataCaptureV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.SensorDataCaptureV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".SensorDataCaptureV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.SensorDataCaptureV1();
        switch (object.enableSensorDataCaptureMode) {
        default:
            if (typeof object.enableSensorDataCaptureMode === "number") {
                message.enableSensorDataCaptureMode = object.enableSensorDataCaptureMode;
                break;
            }
            break;
        // The name and the number share one body, so "BOOLEAN_FALSE" and 1 can't drift apart in
        // meaning.
        case "BOOLEAN_ABSENT":
        case 0:
            message.enableSensorDataCaptureMode = 0;
            break;
        case "BOOLEAN_FALSE":
        case 1:
            message.enableSensorDataCaptureMode = 1;
            break;
        case "BOOLEAN_TRUE":
        case 2:
            message.enableSensorDataCaptureMode = 2;
            break;
        }
        return message;
    };

    SensorDataCaptureV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.enableSensorDataCaptureMode = options.enums === String ? "BOOLEAN_ABSENT" : 0;
        if (message.enableSensorDataCaptureMode != null && Object.hasOwnProperty.call(message, "enableSensorDataCaptureMode"))
            object.enableSensorDataCaptureMode = options.enums === String ? $root.OptionalBoolean[message.enableSensorDataCaptureMode] === undefined ? message.enableSensorDataCaptureMode : $root.OptionalBoolean[message.enableSensorDataCaptureMode] : message.enableSensorDataCaptureMode;
        return object;
    };

    // Takes effect when the message is part of a larger structure as well, since JSON.stringify
    // looks for toJSON on each value it meets.
    SensorDataCaptureV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    SensorDataCaptureV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/SensorDataCaptureV1";
    };

    return SensorDataCaptureV1;
})();

/**
 * One HourClockSetting code, gatewayHourClock. The values have the same range as the switches
 * above, 0 to 2, but mean absent, twelve-hour and twenty-four-hour.
 */
export const ClockDisplayV1 = $root.ClockDisplayV1 = (() => {

    function ClockDisplayV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The codes are not hour counts: 1 stands for the twelve-hour clock and 2 for the
    // twenty-four-hour clock, with 0 for no setting given.
    ClockDisplayV1.prototype.gatewayHourClock = 0;

    ClockDisplayV1.create = function create(properties) {
        return new ClockDisplayV1(properties);
    };

    // A twenty-four-hour setting is written as 08 02, the same bytes as an enabled switch in the
    // neighbouring types. Decoding it with the wrong class would succeed and give a wrong meaning.
    ClockDisplayV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.gatewayHourClock != null && Object.hasOwnProperty.call(message, "gatewayHourClock"))
            writer.uint32(8).int32(message.gatewayHourClock);
        return writer;
    };

    ClockDisplayV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Accepts the code as it arrives. Whether it is one of the three known settings is checked by
    // verify, so a display should not assume the range right after decoding.
    ClockDisplayV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.ClockDisplayV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    message.gatewayHourClock = reader.int32();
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

    ClockDisplayV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // The numbers 12 and 24 are turned down with "gatewayHourClock: enum value expected", as just
    // 0, 1 and 2 are defined.
    ClockDisplayV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.gatewayHourClock != null && Object.hasOwnProperty.call(message, "gatewayHourClock"))
            switch (message.gatewayHourClock) {
            default:
                return "gatewayHourClock: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // Passing 24 keeps 24, because numbers outside the enum are carried along; verify is needed to
    // catch it. The intended inputs are 2 or "TWENTY_FOUR_HOUR_CLOCK".
    ClockDisplayV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.ClockDisplayV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".ClockDisplayV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.ClockDisplayV1();
        switch (object.gatewayHourClock) {
        default:
            if (typeof object.gatewayHourClock === "number") {
                message.gatewayHourClock = object.gatewayHourClock;
                break;
            }
            break;
        case "HOUR_CLOCK_ABSENT":
        case 0:
            message.gatewayHourClock = 0;
            break;
        case "TWELVE_HOUR_CLOCK":
        case 1:
            message.gatewayHourClock = 1;
            break;
        case "TWENTY_FOUR_HOUR_CLOCK":
        case 2:
            message.gatewayHourClock = 2;
            break;
        }
        return message;
    };

    ClockDisplayV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // An unset clock is shown as "HOUR_CLOCK_ABSENT" or 0, so no clock format is invented for
        // a message that has none.
        if (options.defaults)
            object.gatewayHourClock = options.enums === String ? "HOUR_CLOCK_ABSENT" : 0;
        // The lookup uses HourClockSetting and not OptionalBoolean. With the wrong table, code 2
        // would be shown as "BOOLEAN_TRUE" and could not be read back by fromObject.
        if (message.gatewayHourClock != null && Object.hasOwnProperty.call(message, "gatewayHourClock"))
            object.gatewayHourClock = options.enums === String ? $root.HourClockSetting[message.gatewayHourClock] === undefined ? message.gatewayHourClock : $root.HourClockSetting[message.gatewayHourClock] : message.gatewayHourClock;
        return object;
    };

    ClockDisplayV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    ClockDisplayV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/ClockDisplayV1";
    };

    return ClockDisplayV1;
})();

/**
 * Wraps a single TimeZoneRuleV1 message. The extra level means that the rule's text is reached as
 * timeZoneRuleV1.specifierString, and that the bytes contain two nested length prefixes.
 */
export const TimeZoneV1 = $root.TimeZoneV1 = (() => {

    function TimeZoneV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null until a rule is set, so access to specifierString has to be guarded. An empty rule
    // message is a different state and gives an object.
    TimeZoneV1.prototype.timeZoneRuleV1 = null;

    TimeZoneV1.create = function create(properties) {
        return new TimeZoneV1(properties);
    };

    // For the text "UTC" the rule is 0A 03 55 54 43, five bytes, and this message is 0A 05 0A 03
    // 55 54 43. Both levels use tag 10, since each has its content in a length-delimited field 1.
    TimeZoneV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The arguments are evaluated first, so the tag and the fork are in place before the rule
        // writes itself. ldelim() then runs on the writer that the nested encode returns, which is
        // the same one.
        if (message.timeZoneRuleV1 != null && Object.hasOwnProperty.call(message, "timeZoneRuleV1"))
            $root.TimeZoneRuleV1.encode(message.timeZoneRuleV1, writer.uint32(10).fork(), q + 1).ldelim();
        return writer;
    };

    TimeZoneV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // The outer decode sees just the tag and the length of the rule; the text itself is read one
    // level down. For 0A 05 0A 03 55 54 43 the nested call gets length 5 and ends at the last
    // byte.
    TimeZoneV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.TimeZoneV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The nested decode checks that the rule ends exactly where its prefix says
                    // and then restores the limit, so the loop condition here can rely on pos.
                    message.timeZoneRuleV1 = $root.TimeZoneRuleV1.decode(reader, reader.uint32(), undefined, long + 1);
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

    TimeZoneV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // A missing rule passes. For a rule whose text is a number, the result is
    // "timeZoneRuleV1.specifierString: string expected".
    TimeZoneV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.timeZoneRuleV1 != null && Object.hasOwnProperty.call(message, "timeZoneRuleV1")) {
            let error = $root.TimeZoneRuleV1.verify(message.timeZoneRuleV1, long + 1);
            if (error)
                return "timeZoneRuleV1." + error;
        }
        return null;
    };

    // The zone has to be given as a nested object, {timeZoneRuleV1: {specifierString: "UTC"}}. A
    // bare string in timeZoneRuleV1 throws a TypeError instead of being wrapped.
    TimeZoneV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.TimeZoneV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".TimeZoneV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.TimeZoneV1();
        if (object.timeZoneRuleV1 != null) {
            if (!$util.isObject(object.timeZoneRuleV1))
                throw TypeError(".TimeZoneV1.timeZoneRuleV1: object expected");
            message.timeZoneRuleV1 = $root.TimeZoneRuleV1.fromObject(object.timeZoneRuleV1, long + 1);
        }
        return message;
    };

    // A rule that is set but empty appears as an object, and an unset rule as null or not at all,
    // depending on the defaults option.
    TimeZoneV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.timeZoneRuleV1 = null;
        if (message.timeZoneRuleV1 != null && Object.hasOwnProperty.call(message, "timeZoneRuleV1"))
            object.timeZoneRuleV1 = $root.TimeZoneRuleV1.toObject(message.timeZoneRuleV1, options, q + 1);
        return object;
    };

    TimeZoneV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    TimeZoneV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/TimeZoneV1";
    };

    return TimeZoneV1;
})();

/**
 * Holds one string. The codec treats the text as opaque: neither its format nor whether it names
 * an existing zone is checked here.
 */
export const TimeZoneRuleV1 = $root.TimeZoneRuleV1 = (() => {

    function TimeZoneRuleV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // The default is a string and not null, so reading the field gives a string even when it was
    // not sent. Presence has to be tested with hasOwnProperty.
    TimeZoneRuleV1.prototype.specifierString = "";

    TimeZoneRuleV1.create = function create(properties) {
        return new TimeZoneRuleV1(properties);
    };

    // Unlike a nested message, a string needs no fork, because writer.string() works out the UTF-8
    // length and writes it as the prefix itself.
    TimeZoneRuleV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The prefix counts bytes and not characters. "UTC" has length 3, while a text with
        // characters outside ASCII has a prefix larger than its character count.
        if (message.specifierString != null && Object.hasOwnProperty.call(message, "specifierString"))
            writer.uint32(10).string(message.specifierString);
        return writer;
    };

    TimeZoneRuleV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // When called for TimeZoneV1, the depth is 1 and the length covers the tag, the text's prefix
    // and the text, so it is two bytes more than a short text.
    TimeZoneRuleV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.TimeZoneRuleV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // reader.string() reads its own length and decodes that many bytes as UTF-8.
                    // The lowered reader.len keeps the text from reaching beyond this message.
                    message.specifierString = reader.string();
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

    TimeZoneRuleV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Only the type is checked. A text of any content passes, so a receiver that needs a usable
    // rule has to check the content itself.
    TimeZoneRuleV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        if (message.specifierString != null && Object.hasOwnProperty.call(message, "specifierString"))
            if (!$util.isString(message.specifierString))
                return "specifierString: string expected";
        return null;
    };

    // Other types are turned into text and not refused: 5 becomes "5" and true becomes "true". As
    // a result, verify finds nothing to object to in this field afterwards.
    TimeZoneRuleV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.TimeZoneRuleV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".TimeZoneRuleV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.TimeZoneRuleV1();
        if (object.specifierString != null)
            message.specifierString = String(object.specifierString);
        return message;
    };

    TimeZoneRuleV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (options.defaults)
            object.specifierString = "";
        // An explicitly set text is copied even when it has no characters, because the test is for
        // null and ownership and not for truthiness.
        if (message.specifierString != null && Object.hasOwnProperty.call(message, "specifierString"))
            object.specifierString = message.specifierString;
        return object;
    };

    TimeZoneRuleV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    TimeZoneRuleV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/TimeZoneRuleV1";
    };

    return TimeZoneRuleV1;
})();

/**
 * Combines four measurements, each wrapped in an Optional message, with two enum codes. The
 * wrappers let a sender tell "no value" from a real 0, and they need no special number for it. The
 * enums use code 0, unknown, for the same purpose.
 */
export const UserProfileV1 = $root.UserProfileV1 = (() => {

    function UserProfileV1(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Each measurement has three states: null when the field was not sent, a wrapper whose value
    // is null when it was sent empty, and a wrapper with a number. Reading a height therefore
    // takes two checks, one on heightMeters and one on its value.
    UserProfileV1.prototype.heightMeters = null;
    UserProfileV1.prototype.weightKilograms = null;
    UserProfileV1.prototype.birthYear = null;
    UserProfileV1.prototype.restingHeartRateBeatsPerMinute = null;
    // The two enum fields default to 0 and not null, so they can be read without a null check, and
    // an unset field looks the same as an explicit unknown.
    UserProfileV1.prototype.deviceLocation = 0;
    UserProfileV1.prototype.gender = 0;

    UserProfileV1.create = function create(properties) {
        return new UserProfileV1(properties);
    };

    // Field numbers 1 to 6 are fixed by the tags below. Each measurement costs two bytes, tag and
    // length, on top of its wrapper's content, and unset fields cost nothing.
    UserProfileV1.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // The wrapper for 1.75 is 0D 00 00 E0 3F, so this field is 0A 05 0D 00 00 E0 3F. A wrapper
        // without a value is sent as 0A 00, which arrives as an empty wrapper and not as null.
        if (message.heightMeters != null && Object.hasOwnProperty.call(message, "heightMeters"))
            $root.OptionalFloat32.encode(message.heightMeters, writer.uint32(10).fork(), q + 1).ldelim();
        // Tag 18 is 2 << 3 | 2. The same wrapper type is used for height and weight, so the field
        // number is the only thing that separates the two on the wire.
        if (message.weightKilograms != null && Object.hasOwnProperty.call(message, "weightKilograms"))
            $root.OptionalFloat32.encode(message.weightKilograms, writer.uint32(18).fork(), q + 1).ldelim();
        // Tag 26 is 3 << 3 | 2. The year 1990 is 15 * 128 + 70, so its varint is C6 0F and the
        // whole field is 1A 03 08 C6 0F.
        if (message.birthYear != null && Object.hasOwnProperty.call(message, "birthYear"))
            $root.OptionalInt32.encode(message.birthYear, writer.uint32(26).fork(), q + 1).ldelim();
        // Tag 34 is 4 << 3 | 2. A rate of 60 gives 22 02 08 3C.
        if (message.restingHeartRateBeatsPerMinute != null && Object.hasOwnProperty.call(message, "restingHeartRateBeatsPerMinute"))
            $root.OptionalUInt32.encode(message.restingHeartRateBeatsPerMinute, writer.uint32(34).fork(), q + 1).ldelim();
        // The enums are written directly as varints without a wrapper: tag 40 is 5 << 3 and tag 48
        // is 6 << 3. Right wrist is 28 02.
        if (message.deviceLocation != null && Object.hasOwnProperty.call(message, "deviceLocation"))
            writer.uint32(40).int32(message.deviceLocation);
        if (message.gender != null && Object.hasOwnProperty.call(message, "gender"))
            writer.uint32(48).int32(message.gender);
        return writer;
    };

    UserProfileV1.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // Dispatches by field number: 1 to 4 go to wrapper decoders, each limited by its own length
    // prefix, and 5 and 6 are read in place. A profile with some fields missing is valid and
    // leaves those fields at their defaults.
    UserProfileV1.decode = function decode(reader, length, error, long) {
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
        message = new $root.UserProfileV1();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // If the height is sent twice, the later wrapper takes the place of the
                    // earlier one. An empty second wrapper therefore removes the value that the
                    // first one carried.
                    message.heightMeters = $root.OptionalFloat32.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 2: {
                    message.weightKilograms = $root.OptionalFloat32.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 3: {
                    // The year uses the signed wrapper and the heart rate below uses the unsigned
                    // one. Exchanging the two decoders would change how values with the top bit
                    // set are read.
                    message.birthYear = $root.OptionalInt32.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 4: {
                    message.restingHeartRateBeatsPerMinute = $root.OptionalUInt32.decode(reader, reader.uint32(), undefined, long + 1);
                    break;
                }
            case 5: {
                    message.deviceLocation = reader.int32();
                    break;
                }
            case 6: {
                    message.gender = reader.int32();
                    break;
                }
            // Field numbers from 7 upwards end up here, so a profile from a larger schema still
            // gives the six known fields.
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

    UserProfileV1.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Goes through the fields in number order and returns the first problem. The wrapper's text is
    // prefixed, so a height given as a string inside its wrapper yields "heightMeters.value:
    // number expected".
    UserProfileV1.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        // The check covers the type of the measurement and not its plausibility. A negative height
        // or a very large weight passes, so range checks belong to the code that uses the profile.
        if (message.heightMeters != null && Object.hasOwnProperty.call(message, "heightMeters")) {
            let error = $root.OptionalFloat32.verify(message.heightMeters, long + 1);
            if (error)
                return "heightMeters." + error;
        }
        if (message.weightKilograms != null && Object.hasOwnProperty.call(message, "weightKilograms")) {
            let error = $root.OptionalFloat32.verify(message.weightKilograms, long + 1);
            if (error)
                return "weightKilograms." + error;
        }
        if (message.birthYear != null && Object.hasOwnProperty.call(message, "birthYear")) {
            let error = $root.OptionalInt32.verify(message.birthYear, long + 1);
            if (error)
                return "birthYear." + error;
        }
        if (message.restingHeartRateBeatsPerMinute != null && Object.hasOwnProperty.call(message, "restingHeartRateBeatsPerMinute")) {
            let error = $root.OptionalUInt32.verify(message.restingHeartRateBeatsPerMinute, long + 1);
            if (error)
                return "restingHeartRateBeatsPerMinute." + error;
        }
        // Each enum has its own list of codes. Both happen to allow 0 to 2, but they belong to
        // different enums and would be extended separately.
        if (message.deviceLocation != null && Object.hasOwnProperty.call(message, "deviceLocation"))
            switch (message.deviceLocation) {
            default:
                return "deviceLocation: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        if (message.gender != null && Object.hasOwnProperty.call(message, "gender"))
            switch (message.gender) {
            default:
                return "gender: enum value expected";
            case 0:
            case 1:
            case 2:
                break;
            }
        return null;
    };

    // Measurements must arrive in wrapped form, {heightMeters: {value: 1.75}}. The short form
    // {heightMeters: 1.75} throws, since a number is not an object. The enum fields accept a code
    // or a name, and an unknown name is ignored.
    UserProfileV1.fromObject = function fromObject(object, long) {
        if (object instanceof $root.UserProfileV1)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".UserProfileV1: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.UserProfileV1();
        // A null measurement is treated as not sent. To send an explicit "no value", the input
        // needs an empty object, which becomes a wrapper without a value.
        if (object.heightMeters != null) {
            if (!$util.isObject(object.heightMeters))
                throw TypeError(".UserProfileV1.heightMeters: object expected");
            message.heightMeters = $root.OptionalFloat32.fromObject(object.heightMeters, long + 1);
        }
        if (object.weightKilograms != null) {
            if (!$util.isObject(object.weightKilograms))
                throw TypeError(".UserProfileV1.weightKilograms: object expected");
            message.weightKilograms = $root.OptionalFloat32.fromObject(object.weightKilograms, long + 1);
        }
        if (object.birthYear != null) {
            if (!$util.isObject(object.birthYear))
                throw TypeError(".UserProfileV1.birthYear: object expected");
            message.birthYear = $root.OptionalInt32.fromObject(object.birthYear, long + 1);
        }
        if (object.restingHeartRateBeatsPerMinute != null) {
            if (!$util.isObject(object.restingHeartRateBeatsPerMinute))
                throw TypeError(".UserProfileV1.restingHeartRateBeatsPerMinute: object expected");
            message.restingHeartRateBeatsPerMinute = $root.OptionalUInt32.fromObject(object.restingHeartRateBeatsPerMinute, long + 1);
        }
        // The names carry the prefix DEVICE_LOCATION_, so a short "LEFT_WRIST" is not recognised
        // and leaves the location unset.
        switch (object.deviceLocation) {
        default:
            if (typeof object.deviceLocation === "number") {
                message.deviceLocation = object.deviceLocation;
                break;
            }
            break;
        case "DEVICE_LOCATION_UNKNOWN":
        case 0:
            message.deviceLocation = 0;
            break;
        case "DEVICE_LOCATION_LEFT_WRIST":
        case 1:
            message.deviceLocation = 1;
            break;
        case "DEVICE_LOCATION_RIGHT_WRIST":
        case 2:
            message.deviceLocation = 2;
            break;
        }
        // Handled separately from the location, so an unusable value in one field does not affect
        // the other.
        switch (object.gender) {
        default:
            if (typeof object.gender === "number") {
                message.gender = object.gender;
                break;
            }
            break;
        case "GENDER_UNKNOWN":
        case 0:
            message.gender = 0;
            break;
        case "GENDER_MALE":
        case 1:
            message.gender = 1;
            break;
        case "GENDER_FEMALE":
        case 2:
            message.gender = 2;
            break;
        }
        return message;
    };

    // Keeps the wrapped form in the result, so a height comes out as {heightMeters: {value: 1.75}}
    // and can be passed to fromObject again.
    UserProfileV1.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        // Measurements get null and the enums get their zero entry, matching the prototype
        // defaults. With defaults on, a wrapper that is present but empty still shows up as {} and
        // so stays distinct from null.
        if (options.defaults) {
            object.heightMeters = null;
            object.weightKilograms = null;
            object.birthYear = null;
            object.restingHeartRateBeatsPerMinute = null;
            object.deviceLocation = options.enums === String ? "DEVICE_LOCATION_UNKNOWN" : 0;
            object.gender = options.enums === String ? "GENDER_UNKNOWN" : 0;
        }
        if (message.heightMeters != null && Object.hasOwnProperty.call(message, "heightMeters"))
            object.heightMeters = $root.OptionalFloat32.toObject(message.heightMeters, options, q + 1);
        if (message.weightKilograms != null && Object.hasOwnProperty.call(message, "weightKilograms"))
            object.weightKilograms = $root.OptionalFloat32.toObject(message.weightKilograms, options, q + 1);
        if (message.birthYear != null && Object.hasOwnProperty.call(message, "birthYear"))
            object.birthYear = $root.OptionalInt32.toObject(message.birthYear, options, q + 1);
        if (message.restingHeartRateBeatsPerMinute != null && Object.hasOwnProperty.call(message, "restingHeartRateBeatsPerMinute"))
            object.restingHeartRateBeatsPerMinute = $root.OptionalUInt32.toObject(message.restingHeartRateBeatsPerMinute, options, q + 1);
        // Each enum field has its own lookup table. An unnamed code is passed through as a number,
        // so the location of a newer sender is not silently changed to unknown.
        if (message.deviceLocation != null && Object.hasOwnProperty.call(message, "deviceLocation"))
            object.deviceLocation = options.enums === String ? $root.DeviceLocationV1[message.deviceLocation] === undefined ? message.deviceLocation : $root.DeviceLocationV1[message.deviceLocation] : message.deviceLocation;
        if (message.gender != null && Object.hasOwnProperty.call(message, "gender"))
            object.gender = options.enums === String ? $root.GenderV1[message.gender] === undefined ? message.gender : $root.GenderV1[message.gender] : message.gender;
        return object;
    };

    // A wrapped measurement stays an object in the JSON text, for example
    // {"birthYear":{"value":1990}}.
    UserProfileV1.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    UserProfileV1.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/UserProfileV1";
    };

    return UserProfileV1;
})();

/**
 * Wraps a 32-bit float so that its presence can be seen. The value is the single member of a oneof
 * called optional, which gives null for "not set" and leaves 0 free as a real measurement.
 */
export const OptionalFloat32 = $root.OptionalFloat32 = (() => {

    function OptionalFloat32(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Testing this field for truthiness would treat 0 as missing. Compare with null, or read
    // optional, which is "value" when a number is set.
    OptionalFloat32.prototype.value = null;

    let $oneOfFields;

    // The accessor derives its answer from the own key value, so it stays right after the field is
    // assigned, set to null or deleted. Assigning undefined to optional removes the value.
    Object.defineProperty(OptionalFloat32.prototype, "optional", {
        get: $util.oneOfGetter($oneOfFields = ["value"]),
        set: $util.oneOfSetter($oneOfFields)
    });

    OptionalFloat32.create = function create(properties) {
        return new OptionalFloat32(properties);
    };

    // Takes five bytes when a value is set, whatever its size, because the float has a fixed
    // width; an empty wrapper takes none.
    OptionalFloat32.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Tag 13 is 1 << 3 | 5, field 1 with the fixed four-byte wire type. The number is rounded
        // to single precision: 1.75 is kept exactly, but 1.8 is read back as 1.7999999523162842,
        // so decoded values should not be compared for strict equality.
        if (message.value != null && Object.hasOwnProperty.call(message, "value"))
            writer.uint32(13).float(message.value);
        return writer;
    };

    OptionalFloat32.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // For 0D 00 00 E0 3F, tag 13 selects field 1 and the four little-endian bytes give 1.75. A
    // body that is cut off within those four bytes raises a RangeError.
    OptionalFloat32.decode = function decode(reader, length, error, long) {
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
        message = new $root.OptionalFloat32();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // The result is a JavaScript number holding the single-precision value. It may
                    // also be NaN or infinite if those bits were sent.
                    message.value = reader.float();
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

    OptionalFloat32.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // The test is typeof, so NaN and Infinity pass as numbers, and the string "1.75" is refused.
    // An empty wrapper is valid.
    OptionalFloat32.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        let properties = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            properties.optional = 1;
            if (typeof message.value !== "number")
                return "value: number expected";
        }
        return null;
    };

    // Unlike verify, this accepts numeric text and converts it.
    OptionalFloat32.fromObject = function fromObject(object, long) {
        if (object instanceof $root.OptionalFloat32)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".OptionalFloat32: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.OptionalFloat32();
        // Number() turns "1.75" into 1.75 and text that is not numeric into NaN, which is stored
        // without an error. The rounding to single precision does not happen here but during
        // encoding.
        if (object.value != null)
            message.value = Number(object.value);
        return message;
    };

    OptionalFloat32.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            // JSON has no notation for NaN or infinity, and JSON.stringify would write null for
            // them. With options.json they become strings such as "Infinity", which Number() in
            // fromObject turns back into the same value.
            object.value = options.json && !isFinite(message.value) ? String(message.value) : message.value;
            if (options.oneofs)
                object.optional = "value";
        }
        return object;
    };

    OptionalFloat32.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    OptionalFloat32.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/OptionalFloat32";
    };

    return OptionalFloat32;
})();

/**
 * The signed integer counterpart of the float wrapper, with the value stored as a varint. Its
 * range is -2147483648 to 2147483647.
 */
export const OptionalInt32 = $root.OptionalInt32 = (() => {

    function OptionalInt32(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // Null stands for "no value", so 0 and negative numbers remain available as data.
    OptionalInt32.prototype.value = null;

    let $oneOfFields;

    // $oneOfFields is one array shared by all instances of the class. It lists member names and
    // holds no per-message state.
    Object.defineProperty(OptionalInt32.prototype, "optional", {
        get: $util.oneOfGetter($oneOfFields = ["value"]),
        set: $util.oneOfSetter($oneOfFields)
    });

    OptionalInt32.create = function create(properties) {
        return new OptionalInt32(properties);
    };

    // A value that is set to 0 is still written, as 08 00, because presence is what this wrapper
    // exists to convey.
    OptionalInt32.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        // Small positive numbers are short, but a negative one takes ten bytes after the tag,
        // since protobuf extends int32 to 64 bits before writing the varint.
        if (message.value != null && Object.hasOwnProperty.call(message, "value"))
            writer.uint32(8).int32(message.value);
        return writer;
    };

    OptionalInt32.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // The body 08 C6 0F gives tag 8 and then 0x46 + 15 * 128, which is 1990.
    OptionalInt32.decode = function decode(reader, length, error, long) {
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
        message = new $root.OptionalInt32();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // int32 keeps the low 32 bits and reads them as signed, so a ten-byte negative
                    // number comes back as the value that was written.
                    message.value = reader.int32();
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

    OptionalInt32.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // Refuses fractions and numeric text. It does not test the 32-bit range, which is applied by
    // fromObject.
    OptionalInt32.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        let properties = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            properties.optional = 1;
            if (!$util.isInteger(message.value))
                return "value: integer expected";
        }
        return null;
    };

    OptionalInt32.fromObject = function fromObject(object, long) {
        if (object instanceof $root.OptionalInt32)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".OptionalInt32: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.OptionalInt32();
        // The bitwise OR truncates towards zero and wraps to signed 32 bits: 1990.7 becomes 1990,
        // "1990" becomes 1990, and 4294967295 becomes -1. Text that is not numeric becomes 0,
        // which then counts as a set value.
        if (object.value != null)
            message.value = object.value | 0;
        return message;
    };

    // An empty wrapper yields {} with or without defaults, so a reader of the plain object should
    // test for the key value.
    OptionalInt32.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            object.value = message.value;
            if (options.oneofs)
                object.optional = "value";
        }
        return object;
    };

    OptionalInt32.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    OptionalInt32.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/OptionalInt32";
    };

    return OptionalInt32;
})();

/**
 * The unsigned counterpart of OptionalInt32. Both use tag 8 and a varint, so the bytes of a small
 * positive number are the same; the difference lies in values of 2147483648 and above, which stay
 * positive here.
 */
export const OptionalUInt32 = $root.OptionalUInt32 = (() => {

    function OptionalUInt32(properties) {
        if (properties)
            for (let keys = Object.keys(properties), i = 0; i < keys.length; ++i)
                if (properties[keys[i]] != null && keys[i] !== "__proto__")
                    this[keys[i]] = properties[keys[i]];
    }

    // A null value and a value of 0 must not be treated alike: the first says that nothing was
    // measured, the second that 0 was reported.
    OptionalUInt32.prototype.value = null;

    let $oneOfFields;

    Object.defineProperty(OptionalUInt32.prototype, "optional", {
        get: $util.oneOfGetter($oneOfFields = ["value"]),
        set: $util.oneOfSetter($oneOfFields)
    });

    OptionalUInt32.create = function create(properties) {
        return new OptionalUInt32(properties);
    };

    // Writes at most six bytes, one for the tag and up to five for an unsigned 32-bit varint.
    OptionalUInt32.encode = function encode(message, writer, q) {
        if (!writer)
            writer = $Writer.create();
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        if (message.value != null && Object.hasOwnProperty.call(message, "value"))
            writer.uint32(8).uint32(message.value);
        return writer;
    };

    OptionalUInt32.encodeDelimited = function encodeDelimited(message, writer) {
        return this.encode(message, writer && writer.len ? writer.fork() : writer).ldelim();
    };

    // The four bytes 08 FF 01 and a following unknown field would still give 255, as the unknown
    // field is skipped and the value was already assigned.
    OptionalUInt32.decode = function decode(reader, length, error, long) {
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
        message = new $root.OptionalUInt32();
        while (reader.pos < end) {
            let tag = reader.uint32();
            if (tag === error)
                break;
            switch (tag >>> 3) {
            case 1: {
                    // Using the signed read here would turn 4294967295 into -1 and break the
                    // agreement with encode and fromObject.
                    message.value = reader.uint32();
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

    OptionalUInt32.decodeDelimited = function decodeDelimited(reader) {
        if (!(reader instanceof $Reader))
            reader = new $Reader(reader);
        return this.decode(reader, reader.uint32());
    };

    // A negative integer gets through this test, as it asks for an integer number and not for a
    // sign. Conversion through fromObject always leaves a value of 0 or more.
    OptionalUInt32.verify = function verify(message, long) {
        if (typeof message !== "object" || message === null)
            return "object expected";
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            return "maximum nesting depth exceeded";
        let properties = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            properties.optional = 1;
            if (!$util.isInteger(message.value))
                return "value: integer expected";
        }
        return null;
    };

    OptionalUInt32.fromObject = function fromObject(object, long) {
        if (object instanceof $root.OptionalUInt32)
            return object;
        if (!$util.isObject(object))
            throw TypeError(".OptionalUInt32: object expected");
        if (long === undefined)
            long = 0;
        if (long > $util.recursionLimit)
            throw Error("maximum nesting depth exceeded");
        let message = new $root.OptionalUInt32();
        // The unsigned shift is the difference from OptionalInt32, which uses | 0: for 3000000000
        // this keeps 3000000000, while the signed version gives -1294967296. Negative input wraps,
        // so -1 becomes 4294967295.
        if (object.value != null)
            message.value = object.value >>> 0;
        return message;
    };

    OptionalUInt32.toObject = function toObject(message, options, q) {
        if (!options)
            options = {};
        if (q === undefined)
            q = 0;
        if (q > $util.recursionLimit)
            throw Error("max depth exceeded");
        let object = {};
        if (message.value != null && Object.hasOwnProperty.call(message, "value")) {
            object.value = message.value;
            // The key optional repeats which member is set and is added on request. fromObject
            // does not read it.
            if (options.oneofs)
                object.optional = "value";
        }
        return object;
    };

    OptionalUInt32.prototype.toJSON = function toJSON() {
        return this.constructor.toObject(this, $protobuf.util.toJSONOptions);
    };

    OptionalUInt32.getTypeUrl = function getTypeUrl(typeUrlPrefix) {
        if (typeUrlPrefix === undefined) {
            typeUrlPrefix = "type.googleapis.com";
        }
        return typeUrlPrefix + "/OptionalUInt32";
    };

    return OptionalUInt32;
})();

/**
 * Maps in both directions: SettingFeatureV1.HAPTICS_V1 is 2 and SettingFeatureV1[2] is
 * "HAPTICS_V1". The codes are part of the wire format, so an existing number must keep its
 * meaning. A new entry also needs cases in verify and fromObject of the three types that hold a
 * feature.
 */
export const SettingFeatureV1 = $root.SettingFeatureV1 = (() => {
    // The number-to-name table is the prototype of the name-to-number table. Lookups by number
    // find it through the chain, while Object.keys on the enum lists the names and not the
    // numbers.
    const valuesById = {}, values = Object.create(valuesById);
    // The inner assignment stores the name under its number and evaluates to that name, which the
    // outer assignment uses as the key. One line thus fills both tables, and the two numbers on it
    // have to agree.
    values[valuesById[0] = "UNKNOWN"] = 0;
    values[valuesById[1] = "USER_PROFILE_V1"] = 1;
    values[valuesById[2] = "HAPTICS_V1"] = 2;
    values[valuesById[3] = "TIME_ZONE_V1"] = 3;
    values[valuesById[4] = "PHONE_CALLS_V1"] = 4;
    values[valuesById[5] = "TEXT_MESSAGES_V1"] = 5;
    values[valuesById[6] = "MUSIC_CONTROLS_V1"] = 6;
    values[valuesById[7] = "CLOCK_DISPLAY_V1"] = 7;
    values[valuesById[8] = "SENSOR_DATA_CAPTURE_V1"] = 8;
    return values;
})();

/**
 * Three-state replacement for a boolean, used by the haptics, phone call, text message, music
 * control and sensor capture messages. As absent takes 0, the default of an unset enum field, a
 * receiver can tell "not stated" from an explicit false, which is 1.
 */
export const OptionalBoolean = $root.OptionalBoolean = (() => {
    const valuesById = {}, values = Object.create(valuesById);
    values[valuesById[0] = "BOOLEAN_ABSENT"] = 0;
    values[valuesById[1] = "BOOLEAN_FALSE"] = 1;
    values[valuesById[2] = "BOOLEAN_TRUE"] = 2;
    return values;
})();

/**
 * Used by ClockDisplayV1 alone. Code 0 is reserved for "absent", so the default of an unset field
 * does not pick one of the two clock formats.
 */
export const HourClockSetting = $root.HourClockSetting = (() => {
    const valuesById = {}, values = Object.create(valuesById);
    values[valuesById[0] = "HOUR_CLOCK_ABSENT"] = 0;
    values[valuesById[1] = "TWELVE_HOUR_CLOCK"] = 1;
    values[valuesById[2] = "TWENTY_FOUR_HOUR_CLOCK"] = 2;
    return values;
})();

/**
 * The wrist codes for UserProfileV1.deviceLocation. The names include the enum's prefix, and those
 * full names are what appear in JSON.
 */
export const DeviceLocationV1 = $root.DeviceLocationV1 = (() => {
    const valuesById = {}, values = Object.create(valuesById);
    values[valuesById[0] = "DEVICE_LOCATION_UNKNOWN"] = 0;
    values[valuesById[1] = "DEVICE_LOCATION_LEFT_WRIST"] = 1;
    values[valuesById[2] = "DEVICE_LOCATION_RIGHT_WRIST"] = 2;
    return values;
})();

/**
 * The codes for UserProfileV1.gender, with 0 as unknown so that an unset field makes no statement.
 * The names returned by the reverse lookup are the same strings that UserProfileV1.fromObject
 * accepts.
 */
export const GenderV1 = $root.GenderV1 = (() => {
    const valuesById = {}, values = Object.create(valuesById);
    values[valuesById[0] = "GENDER_UNKNOWN"] = 0;
    values[valuesById[1] = "GENDER_MALE"] = 1;
    values[valuesById[2] = "GENDER_FEMALE"] = 2;
    return values;
})();

/**
 * The default export is the shared root, and its properties are the same objects as the named
 * exports. If another module registers types under the same root name, they are visible through
 * this object too.
 */
export { $root as default };
