import type { Slice } from '../Slice';

/** The two roots, and the types that several slices use. */
export const common: Slice = {
  types: /* GraphQL */ `
    "What another service may leave out: with \`unpromised\` it is null."
    directive @unpromised on FIELD_DEFINITION | OBJECT

    """
    A name that was chosen here, and has to be agreed on: a type's, an enum's values, or a field's with all
    that it takes and answers. With \`unpromised\`, who asks for what is \`@unpromised\` too is refused.
    """
    directive @invented on ARGUMENT_DEFINITION | ENUM | FIELD_DEFINITION | INPUT_FIELD_DEFINITION | INPUT_OBJECT | OBJECT

    type Query

    type Mutation

    enum Period @invented {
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
