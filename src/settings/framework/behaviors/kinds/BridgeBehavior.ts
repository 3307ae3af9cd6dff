import * as v from 'valibot';

import type { Picture } from '#ui/icons';

import { behaviorId, createBehaviorPayload, type ValueMaker } from '../BehaviorPayload';
import { SubProcessorError } from '../errors';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('BridgeBehavior');
const DataSchema = v.object({ pictureIndex: v.number() });

/** Each only once, however often a slot is refreshed. */
const pictures: Picture[] = [];

/** Carries what JSON can't: the payload refers to a picture that stays in memory. */
export const BridgeBehavior = {
  Id,

  createPayload: {
    /** The picture is kept for good, so give one that a module has made, not a new one each time. */
    RivuzeSvg(picture: Picture) {
      if (!pictures.includes(picture)) pictures.push(picture);
      return createBehaviorPayload(Id, { pictureIndex: pictures.indexOf(picture) });
    },
  },

  resolve(data: unknown): ValueMaker {
    const { pictureIndex } = parseBehaviorData(Id, DataSchema, data);
    const picture = pictures[pictureIndex];
    if (!picture) throw new SubProcessorError(Id, `The bridge holds no picture ${pictureIndex}.`);
    return () => picture;
  },
};
