// Made from bandSettings.proto by `npm run codecs`. Change that file, not this one.
import * as $protobuf from "protobufjs";
import Long = require("long");
/** Properties of an AccessorySettingHeaderV1. */
export interface IAccessorySettingHeaderV1 {

    /** AccessorySettingHeaderV1 metadata */
    metadata?: (ISettingMetadataV1|null);

    /** AccessorySettingHeaderV1 feature */
    feature?: (SettingFeatureV1|null);
}

/** Represents an AccessorySettingHeaderV1. */
export class AccessorySettingHeaderV1 implements IAccessorySettingHeaderV1 {

    /**
     * Constructs a new AccessorySettingHeaderV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IAccessorySettingHeaderV1);

    /** AccessorySettingHeaderV1 metadata. */
    public metadata?: (ISettingMetadataV1|null);

    /** AccessorySettingHeaderV1 feature. */
    public feature: SettingFeatureV1;

    /**
     * Creates a new AccessorySettingHeaderV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns AccessorySettingHeaderV1 instance
     */
    public static create(properties?: IAccessorySettingHeaderV1): AccessorySettingHeaderV1;

    /**
     * Encodes the specified AccessorySettingHeaderV1 message. Does not implicitly {@link AccessorySettingHeaderV1.verify|verify} messages.
     * @param message AccessorySettingHeaderV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IAccessorySettingHeaderV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified AccessorySettingHeaderV1 message, length delimited. Does not implicitly {@link AccessorySettingHeaderV1.verify|verify} messages.
     * @param message AccessorySettingHeaderV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IAccessorySettingHeaderV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an AccessorySettingHeaderV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns AccessorySettingHeaderV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): AccessorySettingHeaderV1;

    /**
     * Decodes an AccessorySettingHeaderV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns AccessorySettingHeaderV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): AccessorySettingHeaderV1;

    /**
     * Verifies an AccessorySettingHeaderV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an AccessorySettingHeaderV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns AccessorySettingHeaderV1
     */
    public static fromObject(object: { [k: string]: any }): AccessorySettingHeaderV1;

    /**
     * Creates a plain object from an AccessorySettingHeaderV1 message. Also converts values to other types if specified.
     * @param message AccessorySettingHeaderV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: AccessorySettingHeaderV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this AccessorySettingHeaderV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for AccessorySettingHeaderV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SettingMetadataV1. */
export interface ISettingMetadataV1 {

    /** SettingMetadataV1 lastUpdateTime */
    lastUpdateTime?: (IEpochTime|null);

    /** SettingMetadataV1 dataVersion */
    dataVersion?: (number|null);
}

/** Represents a SettingMetadataV1. */
export class SettingMetadataV1 implements ISettingMetadataV1 {

    /**
     * Constructs a new SettingMetadataV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISettingMetadataV1);

    /** SettingMetadataV1 lastUpdateTime. */
    public lastUpdateTime?: (IEpochTime|null);

    /** SettingMetadataV1 dataVersion. */
    public dataVersion: number;

    /**
     * Creates a new SettingMetadataV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SettingMetadataV1 instance
     */
    public static create(properties?: ISettingMetadataV1): SettingMetadataV1;

    /**
     * Encodes the specified SettingMetadataV1 message. Does not implicitly {@link SettingMetadataV1.verify|verify} messages.
     * @param message SettingMetadataV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISettingMetadataV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SettingMetadataV1 message, length delimited. Does not implicitly {@link SettingMetadataV1.verify|verify} messages.
     * @param message SettingMetadataV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISettingMetadataV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SettingMetadataV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SettingMetadataV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SettingMetadataV1;

    /**
     * Decodes a SettingMetadataV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SettingMetadataV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SettingMetadataV1;

    /**
     * Verifies a SettingMetadataV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SettingMetadataV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SettingMetadataV1
     */
    public static fromObject(object: { [k: string]: any }): SettingMetadataV1;

