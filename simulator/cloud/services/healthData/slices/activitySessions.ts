/*
 * Declares the GraphQL types of activity sessions and carries out their creation, update and
 * deletion. Valibot schemas check the input, `store` checks what they can't and writes the
 * session, and `describeSession` shapes the answer. Update and deletion first go through
 * `requireCurrent`, so an unknown id or a version that doesn't fit stops them before the store
 * changes. Each write is passed to `noteSessionWrite` once it is done.
 */
import * as v from 'valibot';

import { unpromised } from '#simulator/promises';

import { describeSession } from '../describeSession';
import { deleteSession, findSession, putSession, type NewSession } from '../sessionStore';
import { noteSessionWrite } from '../sessionWrites';
import { InvalidInputError, requireVersion, resolver, type Slice } from '../Slice';
import { readMovements } from './workoutMovements';

/**
 * Stays a string, but must name its zone, so `Date.parse` gives the same instant on every machine.
 */
const Instant = v.pipe(v.string(), v.isoTimestamp());

/**
 * Shared by creation and update. The names must match `CHANGEABLE_FIELDS`, since `v.object` drops
 * keys that it does not know. Movements pass here unchecked and are read in `store`.
 */
const changeable = {
  startTime: Instant,
  endTime: Instant,
  sessionSubtype: v.string(),
  localTimeOffset: v.number(),
  activityPause: v.nullish(v.array(v.object({ pauseStartTime: Instant, pauseEndTime: Instant }))),
  workoutsAIMovementsV2: v.optional(v.unknown()),
};

/**
 * Further keys of `dataSource` are kept by the loose object. A `creationType` that is missing or
 * null becomes `Manual`.
 */
const CreateInput = v.object({
  id: v.string(),
  ...changeable,
  dataSource: v.looseObject({ type: v.string(), identifier: v.string() }),
  creationType: v.nullish(v.string(), 'Manual'),
  activitySessionOrigin: v.nullish(v.string()),
  labsHealthContentId: v.nullish(v.string()),
});
const DeleteInput = v.object({ id: v.string(), version: v.string() });
/**
 * Has no data source, origin or creation type, so an update cannot change them.
 */
const UpdateInput = v.object({ ...DeleteInput.entries, ...changeable });

/**
 * Searches the sessions of this person, so someone else's id ends in the same error as an unknown
 * one. Returns the stored session, which the callers still need.
 */
function requireCurrent(personId: string, { id, version }: v.InferOutput<typeof DeleteInput>) {
  const session = findSession(personId, id);
  if (!session) throw new InvalidInputError(`There is no session "${id}".`);
  requireVersion(session, version);
  return session;
}

/**
 * Both checks come before `putSession`, so a refused session leaves the store as it was and no
 * write is noted.
 */
function store(personId: string, operation: 'create' | 'update', session: NewSession) {
  // Compares instants rather than text: 10:00+02:00 is earlier than 09:00Z, though it looks later.
  // Equal times are refused as well.
  if (Date.parse(session.endTime) <= Date.parse(session.startTime)) {
    throw new InvalidInputError('A session must end after it starts.');
  }
  // Refuses results that could not be read again, before they are stored.
  readMovements(session.workoutsAIMovementsV2);
  const stored = putSession(personId, session);
  // The version comes from the stored session. A new one has none before it is stored, and an
  // updated one still carries the version that the request named.
  const { id, version, endTime } = stored;
  noteSessionWrite({ operation, personId, id, version, endTime });
  return stored;
}

/**
 * Put into the inputs of both creation and update. A field added here also needs its entry in
 * `changeable`, or it would be accepted by GraphQL and then dropped.
 */
const CHANGEABLE_FIELDS = `
  startTime: String!
  endTime: String!
  sessionSubtype: SessionSubtype!
  "In hours."
  localTimeOffset: Float!
  activityPause: [ActivityPauseInput!]
  workoutsAIMovementsV2: WorkoutsAIMovementsV2FeatureInput
`;

