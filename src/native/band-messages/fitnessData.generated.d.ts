// Made from fitnessData.proto by `npm run codecs`. Change that file, not this one.
import * as $protobuf from "protobufjs";
import Long = require("long");
/** Properties of a FitnessData. */
export interface IFitnessData {

    /** FitnessData startMillisecondsHi */
    startMillisecondsHi?: (number|null);

    /** FitnessData startMillisecondsLo */
    startMillisecondsLo?: (number|null);

    /** FitnessData events */
    events?: (IBandEvent[]|null);

    /** FitnessData thesselSamples */
    thesselSamples?: (IThesselSample[]|null);
}

/** Represents a FitnessData. */
export class FitnessData implements IFitnessData {

    /**
     * Constructs a new FitnessData.
     * @param [properties] Properties to set
     */
    constructor(properties?: IFitnessData);

    /** FitnessData startMillisecondsHi. */
    public startMillisecondsHi: number;

    /** FitnessData startMillisecondsLo. */
    public startMillisecondsLo: number;

    /** FitnessData events. */
    public events: IBandEvent[];

    /** FitnessData thesselSamples. */
    public thesselSamples: IThesselSample[];

    /**
     * Creates a new FitnessData instance using the specified properties.
     * @param [properties] Properties to set
     * @returns FitnessData instance
     */
    public static create(properties?: IFitnessData): FitnessData;

    /**
     * Encodes the specified FitnessData message. Does not implicitly {@link FitnessData.verify|verify} messages.
     * @param message FitnessData message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IFitnessData, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified FitnessData message, length delimited. Does not implicitly {@link FitnessData.verify|verify} messages.
     * @param message FitnessData message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IFitnessData, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a FitnessData message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns FitnessData
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): FitnessData;

    /**
     * Decodes a FitnessData message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns FitnessData
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): FitnessData;

    /**
     * Verifies a FitnessData message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a FitnessData message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns FitnessData
     */
    public static fromObject(object: { [k: string]: any }): FitnessData;

    /**
     * Creates a plain object from a FitnessData message. Also converts values to other types if specified.
     * @param message FitnessData
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: FitnessData, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this FitnessData to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for FitnessData
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a BandEvent. */
export interface IBandEvent {

    /** BandEvent relativeMilliseconds */
    relativeMilliseconds?: (number|null);

    /** BandEvent biometricDataPoint */
    biometricDataPoint?: (IBiometricDataPoint|null);

    /** BandEvent sleepDomainTransitionEventV1 */
    sleepDomainTransitionEventV1?: (ISleepDomainTransitionEventV1|null);
}

/** Represents a BandEvent. */
export class BandEvent implements IBandEvent {

    /**
     * Constructs a new BandEvent.
     * @param [properties] Properties to set
     */
    constructor(properties?: IBandEvent);

    /** BandEvent relativeMilliseconds. */
    public relativeMilliseconds: number;

    /** BandEvent biometricDataPoint. */
    public biometricDataPoint?: (IBiometricDataPoint|null);

    /** BandEvent sleepDomainTransitionEventV1. */
    public sleepDomainTransitionEventV1?: (ISleepDomainTransitionEventV1|null);

    /**
     * Creates a new BandEvent instance using the specified properties.
     * @param [properties] Properties to set
     * @returns BandEvent instance
     */
    public static create(properties?: IBandEvent): BandEvent;

    /**
     * Encodes the specified BandEvent message. Does not implicitly {@link BandEvent.verify|verify} messages.
     * @param message BandEvent message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IBandEvent, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified BandEvent message, length delimited. Does not implicitly {@link BandEvent.verify|verify} messages.
     * @param message BandEvent message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IBandEvent, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a BandEvent message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns BandEvent
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): BandEvent;

    /**
     * Decodes a BandEvent message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns BandEvent
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): BandEvent;

    /**
     * Verifies a BandEvent message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a BandEvent message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns BandEvent
     */
    public static fromObject(object: { [k: string]: any }): BandEvent;

    /**
     * Creates a plain object from a BandEvent message. Also converts values to other types if specified.
     * @param message BandEvent
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: BandEvent, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this BandEvent to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for BandEvent
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a ThesselSample. */
export interface IThesselSample {

    /** ThesselSample relativeMilliseconds */
    relativeMilliseconds?: (number|null);

