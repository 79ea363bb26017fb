import { GET_PROFILE } from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import { PROFILE_RECEIVED, ProfileAnswer } from './profileSlice';

export const getProfile = (playerId: number) =>
  load(GET_PROFILE({ playerId }), ProfileAnswer, PROFILE_RECEIVED);
