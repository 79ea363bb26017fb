import { createTaskQueue } from './createTaskQueue';

/**
 * Asks for one permission at a time. While Android shows a question, a second one gets no answer, and the first may
 * be lost.
 */
export const queuePermissionRequest = createTaskQueue();