    /** ThesselSample thesselFactor */
    thesselFactor?: (number|null);
}

/** Represents a ThesselSample. */
export class ThesselSample implements IThesselSample {

    /**
     * Constructs a new ThesselSample.
     * @param [properties] Properties to set
     */
    constructor(properties?: IThesselSample);

    /** ThesselSample relativeMilliseconds. */
    public relativeMilliseconds: number;

    /** ThesselSample thesselFactor. */
    public thesselFactor: number;

    /**
     * Creates a new ThesselSample instance using the specified properties.
     * @param [properties] Properties to set
     * @returns ThesselSample instance
     */
    public static create(properties?: IThesselSample): ThesselSample;

    /**
     * Encodes the specified ThesselSample message. Does not implicitly {@link ThesselSample.verify|verify} messages.
     * @param message ThesselSample message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IThesselSample, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified ThesselSample message, length delimited. Does not implicitly {@link ThesselSample.verify|verify} messages.
     * @param message ThesselSample message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IThesselSample, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a ThesselSample message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns ThesselSample
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): ThesselSample;

    /**
     * Decodes a ThesselSample message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns ThesselSample
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): ThesselSample;

    /**
     * Verifies a ThesselSample message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a ThesselSample message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns ThesselSample
     */
    public static fromObject(object: { [k: string]: any }): ThesselSample;

    /**
     * Creates a plain object from a ThesselSample message. Also converts values to other types if specified.
     * @param message ThesselSample
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: ThesselSample, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this ThesselSample to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for ThesselSample
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a BiometricDataPoint. */
export interface IBiometricDataPoint {

    /** BiometricDataPoint heartRateV1 */
    heartRateV1?: (IHeartRateV1|null);

    /** BiometricDataPoint stepCountV1 */
    stepCountV1?: (IStepCountV1|null);

    /** BiometricDataPoint caloriesV1 */
    caloriesV1?: (ICaloriesV1|null);

    /** BiometricDataPoint rrIntervalV1 */
    rrIntervalV1?: (IRrIntervalV1|null);

    /** BiometricDataPoint sleepStateV1 */
    sleepStateV1?: (ISleepStateV1|null);

    /** BiometricDataPoint movementSummaryV1 */
    movementSummaryV1?: (IMovementSummaryV1|null);

    /** BiometricDataPoint activityIntensityDurationV1 */
    activityIntensityDurationV1?: (IActivityIntensityDurationV1|null);

    /** BiometricDataPoint activityDurationV1 */
    activityDurationV1?: (IActivityDurationV1|null);

    /** BiometricDataPoint cadenceV1 */
    cadenceV1?: (ICadenceV1|null);
}

/** Represents a BiometricDataPoint. */
export class BiometricDataPoint implements IBiometricDataPoint {

    /**
     * Constructs a new BiometricDataPoint.
     * @param [properties] Properties to set
     */
    constructor(properties?: IBiometricDataPoint);

    /** BiometricDataPoint heartRateV1. */
    public heartRateV1?: (IHeartRateV1|null);

    /** BiometricDataPoint stepCountV1. */
    public stepCountV1?: (IStepCountV1|null);

    /** BiometricDataPoint caloriesV1. */
    public caloriesV1?: (ICaloriesV1|null);

    /** BiometricDataPoint rrIntervalV1. */
    public rrIntervalV1?: (IRrIntervalV1|null);

    /** BiometricDataPoint sleepStateV1. */
    public sleepStateV1?: (ISleepStateV1|null);

    /** BiometricDataPoint movementSummaryV1. */
    public movementSummaryV1?: (IMovementSummaryV1|null);

    /** BiometricDataPoint activityIntensityDurationV1. */
    public activityIntensityDurationV1?: (IActivityIntensityDurationV1|null);

    /** BiometricDataPoint activityDurationV1. */
    public activityDurationV1?: (IActivityDurationV1|null);

    /** BiometricDataPoint cadenceV1. */
    public cadenceV1?: (ICadenceV1|null);

    /**
     * Creates a new BiometricDataPoint instance using the specified properties.
     * @param [properties] Properties to set
     * @returns BiometricDataPoint instance
     */
    public static create(properties?: IBiometricDataPoint): BiometricDataPoint;

