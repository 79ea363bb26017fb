import type { ComponentType } from 'react';

/**
 * Gives a scene's screen. Written as `() => LoginScreen`, so that the screen's module is evaluated when the
 * scene first opens. What the screen is opened with is typed where it is opened.
 */
export type SceneLoader = () => ComponentType<never>;