    /**
     * Creates a plain object from a SettingMetadataV1 message. Also converts values to other types if specified.
     * @param message SettingMetadataV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SettingMetadataV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SettingMetadataV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SettingMetadataV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an EpochTime. */
export interface IEpochTime {

    /** EpochTime millisecondsSinceEpochLow */
    millisecondsSinceEpochLow?: (number|null);

    /** EpochTime millisecondsSinceEpochHigh */
    millisecondsSinceEpochHigh?: (number|null);
}

/** Represents an EpochTime. */
export class EpochTime implements IEpochTime {

    /**
     * Constructs a new EpochTime.
     * @param [properties] Properties to set
     */
    constructor(properties?: IEpochTime);

    /** EpochTime millisecondsSinceEpochLow. */
    public millisecondsSinceEpochLow: number;

    /** EpochTime millisecondsSinceEpochHigh. */
    public millisecondsSinceEpochHigh: number;

    /**
     * Creates a new EpochTime instance using the specified properties.
     * @param [properties] Properties to set
     * @returns EpochTime instance
     */
    public static create(properties?: IEpochTime): EpochTime;

    /**
     * Encodes the specified EpochTime message. Does not implicitly {@link EpochTime.verify|verify} messages.
     * @param message EpochTime message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IEpochTime, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified EpochTime message, length delimited. Does not implicitly {@link EpochTime.verify|verify} messages.
     * @param message EpochTime message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IEpochTime, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an EpochTime message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns EpochTime
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): EpochTime;

    /**
     * Decodes an EpochTime message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns EpochTime
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): EpochTime;

    /**
     * Verifies an EpochTime message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an EpochTime message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns EpochTime
     */
    public static fromObject(object: { [k: string]: any }): EpochTime;

    /**
     * Creates a plain object from an EpochTime message. Also converts values to other types if specified.
     * @param message EpochTime
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: EpochTime, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this EpochTime to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for EpochTime
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SettingDataIdentifierV1. */
export interface ISettingDataIdentifierV1 {

    /** SettingDataIdentifierV1 featureV1 */
    featureV1?: (SettingFeatureV1|null);
}

/** Represents a SettingDataIdentifierV1. */
export class SettingDataIdentifierV1 implements ISettingDataIdentifierV1 {

    /**
     * Constructs a new SettingDataIdentifierV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISettingDataIdentifierV1);

    /** SettingDataIdentifierV1 featureV1. */
    public featureV1?: (SettingFeatureV1|null);

    /** SettingDataIdentifierV1 settingFeature. */
    public settingFeature?: "featureV1";

    /**
     * Creates a new SettingDataIdentifierV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SettingDataIdentifierV1 instance
     */
    public static create(properties?: ISettingDataIdentifierV1): SettingDataIdentifierV1;

    /**
     * Encodes the specified SettingDataIdentifierV1 message. Does not implicitly {@link SettingDataIdentifierV1.verify|verify} messages.
     * @param message SettingDataIdentifierV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISettingDataIdentifierV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SettingDataIdentifierV1 message, length delimited. Does not implicitly {@link SettingDataIdentifierV1.verify|verify} messages.
     * @param message SettingDataIdentifierV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISettingDataIdentifierV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SettingDataIdentifierV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SettingDataIdentifierV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SettingDataIdentifierV1;

    /**
     * Decodes a SettingDataIdentifierV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SettingDataIdentifierV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SettingDataIdentifierV1;

    /**
     * Verifies a SettingDataIdentifierV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SettingDataIdentifierV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SettingDataIdentifierV1
     */
    public static fromObject(object: { [k: string]: any }): SettingDataIdentifierV1;

    /**
     * Creates a plain object from a SettingDataIdentifierV1 message. Also converts values to other types if specified.
     * @param message SettingDataIdentifierV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SettingDataIdentifierV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SettingDataIdentifierV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SettingDataIdentifierV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SettingManifestOptionsV1. */
export interface ISettingManifestOptionsV1 {

