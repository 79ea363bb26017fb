import * as v from 'valibot';
import { anyRecord, listOrEmpty, maybe } from '@/core/data/schemas';

const text = maybe(v.string());

/** One slide of the page that presents the pods. */
export const PodFeature = v.object({
  title: text,
  description: text,
  /** A web address, or the name of a picture that comes with the app. */
  imageBackgroundSrc: text,
  bottomText: text,
});
export type PodFeature = v.InferOutput<typeof PodFeature>;

const cards = listOrEmpty(anyRecord);

export const DeviceOptions = v.object({
  podCarouselData: listOrEmpty(PodFeature),
  podAppDescriptionCarouselData: cards,
  deviceCompareData: cards,
});
export type DeviceOptions = v.InferOutput<typeof DeviceOptions>;

export const NoDeviceInfo = v.object({
  welcomeCards: cards,
  aboutRunvikCards: cards,
  getStartedCards: cards,
});
export type NoDeviceInfo = v.InferOutput<typeof NoDeviceInfo>;