export const activitySessions: Slice = {
  types: /* GraphQL */ `
    extend type Mutation {
      "With a known id it answers the stored session, unchanged, or an error."
      manualCreateActivitySession(input: ManualCreateActivitySessionInput!): Session!
      "Pauses and movements that are left out stay as they are."
      manualUpdateActivitySession(input: ManualUpdateActivitySessionInput!): Session!
      manualDeleteActivitySession(input: ManualDeleteActivitySessionInput!): Session!
    }

    scalar SessionType
    scalar SessionSubtype
    scalar CreationType

    enum ActivitySessionOrigin {
      ActivityDomain
      Playback
      DataSync
    }

    enum GraphPeriod {
      Minute
      ThirtySeconds
    }

    input ManualCreateActivitySessionInput @invented {
      id: ID!
      ${CHANGEABLE_FIELDS}
      dataSource: DataSourceInput!
      "Manual, unless given."
      creationType: CreationType
      activitySessionOrigin: ActivitySessionOrigin
      labsHealthContentId: String
    }

    input ManualUpdateActivitySessionInput @invented {
      id: ID!
      version: String!
      ${CHANGEABLE_FIELDS}
    }

    input ManualDeleteActivitySessionInput {
      id: ID!
      version: String!
    }

    input ActivityPauseInput {
      pauseStartTime: String!
      pauseEndTime: String!
    }

    type Session {
      id: ID!
      version: String!
      type: SessionType!
      sessionSubtype: SessionSubtype!
      creationType: CreationType!
      startTime: String!
      endTime: String!
      localTimeOffset: Float!
      "The day of its start, at its own offset."
      dayString: String!
      sessionSummary: SessionSummary
    }

    union SessionSummary = ActivitySessionSummary

    type ActivitySessionSummary {
      activitySessionOrigin: ActivitySessionOrigin
      labsHealthContentId: String
      "None, for a session that earns no points."
      scoreType: String @invented @unpromised
      "Null for a session that earns no points."
      sessionScore: Quantity
      totalDuration: Quantity
      lightActivityScore: Quantity @invented @unpromised
      moderateActivityScore: Quantity @invented @unpromised
      intenseActivityScore: Quantity @invented @unpromised
      activeTime: Quantity @invented @unpromised
      lightActivityDuration: Quantity @invented @unpromised
      moderateActivityDuration: Quantity @invented @unpromised
      intenseActivityDuration: Quantity @invented @unpromised
      steps: Quantity @invented @unpromised
      calories: Quantity @invented @unpromised
      distance: Quantity @invented @unpromised
      pace: Quantity @invented @unpromised
      speed: Quantity @invented @unpromised
      maxHeartRate: Quantity @invented @unpromised
      averageHeartRate: Quantity @invented @unpromised
      activityPause: [ActivityPause!] @invented @unpromised
      heartRateGraph: HeartRateGraph @invented @unpromised
      workoutsAIMovementsV2: WorkoutsAIMovementsV2Feature @invented
    }

    type ActivityPause {
      pauseStartTime: String!
      pauseEndTime: String
    }

    type HeartRateGraph {
      period: GraphPeriod!
      dataPoints: [DataPoint!]!
      maxDataPoint: DataPoint
    }
  `,
  resolvers: {
    manualCreateActivitySession: resolver(
      v.object({ input: CreateInput }),
      ({ input }, { personId }) => {
        const known = findSession(personId, input.id);
        // Repeating a creation normally succeeds. With this setting the same request fails
        // instead, which is the error that the mutation's description allows for.
        if (known && unpromised.get() === 'unknown') {
          throw new InvalidInputError(`There is a session "${input.id}" already.`);
        }
        // `store` runs for a new id alone. For a known one the rest of the input is ignored, its
        // times are not compared, and neither a new version nor a noted write results.
        return describeSession(personId, known ?? store(personId, 'create', input));
      },
    ),

    manualUpdateActivitySession: resolver(
      v.object({ input: UpdateInput }),
      ({ input }, { personId }) => {
        const known = requireCurrent(personId, input);
        // An automatic session becomes `EditedAutomatic` with its first update and keeps that in
        // later ones. Other creation types stay the same.
        const wasFound = known.creationType === 'Automatic';
        const creationType = wasFound ? 'EditedAutomatic' : known.creationType;
        // The order matters: input replaces stored values, and a key left out of the input keeps
        // the stored one. A null `activityPause` is a given value and replaces the pauses. The
        // creation type comes last, so that the one in `known` does not win.
        const changed = { ...known, ...input, creationType };
        return describeSession(personId, store(personId, 'update', changed));
      },
    ),

    manualDeleteActivitySession: resolver(
      v.object({ input: DeleteInput }),
      ({ input }, { personId }) => {
        // Fetched before the deletion, as both the note and the answer are made from it
        // afterwards.
        const session = requireCurrent(personId, input);
        const { id, version, endTime } = session;
        deleteSession(personId, id);
        // Noted after the session is gone, with the last version it had, since a deletion creates
        // no new one.
        noteSessionWrite({ operation: 'delete', personId, id, version, endTime });
        return describeSession(personId, session);
      },
    ),
  },
};
