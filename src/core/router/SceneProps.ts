/**
 * The properties of each scene. A subject adds its own scenes:
 * `declare module '@/core/router/SceneProps' { interface SceneProps { teamInviteScreen: { … } } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: the subjects fill it.
export interface SceneProps {}