    /**
     * Encodes the specified BiometricDataPoint message. Does not implicitly {@link BiometricDataPoint.verify|verify} messages.
     * @param message BiometricDataPoint message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IBiometricDataPoint, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified BiometricDataPoint message, length delimited. Does not implicitly {@link BiometricDataPoint.verify|verify} messages.
     * @param message BiometricDataPoint message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IBiometricDataPoint, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a BiometricDataPoint message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns BiometricDataPoint
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): BiometricDataPoint;

    /**
     * Decodes a BiometricDataPoint message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns BiometricDataPoint
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): BiometricDataPoint;

    /**
     * Verifies a BiometricDataPoint message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a BiometricDataPoint message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns BiometricDataPoint
     */
    public static fromObject(object: { [k: string]: any }): BiometricDataPoint;

    /**
     * Creates a plain object from a BiometricDataPoint message. Also converts values to other types if specified.
     * @param message BiometricDataPoint
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: BiometricDataPoint, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this BiometricDataPoint to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for BiometricDataPoint
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a HeartRateV1. */
export interface IHeartRateV1 {

    /** HeartRateV1 beatsPerMinute */
    beatsPerMinute?: (number|null);
}

/** Represents a HeartRateV1. */
export class HeartRateV1 implements IHeartRateV1 {

    /**
     * Constructs a new HeartRateV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IHeartRateV1);

    /** HeartRateV1 beatsPerMinute. */
    public beatsPerMinute: number;

    /**
     * Creates a new HeartRateV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns HeartRateV1 instance
     */
    public static create(properties?: IHeartRateV1): HeartRateV1;

    /**
     * Encodes the specified HeartRateV1 message. Does not implicitly {@link HeartRateV1.verify|verify} messages.
     * @param message HeartRateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IHeartRateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified HeartRateV1 message, length delimited. Does not implicitly {@link HeartRateV1.verify|verify} messages.
     * @param message HeartRateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IHeartRateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a HeartRateV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns HeartRateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): HeartRateV1;

    /**
     * Decodes a HeartRateV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns HeartRateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): HeartRateV1;

    /**
     * Verifies a HeartRateV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a HeartRateV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns HeartRateV1
     */
    public static fromObject(object: { [k: string]: any }): HeartRateV1;

    /**
     * Creates a plain object from a HeartRateV1 message. Also converts values to other types if specified.
     * @param message HeartRateV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: HeartRateV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this HeartRateV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for HeartRateV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a StepCountV1. */
export interface IStepCountV1 {

    /** StepCountV1 absoluteStepCount */
    absoluteStepCount?: (number|null);
}

/** Represents a StepCountV1. */
export class StepCountV1 implements IStepCountV1 {

    /**
     * Constructs a new StepCountV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IStepCountV1);

    /** StepCountV1 absoluteStepCount. */
    public absoluteStepCount: number;

    /**
     * Creates a new StepCountV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns StepCountV1 instance
     */
    public static create(properties?: IStepCountV1): StepCountV1;

    /**
     * Encodes the specified StepCountV1 message. Does not implicitly {@link StepCountV1.verify|verify} messages.
     * @param message StepCountV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IStepCountV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified StepCountV1 message, length delimited. Does not implicitly {@link StepCountV1.verify|verify} messages.
     * @param message StepCountV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IStepCountV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a StepCountV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns StepCountV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): StepCountV1;

    /**
     * Decodes a StepCountV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns StepCountV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): StepCountV1;

    /**
     * Verifies a StepCountV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a StepCountV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns StepCountV1
     */
    public static fromObject(object: { [k: string]: any }): StepCountV1;

    /**
     * Creates a plain object from a StepCountV1 message. Also converts values to other types if specified.
     * @param message StepCountV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: StepCountV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this StepCountV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for StepCountV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a CaloriesV1. */
export interface ICaloriesV1 {

    /** CaloriesV1 epochCaloriesBurnedPast_30Seconds */
    epochCaloriesBurnedPast_30Seconds?: (number|null);
}

/** Represents a CaloriesV1. */
export class CaloriesV1 implements ICaloriesV1 {

    /**
     * Constructs a new CaloriesV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ICaloriesV1);

    /** CaloriesV1 epochCaloriesBurnedPast_30Seconds. */
    public epochCaloriesBurnedPast_30Seconds: number;

    /**
     * Creates a new CaloriesV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns CaloriesV1 instance
     */
    public static create(properties?: ICaloriesV1): CaloriesV1;

