import { load } from '@/core/api/answers/load';
import { GET_CLUB_BADGES } from '@/core/api/endpoints';
import { listOf } from '@/core/data/readers';
import { withoutSession } from '@/core/store/AppThunk';
import { ClubBadge } from './ClubBadge';
import { CLUB_IMAGES_INFO } from './introSlice';

/** The clubs that the intro shows. A failure keeps the earlier ones. */
export const getClubBadge = () => withoutSession(load(GET_CLUB_BADGES, listOf(ClubBadge), CLUB_IMAGES_INFO));