    /** SettingManifestOptionsV1 featureV1 */
    featureV1?: (SettingFeatureV1|null);
}

/** Represents a SettingManifestOptionsV1. */
export class SettingManifestOptionsV1 implements ISettingManifestOptionsV1 {

    /**
     * Constructs a new SettingManifestOptionsV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISettingManifestOptionsV1);

    /** SettingManifestOptionsV1 featureV1. */
    public featureV1?: (SettingFeatureV1|null);

    /** SettingManifestOptionsV1 settingFeature. */
    public settingFeature?: "featureV1";

    /**
     * Creates a new SettingManifestOptionsV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SettingManifestOptionsV1 instance
     */
    public static create(properties?: ISettingManifestOptionsV1): SettingManifestOptionsV1;

    /**
     * Encodes the specified SettingManifestOptionsV1 message. Does not implicitly {@link SettingManifestOptionsV1.verify|verify} messages.
     * @param message SettingManifestOptionsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISettingManifestOptionsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SettingManifestOptionsV1 message, length delimited. Does not implicitly {@link SettingManifestOptionsV1.verify|verify} messages.
     * @param message SettingManifestOptionsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISettingManifestOptionsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SettingManifestOptionsV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SettingManifestOptionsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SettingManifestOptionsV1;

    /**
     * Decodes a SettingManifestOptionsV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SettingManifestOptionsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SettingManifestOptionsV1;

    /**
     * Verifies a SettingManifestOptionsV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SettingManifestOptionsV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SettingManifestOptionsV1
     */
    public static fromObject(object: { [k: string]: any }): SettingManifestOptionsV1;

    /**
     * Creates a plain object from a SettingManifestOptionsV1 message. Also converts values to other types if specified.
     * @param message SettingManifestOptionsV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SettingManifestOptionsV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SettingManifestOptionsV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SettingManifestOptionsV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a HapticsV1. */
export interface IHapticsV1 {

    /** HapticsV1 touchFeedbackEnabled */
    touchFeedbackEnabled?: (OptionalBoolean|null);
}

/** Represents a HapticsV1. */
export class HapticsV1 implements IHapticsV1 {

    /**
     * Constructs a new HapticsV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IHapticsV1);

    /** HapticsV1 touchFeedbackEnabled. */
    public touchFeedbackEnabled: OptionalBoolean;

    /**
     * Creates a new HapticsV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns HapticsV1 instance
     */
    public static create(properties?: IHapticsV1): HapticsV1;

    /**
     * Encodes the specified HapticsV1 message. Does not implicitly {@link HapticsV1.verify|verify} messages.
     * @param message HapticsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IHapticsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified HapticsV1 message, length delimited. Does not implicitly {@link HapticsV1.verify|verify} messages.
     * @param message HapticsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IHapticsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a HapticsV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns HapticsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): HapticsV1;

    /**
     * Decodes a HapticsV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns HapticsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): HapticsV1;

    /**
     * Verifies a HapticsV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a HapticsV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns HapticsV1
     */
    public static fromObject(object: { [k: string]: any }): HapticsV1;

    /**
     * Creates a plain object from a HapticsV1 message. Also converts values to other types if specified.
     * @param message HapticsV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: HapticsV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this HapticsV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for HapticsV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a PhoneCallsV1. */
export interface IPhoneCallsV1 {

    /** PhoneCallsV1 phoneCallsEnabled */
    phoneCallsEnabled?: (OptionalBoolean|null);
}

/** Represents a PhoneCallsV1. */
export class PhoneCallsV1 implements IPhoneCallsV1 {

    /**
     * Constructs a new PhoneCallsV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IPhoneCallsV1);

    /** PhoneCallsV1 phoneCallsEnabled. */
    public phoneCallsEnabled: OptionalBoolean;

    /**
     * Creates a new PhoneCallsV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns PhoneCallsV1 instance
     */
    public static create(properties?: IPhoneCallsV1): PhoneCallsV1;

