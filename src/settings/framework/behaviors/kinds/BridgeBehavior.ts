import * as v from 'valibot';

import type { Picture } from '#ui/icons';

import { behaviorId, createBehaviorPayload, type ValueMaker } from '../BehaviorPayload';
import { SubProcessorError } from '../errors';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('BridgeBehavior');
const DataSchema = v.object({ pictureIndex: v.number() });

/** The pictures, without duplicates, however often a slot is refreshed. */
const pictures: Picture[] = [];

/** Refers to a picture in memory, as JSON can't contain it. */
export const BridgeBehavior = {
  Id,

  createPayload: {
    /** Refers to a picture. It's kept forever, so pass a constant, and not a new one each time. */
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