    /**
     * Encodes the specified CaloriesV1 message. Does not implicitly {@link CaloriesV1.verify|verify} messages.
     * @param message CaloriesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ICaloriesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified CaloriesV1 message, length delimited. Does not implicitly {@link CaloriesV1.verify|verify} messages.
     * @param message CaloriesV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ICaloriesV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a CaloriesV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns CaloriesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): CaloriesV1;

    /**
     * Decodes a CaloriesV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns CaloriesV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): CaloriesV1;

    /**
     * Verifies a CaloriesV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a CaloriesV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns CaloriesV1
     */
    public static fromObject(object: { [k: string]: any }): CaloriesV1;

    /**
     * Creates a plain object from a CaloriesV1 message. Also converts values to other types if specified.
     * @param message CaloriesV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: CaloriesV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this CaloriesV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for CaloriesV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a RrIntervalV1. */
export interface IRrIntervalV1 {

    /** RrIntervalV1 rrIntervalMilliseconds */
    rrIntervalMilliseconds?: (number|null);
}

/** Represents a RrIntervalV1. */
export class RrIntervalV1 implements IRrIntervalV1 {

    /**
     * Constructs a new RrIntervalV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IRrIntervalV1);

    /** RrIntervalV1 rrIntervalMilliseconds. */
    public rrIntervalMilliseconds: number;

    /**
     * Creates a new RrIntervalV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns RrIntervalV1 instance
     */
    public static create(properties?: IRrIntervalV1): RrIntervalV1;

    /**
     * Encodes the specified RrIntervalV1 message. Does not implicitly {@link RrIntervalV1.verify|verify} messages.
     * @param message RrIntervalV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IRrIntervalV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified RrIntervalV1 message, length delimited. Does not implicitly {@link RrIntervalV1.verify|verify} messages.
     * @param message RrIntervalV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IRrIntervalV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a RrIntervalV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns RrIntervalV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): RrIntervalV1;

    /**
     * Decodes a RrIntervalV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns RrIntervalV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): RrIntervalV1;

    /**
     * Verifies a RrIntervalV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a RrIntervalV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns RrIntervalV1
     */
    public static fromObject(object: { [k: string]: any }): RrIntervalV1;

    /**
     * Creates a plain object from a RrIntervalV1 message. Also converts values to other types if specified.
     * @param message RrIntervalV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: RrIntervalV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this RrIntervalV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for RrIntervalV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SleepStateV1. */
export interface ISleepStateV1 {

    /** SleepStateV1 intendToSleep */
    intendToSleep?: (boolean|null);

    /** SleepStateV1 percentageAsleep */
    percentageAsleep?: (number|null);

    /** SleepStateV1 shouldBeProcessedForSleep */
    shouldBeProcessedForSleep?: (boolean|null);
}

/** Represents a SleepStateV1. */
export class SleepStateV1 implements ISleepStateV1 {

    /**
     * Constructs a new SleepStateV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISleepStateV1);

    /** SleepStateV1 intendToSleep. */
    public intendToSleep: boolean;

    /** SleepStateV1 percentageAsleep. */
    public percentageAsleep: number;

    /** SleepStateV1 shouldBeProcessedForSleep. */
    public shouldBeProcessedForSleep: boolean;

    /**
     * Creates a new SleepStateV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SleepStateV1 instance
     */
    public static create(properties?: ISleepStateV1): SleepStateV1;

    /**
     * Encodes the specified SleepStateV1 message. Does not implicitly {@link SleepStateV1.verify|verify} messages.
     * @param message SleepStateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISleepStateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SleepStateV1 message, length delimited. Does not implicitly {@link SleepStateV1.verify|verify} messages.
     * @param message SleepStateV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISleepStateV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SleepStateV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SleepStateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SleepStateV1;

    /**
     * Decodes a SleepStateV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SleepStateV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SleepStateV1;

    /**
     * Verifies a SleepStateV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SleepStateV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SleepStateV1
     */
    public static fromObject(object: { [k: string]: any }): SleepStateV1;

    /**
     * Creates a plain object from a SleepStateV1 message. Also converts values to other types if specified.
     * @param message SleepStateV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SleepStateV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SleepStateV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SleepStateV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a MovementSummaryV1. */
export interface IMovementSummaryV1 {

