import intro2 from '@/common/img/intro2.webp';
import intro3 from '@/common/img/intro3.webp';
import pitchRun from '@/common/img/pitchRun.webp';
import mod_1 from '@/common/styles/halvornOne/images/mod_1.webp';
import mod_2 from '@/common/styles/halvornOne/images/mod_2.webp';
import mod_3 from '@/common/styles/halvornOne/images/mod_3.webp';

/*
 * The pictures of planned sessions, in the order of their numbers.
 */

export const mensGameImages = [mod_1, mod_2, mod_3];
export const womensGameImages = [mod_2, mod_3, mod_1];
export const mensTrainingImages = [intro2, intro3, pitchRun];
export const womensTrainingImages = [intro3, intro2, pitchRun];

export const defaultCardImage = mod_3;
