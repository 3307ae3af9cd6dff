// Made from liveSamples.proto by `npm run codecs`. Change that file, not this one.
import * as $protobuf from "protobufjs";
import Long = require("long");
/** Properties of a LiveSamples. */
export interface ILiveSamples {

    /** LiveSamples samples */
    samples?: (ILiveSample[]|null);
}

/** Represents a LiveSamples. */
export class LiveSamples implements ILiveSamples {

    /**
     * Constructs a new LiveSamples.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveSamples);

    /** LiveSamples samples. */
    public samples: ILiveSample[];

    /**
     * Creates a new LiveSamples instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveSamples instance
     */
    public static create(properties?: ILiveSamples): LiveSamples;

    /**
     * Encodes the specified LiveSamples message. Does not implicitly {@link LiveSamples.verify|verify} messages.
     * @param message LiveSamples message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveSamples, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveSamples message, length delimited. Does not implicitly {@link LiveSamples.verify|verify} messages.
     * @param message LiveSamples message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveSamples, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveSamples message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveSamples
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveSamples;

    /**
     * Decodes a LiveSamples message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveSamples
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveSamples;

    /**
     * Verifies a LiveSamples message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveSamples message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveSamples
     */
    public static fromObject(object: { [k: string]: any }): LiveSamples;

    /**
     * Creates a plain object from a LiveSamples message. Also converts values to other types if specified.
     * @param message LiveSamples
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveSamples, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveSamples to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveSamples
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a LiveSample. */
export interface ILiveSample {

    /** LiveSample absoluteUptimeMillisecondsHi */
    absoluteUptimeMillisecondsHi?: (number|null);

    /** LiveSample absoluteUptimeMillisecondsLo */
    absoluteUptimeMillisecondsLo?: (number|null);

    /** LiveSample relativeUptimeMilliseconds */
    relativeUptimeMilliseconds?: (number|null);

    /** LiveSample biometricDataPoint */
    biometricDataPoint?: (ILiveDataPoint|null);
}

/** Represents a LiveSample. */
export class LiveSample implements ILiveSample {

    /**
     * Constructs a new LiveSample.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveSample);

    /** LiveSample absoluteUptimeMillisecondsHi. */
    public absoluteUptimeMillisecondsHi: number;

    /** LiveSample absoluteUptimeMillisecondsLo. */
    public absoluteUptimeMillisecondsLo: number;

    /** LiveSample relativeUptimeMilliseconds. */
    public relativeUptimeMilliseconds: number;

    /** LiveSample biometricDataPoint. */
    public biometricDataPoint?: (ILiveDataPoint|null);

    /**
     * Creates a new LiveSample instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveSample instance
     */
    public static create(properties?: ILiveSample): LiveSample;

    /**
     * Encodes the specified LiveSample message. Does not implicitly {@link LiveSample.verify|verify} messages.
     * @param message LiveSample message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveSample, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveSample message, length delimited. Does not implicitly {@link LiveSample.verify|verify} messages.
     * @param message LiveSample message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveSample, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveSample message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveSample
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveSample;

    /**
     * Decodes a LiveSample message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveSample
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveSample;

    /**
     * Verifies a LiveSample message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveSample message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveSample
     */
    public static fromObject(object: { [k: string]: any }): LiveSample;

    /**
     * Creates a plain object from a LiveSample message. Also converts values to other types if specified.
     * @param message LiveSample
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveSample, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveSample to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveSample
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a LiveDataPoint. */
export interface ILiveDataPoint {

    /** LiveDataPoint heartRateV1 */
    heartRateV1?: (ILiveHeartRateV1|null);

    /** LiveDataPoint stepCountV1 */
    stepCountV1?: (ILiveStepCountV1|null);

    /** LiveDataPoint caloriesV1 */
    caloriesV1?: (ILiveCaloriesV1|null);
}

/** Represents a LiveDataPoint. */
export class LiveDataPoint implements ILiveDataPoint {

    /**
     * Constructs a new LiveDataPoint.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveDataPoint);

    /** LiveDataPoint heartRateV1. */
    public heartRateV1?: (ILiveHeartRateV1|null);

    /** LiveDataPoint stepCountV1. */
    public stepCountV1?: (ILiveStepCountV1|null);

    /** LiveDataPoint caloriesV1. */
    public caloriesV1?: (ILiveCaloriesV1|null);

    /**
     * Creates a new LiveDataPoint instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveDataPoint instance
     */
    public static create(properties?: ILiveDataPoint): LiveDataPoint;

    /**
     * Encodes the specified LiveDataPoint message. Does not implicitly {@link LiveDataPoint.verify|verify} messages.
     * @param message LiveDataPoint message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveDataPoint, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveDataPoint message, length delimited. Does not implicitly {@link LiveDataPoint.verify|verify} messages.
     * @param message LiveDataPoint message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveDataPoint, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveDataPoint message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveDataPoint
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveDataPoint;

    /**
     * Decodes a LiveDataPoint message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveDataPoint
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveDataPoint;

    /**
     * Verifies a LiveDataPoint message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveDataPoint message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveDataPoint
     */
    public static fromObject(object: { [k: string]: any }): LiveDataPoint;

