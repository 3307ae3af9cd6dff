import type { Slice } from '../Slice';

/** The two roots, and the types that several slices use. */
export const common: Slice = {
  types: /* GraphQL */ `
    "A field that may be null whenever somebody answers: see \`unpromised\`."
    directive @unpromised on FIELD_DEFINITION

    "A field or a type's name that this service alone has: with \`unpromised\`, who asks for it is refused."
    directive @invented on FIELD_DEFINITION | OBJECT

    type Query

    type Mutation

    enum Period {
      Day
      Week
      Month
    }

    input PeriodInput {
      "2026-12-25, 2026-W52 (an ISO week, from Monday) or 2026-12, as fits the period."
      timeString: String!
      period: Period!
    }

    type Quantity {
      amount: Float!
      unit: String!
    }

    "Over the days that have data, unless the field says weeks."
    type Average {
      average: Float!
    }
    type Sum {
      sum: Float!
    }

    "An hour or a day without data has no point."
    type Breakdown {
      dataPoints: [DataPoint!]!
    }

    type DataPoint {
      timeString: String!
      "The place of the week in its month, from 0."
      sparseIndex: Int @unpromised
      value: Float!
    }
  `,
  resolvers: {},
};