    /**
     * Encodes the specified PhoneCallsV1 message. Does not implicitly {@link PhoneCallsV1.verify|verify} messages.
     * @param message PhoneCallsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IPhoneCallsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified PhoneCallsV1 message, length delimited. Does not implicitly {@link PhoneCallsV1.verify|verify} messages.
     * @param message PhoneCallsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IPhoneCallsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a PhoneCallsV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns PhoneCallsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): PhoneCallsV1;

    /**
     * Decodes a PhoneCallsV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns PhoneCallsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): PhoneCallsV1;

    /**
     * Verifies a PhoneCallsV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a PhoneCallsV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns PhoneCallsV1
     */
    public static fromObject(object: { [k: string]: any }): PhoneCallsV1;

    /**
     * Creates a plain object from a PhoneCallsV1 message. Also converts values to other types if specified.
     * @param message PhoneCallsV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: PhoneCallsV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this PhoneCallsV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for PhoneCallsV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a TextMessagesV1. */
export interface ITextMessagesV1 {

    /** TextMessagesV1 textMessagesEnabled */
    textMessagesEnabled?: (OptionalBoolean|null);
}

/** Represents a TextMessagesV1. */
export class TextMessagesV1 implements ITextMessagesV1 {

    /**
     * Constructs a new TextMessagesV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ITextMessagesV1);

    /** TextMessagesV1 textMessagesEnabled. */
    public textMessagesEnabled: OptionalBoolean;

    /**
     * Creates a new TextMessagesV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns TextMessagesV1 instance
     */
    public static create(properties?: ITextMessagesV1): TextMessagesV1;

    /**
     * Encodes the specified TextMessagesV1 message. Does not implicitly {@link TextMessagesV1.verify|verify} messages.
     * @param message TextMessagesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ITextMessagesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified TextMessagesV1 message, length delimited. Does not implicitly {@link TextMessagesV1.verify|verify} messages.
     * @param message TextMessagesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ITextMessagesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a TextMessagesV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns TextMessagesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): TextMessagesV1;

    /**
     * Decodes a TextMessagesV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns TextMessagesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): TextMessagesV1;

    /**
     * Verifies a TextMessagesV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a TextMessagesV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns TextMessagesV1
     */
    public static fromObject(object: { [k: string]: any }): TextMessagesV1;

    /**
     * Creates a plain object from a TextMessagesV1 message. Also converts values to other types if specified.
     * @param message TextMessagesV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: TextMessagesV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this TextMessagesV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for TextMessagesV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a MusicControlsV1. */
export interface IMusicControlsV1 {

    /** MusicControlsV1 musicControlsEnabled */
    musicControlsEnabled?: (OptionalBoolean|null);
}

/** Represents a MusicControlsV1. */
export class MusicControlsV1 implements IMusicControlsV1 {

    /**
     * Constructs a new MusicControlsV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IMusicControlsV1);

    /** MusicControlsV1 musicControlsEnabled. */
    public musicControlsEnabled: OptionalBoolean;

    /**
     * Creates a new MusicControlsV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns MusicControlsV1 instance
     */
    public static create(properties?: IMusicControlsV1): MusicControlsV1;

    /**
     * Encodes the specified MusicControlsV1 message. Does not implicitly {@link MusicControlsV1.verify|verify} messages.
     * @param message MusicControlsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IMusicControlsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified MusicControlsV1 message, length delimited. Does not implicitly {@link MusicControlsV1.verify|verify} messages.
     * @param message MusicControlsV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IMusicControlsV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a MusicControlsV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns MusicControlsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): MusicControlsV1;

    /**
     * Decodes a MusicControlsV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns MusicControlsV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): MusicControlsV1;

    /**
     * Verifies a MusicControlsV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a MusicControlsV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns MusicControlsV1
     */
    public static fromObject(object: { [k: string]: any }): MusicControlsV1;