    /** MovementSummaryV1 movementSummaryMean */
    movementSummaryMean?: (number|null);

    /** MovementSummaryV1 movementSummaryStandardDeviation */
    movementSummaryStandardDeviation?: (number|null);

    /** MovementSummaryV1 movementSummaryAggregate */
    movementSummaryAggregate?: (number|null);

    /** MovementSummaryV1 movementSummaryTotal */
    movementSummaryTotal?: (number|null);

    /** MovementSummaryV1 movementWindowSizeInSeconds */
    movementWindowSizeInSeconds?: (number|null);
}

/** Represents a MovementSummaryV1. */
export class MovementSummaryV1 implements IMovementSummaryV1 {

    /**
     * Constructs a new MovementSummaryV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IMovementSummaryV1);

    /** MovementSummaryV1 movementSummaryMean. */
    public movementSummaryMean: number;

    /** MovementSummaryV1 movementSummaryStandardDeviation. */
    public movementSummaryStandardDeviation: number;

    /** MovementSummaryV1 movementSummaryAggregate. */
    public movementSummaryAggregate: number;

    /** MovementSummaryV1 movementSummaryTotal. */
    public movementSummaryTotal: number;

    /** MovementSummaryV1 movementWindowSizeInSeconds. */
    public movementWindowSizeInSeconds: number;

    /**
     * Creates a new MovementSummaryV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns MovementSummaryV1 instance
     */
    public static create(properties?: IMovementSummaryV1): MovementSummaryV1;

    /**
     * Encodes the specified MovementSummaryV1 message. Does not implicitly {@link MovementSummaryV1.verify|verify} messages.
     * @param message MovementSummaryV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IMovementSummaryV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified MovementSummaryV1 message, length delimited. Does not implicitly {@link MovementSummaryV1.verify|verify} messages.
     * @param message MovementSummaryV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IMovementSummaryV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a MovementSummaryV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns MovementSummaryV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): MovementSummaryV1;

    /**
     * Decodes a MovementSummaryV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns MovementSummaryV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): MovementSummaryV1;

    /**
     * Verifies a MovementSummaryV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a MovementSummaryV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns MovementSummaryV1
     */
    public static fromObject(object: { [k: string]: any }): MovementSummaryV1;

    /**
     * Creates a plain object from a MovementSummaryV1 message. Also converts values to other types if specified.
     * @param message MovementSummaryV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: MovementSummaryV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this MovementSummaryV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for MovementSummaryV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an ActivityIntensityDurationV1. */
export interface IActivityIntensityDurationV1 {

    /** ActivityIntensityDurationV1 activityIntensityDurationMs */
    activityIntensityDurationMs?: (number|null);

    /** ActivityIntensityDurationV1 activityIntensity */
    activityIntensity?: (ActivityIntensityV1|null);
}

/** Represents an ActivityIntensityDurationV1. */
export class ActivityIntensityDurationV1 implements IActivityIntensityDurationV1 {

    /**
     * Constructs a new ActivityIntensityDurationV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IActivityIntensityDurationV1);

    /** ActivityIntensityDurationV1 activityIntensityDurationMs. */
    public activityIntensityDurationMs: number;

    /** ActivityIntensityDurationV1 activityIntensity. */
    public activityIntensity: ActivityIntensityV1;

    /**
     * Creates a new ActivityIntensityDurationV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns ActivityIntensityDurationV1 instance
     */
    public static create(properties?: IActivityIntensityDurationV1): ActivityIntensityDurationV1;

    /**
     * Encodes the specified ActivityIntensityDurationV1 message. Does not implicitly {@link ActivityIntensityDurationV1.verify|verify} messages.
     * @param message ActivityIntensityDurationV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IActivityIntensityDurationV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified ActivityIntensityDurationV1 message, length delimited. Does not implicitly {@link ActivityIntensityDurationV1.verify|verify} messages.
     * @param message ActivityIntensityDurationV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IActivityIntensityDurationV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an ActivityIntensityDurationV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns ActivityIntensityDurationV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): ActivityIntensityDurationV1;

    /**
     * Decodes an ActivityIntensityDurationV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns ActivityIntensityDurationV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): ActivityIntensityDurationV1;

    /**
     * Verifies an ActivityIntensityDurationV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an ActivityIntensityDurationV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns ActivityIntensityDurationV1
     */
    public static fromObject(object: { [k: string]: any }): ActivityIntensityDurationV1;

