import { load } from '@/core/api/answers/load';
import { GET_INFO_MESSAGES } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { InfoSection } from './InfoSection';
import { GET_MESSAGES } from './userHelpSlice';

/** Loads the texts that explain one subject. */
export const getInfoMessages = (infoGroupKey: string) =>
  load(
    `${GET_INFO_MESSAGES}?infoGroupKey=${encodeURIComponent(infoGroupKey)}`,
    listOf(InfoSection),
    (infoSections) => GET_MESSAGES({ infoGroupKey, infoSections }),
  );