    /**
     * Creates a plain object from a MusicControlsV1 message. Also converts values to other types if specified.
     * @param message MusicControlsV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: MusicControlsV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this MusicControlsV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for MusicControlsV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SensorDataCaptureV1. */
export interface ISensorDataCaptureV1 {

    /** SensorDataCaptureV1 enableSensorDataCaptureMode */
    enableSensorDataCaptureMode?: (OptionalBoolean|null);
}

/** Represents a SensorDataCaptureV1. */
export class SensorDataCaptureV1 implements ISensorDataCaptureV1 {

    /**
     * Constructs a new SensorDataCaptureV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISensorDataCaptureV1);

    /** SensorDataCaptureV1 enableSensorDataCaptureMode. */
    public enableSensorDataCaptureMode: OptionalBoolean;

    /**
     * Creates a new SensorDataCaptureV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SensorDataCaptureV1 instance
     */
    public static create(properties?: ISensorDataCaptureV1): SensorDataCaptureV1;

    /**
     * Encodes the specified SensorDataCaptureV1 message. Does not implicitly {@link SensorDataCaptureV1.verify|verify} messages.
     * @param message SensorDataCaptureV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISensorDataCaptureV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SensorDataCaptureV1 message, length delimited. Does not implicitly {@link SensorDataCaptureV1.verify|verify} messages.
     * @param message SensorDataCaptureV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISensorDataCaptureV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SensorDataCaptureV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SensorDataCaptureV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SensorDataCaptureV1;

    /**
     * Decodes a SensorDataCaptureV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SensorDataCaptureV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SensorDataCaptureV1;

    /**
     * Verifies a SensorDataCaptureV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SensorDataCaptureV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SensorDataCaptureV1
     */
    public static fromObject(object: { [k: string]: any }): SensorDataCaptureV1;

    /**
     * Creates a plain object from a SensorDataCaptureV1 message. Also converts values to other types if specified.
     * @param message SensorDataCaptureV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SensorDataCaptureV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SensorDataCaptureV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SensorDataCaptureV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a ClockDisplayV1. */
export interface IClockDisplayV1 {

    /** ClockDisplayV1 gatewayHourClock */
    gatewayHourClock?: (HourClockSetting|null);
}

/** Represents a ClockDisplayV1. */
export class ClockDisplayV1 implements IClockDisplayV1 {

    /**
     * Constructs a new ClockDisplayV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IClockDisplayV1);

    /** ClockDisplayV1 gatewayHourClock. */
    public gatewayHourClock: HourClockSetting;

    /**
     * Creates a new ClockDisplayV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns ClockDisplayV1 instance
     */
    public static create(properties?: IClockDisplayV1): ClockDisplayV1;

    /**
     * Encodes the specified ClockDisplayV1 message. Does not implicitly {@link ClockDisplayV1.verify|verify} messages.
     * @param message ClockDisplayV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IClockDisplayV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified ClockDisplayV1 message, length delimited. Does not implicitly {@link ClockDisplayV1.verify|verify} messages.
     * @param message ClockDisplayV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IClockDisplayV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a ClockDisplayV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns ClockDisplayV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): ClockDisplayV1;

    /**
     * Decodes a ClockDisplayV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns ClockDisplayV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): ClockDisplayV1;

    /**
     * Verifies a ClockDisplayV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a ClockDisplayV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns ClockDisplayV1
     */
    public static fromObject(object: { [k: string]: any }): ClockDisplayV1;

    /**
     * Creates a plain object from a ClockDisplayV1 message. Also converts values to other types if specified.
     * @param message ClockDisplayV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: ClockDisplayV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this ClockDisplayV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for ClockDisplayV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a TimeZoneV1. */
export interface ITimeZoneV1 {

    /** TimeZoneV1 timeZoneRuleV1 */
    timeZoneRuleV1?: (ITimeZoneRuleV1|null);
}

/** Represents a TimeZoneV1. */
export class TimeZoneV1 implements ITimeZoneV1 {

