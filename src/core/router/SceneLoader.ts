import type { ComponentType } from 'react';

/**
 * Returns a scene's screen. Written as `() => LoginScreen`, so that the screen's module is evaluated only when the
 * scene first opens. The router checks the types of the screen's properties.
 */
export type SceneLoader = () => ComponentType<never>;