    /**
     * Creates a plain object from an ActivityIntensityDurationV1 message. Also converts values to other types if specified.
     * @param message ActivityIntensityDurationV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: ActivityIntensityDurationV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this ActivityIntensityDurationV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for ActivityIntensityDurationV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of an ActivityDurationV1. */
export interface IActivityDurationV1 {

    /** ActivityDurationV1 activityDurationMs */
    activityDurationMs?: (number|null);

    /** ActivityDurationV1 activity */
    activity?: (ActivityV1|null);
}

/** Represents an ActivityDurationV1. */
export class ActivityDurationV1 implements IActivityDurationV1 {

    /**
     * Constructs a new ActivityDurationV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: IActivityDurationV1);

    /** ActivityDurationV1 activityDurationMs. */
    public activityDurationMs: number;

    /** ActivityDurationV1 activity. */
    public activity: ActivityV1;

    /**
     * Creates a new ActivityDurationV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns ActivityDurationV1 instance
     */
    public static create(properties?: IActivityDurationV1): ActivityDurationV1;

    /**
     * Encodes the specified ActivityDurationV1 message. Does not implicitly {@link ActivityDurationV1.verify|verify} messages.
     * @param message ActivityDurationV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: IActivityDurationV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified ActivityDurationV1 message, length delimited. Does not implicitly {@link ActivityDurationV1.verify|verify} messages.
     * @param message ActivityDurationV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: IActivityDurationV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes an ActivityDurationV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns ActivityDurationV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): ActivityDurationV1;

    /**
     * Decodes an ActivityDurationV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns ActivityDurationV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): ActivityDurationV1;

    /**
     * Verifies an ActivityDurationV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates an ActivityDurationV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns ActivityDurationV1
     */
    public static fromObject(object: { [k: string]: any }): ActivityDurationV1;

    /**
     * Creates a plain object from an ActivityDurationV1 message. Also converts values to other types if specified.
     * @param message ActivityDurationV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: ActivityDurationV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this ActivityDurationV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for ActivityDurationV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a CadenceV1. */
export interface ICadenceV1 {

    /** CadenceV1 stepsPerMinute */
    stepsPerMinute?: (number|null);
}

/** Represents a CadenceV1. */
export class CadenceV1 implements ICadenceV1 {

    /**
     * Constructs a new CadenceV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ICadenceV1);

    /** CadenceV1 stepsPerMinute. */
    public stepsPerMinute: number;

    /**
     * Creates a new CadenceV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns CadenceV1 instance
     */
    public static create(properties?: ICadenceV1): CadenceV1;

    /**
     * Encodes the specified CadenceV1 message. Does not implicitly {@link CadenceV1.verify|verify} messages.
     * @param message CadenceV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ICadenceV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified CadenceV1 message, length delimited. Does not implicitly {@link CadenceV1.verify|verify} messages.
     * @param message CadenceV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ICadenceV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a CadenceV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns CadenceV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): CadenceV1;

    /**
     * Decodes a CadenceV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns CadenceV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): CadenceV1;

    /**
     * Verifies a CadenceV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a CadenceV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns CadenceV1
     */
    public static fromObject(object: { [k: string]: any }): CadenceV1;

    /**
     * Creates a plain object from a CadenceV1 message. Also converts values to other types if specified.
     * @param message CadenceV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: CadenceV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this CadenceV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for CadenceV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** Properties of a SleepDomainTransitionEventV1. */
export interface ISleepDomainTransitionEventV1 {

    /** SleepDomainTransitionEventV1 newState */
    newState?: (SleepDomainStateV1|null);

    /** SleepDomainTransitionEventV1 previousState */
    previousState?: (SleepDomainStateV1|null);
}

/** Represents a SleepDomainTransitionEventV1. */
export class SleepDomainTransitionEventV1 implements ISleepDomainTransitionEventV1 {

    /**
     * Constructs a new SleepDomainTransitionEventV1.
     * @param [properties] Properties to set
     */
    constructor(properties?: ISleepDomainTransitionEventV1);

    /** SleepDomainTransitionEventV1 newState. */
    public newState: SleepDomainStateV1;

    /** SleepDomainTransitionEventV1 previousState. */
    public previousState: SleepDomainStateV1;