    /**
     * Constructs a new TimeZoneV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ITimeZoneV1);

    /** TimeZoneV1 timeZoneRuleV1. */
    public timeZoneRuleV1?: (ITimeZoneRuleV1|null);

    /**
     * Creates a new TimeZoneV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns TimeZoneV1 instance
     */
    public static create(properties?: ITimeZoneV1): TimeZoneV1;

    /**
     * Encodes the specified TimeZoneV1 message. Does not implicitly {@link TimeZoneV1.verify|verify} messages.
     * @param message TimeZoneV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ITimeZoneV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified TimeZoneV1 message, length delimited. Does not implicitly {@link TimeZoneV1.verify|verify} messages.
     * @param message TimeZoneV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ITimeZoneV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a TimeZoneV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns TimeZoneV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): TimeZoneV1;

    /**
     * Decodes a TimeZoneV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns TimeZoneV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): TimeZoneV1;

    /**
     * Verifies a TimeZoneV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a TimeZoneV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns TimeZoneV1
     */
    public static fromObject(object: { [k: string]: any }): TimeZoneV1;

    /**
     * Creates a plain object from a TimeZoneV1 message. Also converts values to other types if specified.
     * @param message TimeZoneV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: TimeZoneV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this TimeZoneV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for TimeZoneV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a TimeZoneRuleV1. */
export interface ITimeZoneRuleV1 {

    /** TimeZoneRuleV1 specifierString */
    specifierString?: (string|null);
}

/** Represents a TimeZoneRuleV1. */
export class TimeZoneRuleV1 implements ITimeZoneRuleV1 {

    /**
     * Constructs a new TimeZoneRuleV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ITimeZoneRuleV1);

    /** TimeZoneRuleV1 specifierString. */
    public specifierString: string;

    /**
     * Creates a new TimeZoneRuleV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns TimeZoneRuleV1 instance
     */
    public static create(properties?: ITimeZoneRuleV1): TimeZoneRuleV1;

    /**
     * Encodes the specified TimeZoneRuleV1 message. Does not implicitly {@link TimeZoneRuleV1.verify|verify} messages.
     * @param message TimeZoneRuleV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ITimeZoneRuleV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified TimeZoneRuleV1 message, length delimited. Does not implicitly {@link TimeZoneRuleV1.verify|verify} messages.
     * @param message TimeZoneRuleV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ITimeZoneRuleV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a TimeZoneRuleV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns TimeZoneRuleV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): TimeZoneRuleV1;

    /**
     * Decodes a TimeZoneRuleV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns TimeZoneRuleV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): TimeZoneRuleV1;

    /**
     * Verifies a TimeZoneRuleV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a TimeZoneRuleV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns TimeZoneRuleV1
     */
    public static fromObject(object: { [k: string]: any }): TimeZoneRuleV1;

    /**
     * Creates a plain object from a TimeZoneRuleV1 message. Also converts values to other types if specified.
     * @param message TimeZoneRuleV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: TimeZoneRuleV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this TimeZoneRuleV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for TimeZoneRuleV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a UserProfileV1. */
export interface IUserProfileV1 {

    /** UserProfileV1 heightMeters */
    heightMeters?: (IOptionalFloat32|null);

    /** UserProfileV1 weightKilograms */
    weightKilograms?: (IOptionalFloat32|null);

    /** UserProfileV1 birthYear */
    birthYear?: (IOptionalInt32|null);

    /** UserProfileV1 restingHeartRateBeatsPerMinute */
    restingHeartRateBeatsPerMinute?: (IOptionalUInt32|null);

    /** UserProfileV1 deviceLocation */
    deviceLocation?: (DeviceLocationV1|null);

    /** UserProfileV1 gender */
    gender?: (GenderV1|null);
}

/** Represents a UserProfileV1. */
export class UserProfileV1 implements IUserProfileV1 {

    /**
     * Constructs a new UserProfileV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IUserProfileV1);

    /** UserProfileV1 heightMeters. */
    public heightMeters?: (IOptionalFloat32|null);