    /**
     * Creates a plain object from a LiveDataPoint message. Also converts values to other types if specified.
     * @param message LiveDataPoint
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveDataPoint, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveDataPoint to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveDataPoint
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a LiveHeartRateV1. */
export interface ILiveHeartRateV1 {

    /** LiveHeartRateV1 beatsPerMinute */
    beatsPerMinute?: (number|null);
}

/** Represents a LiveHeartRateV1. */
export class LiveHeartRateV1 implements ILiveHeartRateV1 {

    /**
     * Constructs a new LiveHeartRateV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveHeartRateV1);

    /** LiveHeartRateV1 beatsPerMinute. */
    public beatsPerMinute: number;

    /**
     * Creates a new LiveHeartRateV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveHeartRateV1 instance
     */
    public static create(properties?: ILiveHeartRateV1): LiveHeartRateV1;

    /**
     * Encodes the specified LiveHeartRateV1 message. Does not implicitly {@link LiveHeartRateV1.verify|verify} messages.
     * @param message LiveHeartRateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveHeartRateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveHeartRateV1 message, length delimited. Does not implicitly {@link LiveHeartRateV1.verify|verify} messages.
     * @param message LiveHeartRateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveHeartRateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveHeartRateV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveHeartRateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveHeartRateV1;

    /**
     * Decodes a LiveHeartRateV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveHeartRateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveHeartRateV1;

    /**
     * Verifies a LiveHeartRateV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveHeartRateV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveHeartRateV1
     */
    public static fromObject(object: { [k: string]: any }): LiveHeartRateV1;

    /**
     * Creates a plain object from a LiveHeartRateV1 message. Also converts values to other types if specified.
     * @param message LiveHeartRateV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveHeartRateV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveHeartRateV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveHeartRateV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a LiveStepCountV1. */
export interface ILiveStepCountV1 {

    /** LiveStepCountV1 absoluteStepCount */
    absoluteStepCount?: (number|null);
}

/** Represents a LiveStepCountV1. */
export class LiveStepCountV1 implements ILiveStepCountV1 {

    /**
     * Constructs a new LiveStepCountV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveStepCountV1);

    /** LiveStepCountV1 absoluteStepCount. */
    public absoluteStepCount: number;

    /**
     * Creates a new LiveStepCountV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveStepCountV1 instance
     */
    public static create(properties?: ILiveStepCountV1): LiveStepCountV1;

    /**
     * Encodes the specified LiveStepCountV1 message. Does not implicitly {@link LiveStepCountV1.verify|verify} messages.
     * @param message LiveStepCountV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveStepCountV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveStepCountV1 message, length delimited. Does not implicitly {@link LiveStepCountV1.verify|verify} messages.
     * @param message LiveStepCountV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveStepCountV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveStepCountV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveStepCountV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveStepCountV1;

    /**
     * Decodes a LiveStepCountV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveStepCountV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveStepCountV1;

    /**
     * Verifies a LiveStepCountV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveStepCountV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveStepCountV1
     */
    public static fromObject(object: { [k: string]: any }): LiveStepCountV1;

    /**
     * Creates a plain object from a LiveStepCountV1 message. Also converts values to other types if specified.
     * @param message LiveStepCountV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveStepCountV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveStepCountV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveStepCountV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a LiveCaloriesV1. */
export interface ILiveCaloriesV1 {

    /** LiveCaloriesV1 epochCaloriesBurnedPast_30Seconds */
    epochCaloriesBurnedPast_30Seconds?: (number|null);
}

/** Represents a LiveCaloriesV1. */
export class LiveCaloriesV1 implements ILiveCaloriesV1 {

    /**
     * Constructs a new LiveCaloriesV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ILiveCaloriesV1);

    /** LiveCaloriesV1 epochCaloriesBurnedPast_30Seconds. */
    public epochCaloriesBurnedPast_30Seconds: number;

    /**
     * Creates a new LiveCaloriesV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns LiveCaloriesV1 instance
     */
    public static create(properties?: ILiveCaloriesV1): LiveCaloriesV1;

    /**
     * Encodes the specified LiveCaloriesV1 message. Does not implicitly {@link LiveCaloriesV1.verify|verify} messages.
     * @param message LiveCaloriesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ILiveCaloriesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified LiveCaloriesV1 message, length delimited. Does not implicitly {@link LiveCaloriesV1.verify|verify} messages.
     * @param message LiveCaloriesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ILiveCaloriesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a LiveCaloriesV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns LiveCaloriesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): LiveCaloriesV1;

    /**
     * Decodes a LiveCaloriesV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns LiveCaloriesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): LiveCaloriesV1;

    /**
     * Verifies a LiveCaloriesV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a LiveCaloriesV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns LiveCaloriesV1
     */
    public static fromObject(object: { [k: string]: any }): LiveCaloriesV1;

    /**
     * Creates a plain object from a LiveCaloriesV1 message. Also converts values to other types if specified.
     * @param message LiveCaloriesV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: LiveCaloriesV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this LiveCaloriesV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for LiveCaloriesV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}