    /**
     * Creates a new SleepDomainTransitionEventV1 instance using the specified properties.
     * @param [properties] Properties to set
     * @returns SleepDomainTransitionEventV1 instance
     */
    public static create(properties?: ISleepDomainTransitionEventV1): SleepDomainTransitionEventV1;

    /**
     * Encodes the specified SleepDomainTransitionEventV1 message. Does not implicitly {@link SleepDomainTransitionEventV1.verify|verify} messages.
     * @param message SleepDomainTransitionEventV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encode(message: ISleepDomainTransitionEventV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Encodes the specified SleepDomainTransitionEventV1 message, length delimited. Does not implicitly {@link SleepDomainTransitionEventV1.verify|verify} messages.
     * @param message SleepDomainTransitionEventV1 message or plain object to encode
     * @param [writer] Writer to encode to
     * @returns Writer
     */
    public static encodeDelimited(message: ISleepDomainTransitionEventV1, writer?: $protobuf.Writer): $protobuf.Writer;

    /**
     * Decodes a SleepDomainTransitionEventV1 message from the specified reader or buffer.
     * @param reader Reader or buffer to decode from
     * @param [length] Message length if known beforehand
     * @returns SleepDomainTransitionEventV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decode(reader: ($protobuf.Reader|Uint8Array), length?: number): SleepDomainTransitionEventV1;

    /**
     * Decodes a SleepDomainTransitionEventV1 message from the specified reader or buffer, length delimited.
     * @param reader Reader or buffer to decode from
     * @returns SleepDomainTransitionEventV1
     * @throws {Error} If the payload is not a reader or valid buffer
     * @throws {$protobuf.util.ProtocolError} If required fields are missing
     */
    public static decodeDelimited(reader: ($protobuf.Reader|Uint8Array)): SleepDomainTransitionEventV1;

    /**
     * Verifies a SleepDomainTransitionEventV1 message.
     * @param message Plain object to verify
     * @returns `null` if valid, otherwise the reason why it is not
     */
    public static verify(message: { [k: string]: any }): (string|null);

    /**
     * Creates a SleepDomainTransitionEventV1 message from a plain object. Also converts values to their respective internal types.
     * @param object Plain object
     * @returns SleepDomainTransitionEventV1
     */
    public static fromObject(object: { [k: string]: any }): SleepDomainTransitionEventV1;

    /**
     * Creates a plain object from a SleepDomainTransitionEventV1 message. Also converts values to other types if specified.
     * @param message SleepDomainTransitionEventV1
     * @param [options] Conversion options
     * @returns Plain object
     */
    public static toObject(message: SleepDomainTransitionEventV1, options?: $protobuf.IConversionOptions): { [k: string]: any };

    /**
     * Converts this SleepDomainTransitionEventV1 to JSON.
     * @returns JSON object
     */
    public toJSON(): { [k: string]: any };

    /**
     * Gets the default type url for SleepDomainTransitionEventV1
     * @param [typeUrlPrefix] your custom typeUrlPrefix(default "type.googleapis.com")
     * @returns The default type url
     */
    public static getTypeUrl(typeUrlPrefix?: string): string;
}

/** ActivityIntensityV1 enum. */
export enum ActivityIntensityV1 {
    ACTIVITY_INTENSITY_NO_DATA = 0,
    ACTIVITY_INTENSITY_NONE = 1,
    ACTIVITY_INTENSITY_LOW = 2,
    ACTIVITY_INTENSITY_MEDIUM = 3,
    ACTIVITY_INTENSITY_HIGH = 4,
    ACTIVITY_INTENSITY_SLEEP = 5
}

/** ActivityV1 enum. */
export enum ActivityV1 {
    ACTIVITY_NO_DATA = 0,
    ACTIVITY_IDLE = 1,
    ACTIVITY_WALKING = 2,
    ACTIVITY_RUNNING = 3,
    ACTIVITY_BICYCLING = 4,
    ACTIVITY_DRIVING = 5
}

/** SleepDomainStateV1 enum. */
export enum SleepDomainStateV1 {
    SLEEP_UNKNOWN = 0,
    SLEEP_AWAKE = 1,
    SLEEP_INTENT = 2,
    SLEEP_STOP_INTENT = 3,
    SLEEP_ASLEEP = 4,
    SLEEP_NO_DATA = 5
}