    /** UserProfileV1 weightKilograms. */
    public weightKilograms?: (IOptionalFloat32|null);

    /** UserProfileV1 birthYear. */
    public birthYear?: (IOptionalInt32|null);

    /** UserProfileV1 restingHeartRateBeatsPerMinute. */
    public restingHeartRateBeatsPerMinute?: (IOptionalUInt32|null);

    /** UserProfileV1 deviceLocation. */
    public deviceLocation: DeviceLocationV1;

    /** UserProfileV1 gender. */
    public gender: GenderV1;

    /**
     * Creates a new UserProfileV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns UserProfileV1 instance
     */
    public static create(properties?: IUserProfileV1): UserProfileV1;

    /**
     * Encodes the specified UserProfileV1 message. Does not implicitly {@link UserProfileV1.verify|verify} messages.
     * @param message UserProfileV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IUserProfileV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified UserProfileV1 message, length delimited. Does not implicitly {@link UserProfileV1.verify|verify} messages.
     * @param message UserProfileV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IUserProfileV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a UserProfileV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns UserProfileV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): UserProfileV1;

    /**
     * Decodes a UserProfileV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns UserProfileV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): UserProfileV1;

    /**
     * Verifies a UserProfileV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a UserProfileV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns UserProfileV1
     */
    public static fromObject(object: { [k: string]: any }): UserProfileV1;

    /**
     * Creates a plain object from a UserProfileV1 message. Also converts values to other types if specified.
     * @param message UserProfileV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: UserProfileV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this UserProfileV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for UserProfileV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an OptionalFloat32. */
export interface IOptionalFloat32 {

    /** OptionalFloat32 value */
    value?: (number|null);
}

/** Represents an OptionalFloat32. */
export class OptionalFloat32 implements IOptionalFloat32 {

    /**
     * Constructs a new OptionalFloat32.
     * @param [properties] Properties to set
     */
    constructor(properties?: IOptionalFloat32);

    /** OptionalFloat32 value. */
    public value?: (number|null);

    /** OptionalFloat32 optional. */
    public optional?: "value";

    /**
     * Creates a new OptionalFloat32 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns OptionalFloat32 instance
     */
    public static create(properties?: IOptionalFloat32): OptionalFloat32;

    /**
     * Encodes the specified OptionalFloat32 message. Does not implicitly {@link OptionalFloat32.verify|verify} messages.
     * @param message OptionalFloat32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IOptionalFloat32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified OptionalFloat32 message, length delimited. Does not implicitly {@link OptionalFloat32.verify|verify} messages.
     * @param message OptionalFloat32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IOptionalFloat32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an OptionalFloat32 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns OptionalFloat32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): OptionalFloat32;

    /**
     * Decodes an OptionalFloat32 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns OptionalFloat32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): OptionalFloat32;

    /**
     * Verifies an OptionalFloat32 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an OptionalFloat32 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns OptionalFloat32
     */
    public static fromObject(object: { [k: string]: any }): OptionalFloat32;

    /**
     * Creates a plain object from an OptionalFloat32 message. Also converts values to other types if specified.
     * @param message OptionalFloat32
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: OptionalFloat32, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this OptionalFloat32 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for OptionalFloat32
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an OptionalInt32. */
export interface IOptionalInt32 {

    /** OptionalInt32 value */
    value?: (number|null);
}

/** Represents an OptionalInt32. */
export class OptionalInt32 implements IOptionalInt32 {

    /**
     * Constructs a new OptionalInt32.
     * @param [properties] Properties to set
     */
    constructor(properties?: IOptionalInt32);

    /** OptionalInt32 value. */
    public value?: (number|null);

    /** OptionalInt32 optional. */
    public optional?: "value";

    /**
     * Creates a new OptionalInt32 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns OptionalInt32 instance
     */
    public static create(properties?: IOptionalInt32): OptionalInt32;

    /**
     * Encodes the specified OptionalInt32 message. Does not implicitly {@link OptionalInt32.verify|verify} messages.
     * @param message OptionalInt32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IOptionalInt32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified OptionalInt32 message, length delimited. Does not implicitly {@link OptionalInt32.verify|verify} messages.
     * @param message OptionalInt32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IOptionalInt32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an OptionalInt32 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns OptionalInt32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): OptionalInt32;

    /**
     * Decodes an OptionalInt32 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns OptionalInt32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): OptionalInt32;

    /**
     * Verifies an OptionalInt32 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an OptionalInt32 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns OptionalInt32
     */
    public static fromObject(object: { [k: string]: any }): OptionalInt32;

    /**
     * Creates a plain object from an OptionalInt32 message. Also converts values to other types if specified.
     * @param message OptionalInt32
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: OptionalInt32, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this OptionalInt32 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for OptionalInt32
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an OptionalUInt32. */
export interface IOptionalUInt32 {

    /** OptionalUInt32 value */
    value?: (number|null);
}

/** Represents an OptionalUInt32. */
export class OptionalUInt32 implements IOptionalUInt32 {

    /**
     * Constructs a new OptionalUInt32.
     * @param [properties] Properties to set
     */
    constructor(properties?: IOptionalUInt32);

    /** OptionalUInt32 value. */
    public value?: (number|null);

    /** OptionalUInt32 optional. */
    public optional?: "value";

    /**
     * Creates a new OptionalUInt32 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns OptionalUInt32 instance
     */
    public static create(properties?: IOptionalUInt32): OptionalUInt32;

    /**
     * Encodes the specified OptionalUInt32 message. Does not implicitly {@link OptionalUInt32.verify|verify} messages.
     * @param message OptionalUInt32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IOptionalUInt32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified OptionalUInt32 message, length delimited. Does not implicitly {@link OptionalUInt32.verify|verify} messages.
     * @param message OptionalUInt32 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IOptionalUInt32, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an OptionalUInt32 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns OptionalUInt32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): OptionalUInt32;

    /**
     * Decodes an OptionalUInt32 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns OptionalUInt32
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): OptionalUInt32;

    /**
     * Verifies an OptionalUInt32 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an OptionalUInt32 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns OptionalUInt32
     */
    public static fromObject(object: { [k: string]: any }): OptionalUInt32;

    /**
     * Creates a plain object from an OptionalUInt32 message. Also converts values to other types if specified.
     * @param message OptionalUInt32
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: OptionalUInt32, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this OptionalUInt32 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for OptionalUInt32
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** SettingFeatureV1 enum. */
export enum SettingFeatureV1 {
    UNKNOWN = 0,
    USER_PROFILE_V1 = 1,
    HAPTICS_V1 = 2,
    TIME_ZONE_V1 = 3,
    PHONE_CALLS_V1 = 4,
    TEXT_MESSAGES_V1 = 5,
    MUSIC_CONTROLS_V1 = 6,
    CLOCK_DISPLAY_V1 = 7,
    SENSOR_DATA_CAPTURE_V1 = 8
}

/** OptionalBoolean enum. */
export enum OptionalBoolean {
    BOOLEAN_ABSENT = 0,
    BOOLEAN_FALSE = 1,
    BOOLEAN_TRUE = 2
}

/** HourClockSetting enum. */
export enum HourClockSetting {
    HOUR_CLOCK_ABSENT = 0,
    TWELVE_HOUR_CLOCK = 1,
    TWENTY_FOUR_HOUR_CLOCK = 2
}

/** DeviceLocationV1 enum. */
export enum DeviceLocationV1 {
    DEVICE_LOCATION_UNKNOWN = 0,
    DEVICE_LOCATION_LEFT_WRIST = 1,
    DEVICE_LOCATION_RIGHT_WRIST = 2
}

/** GenderV1 enum. */
export enum GenderV1 {
    GENDER_UNKNOWN = 0,
    GENDER_MALE = 1,
    GENDER_FEMALE = 2
}
