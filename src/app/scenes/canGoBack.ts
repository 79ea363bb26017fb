import { type SceneKey, sceneTree } from '@/app/sceneTree';
import { router } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';

const firstSceneOf = (node: SceneNode): string => {
  const first = node.children?.[0];
  return first ? firstSceneOf(first) : node.key;
};

const firstScenesOfTabs = ({ kind, children = [] }: SceneNode): string[] =>
  children.flatMap(kind === 'tabs' ? firstSceneOf : firstScenesOfTabs);

const tabScenes = new Set(firstScenesOfTabs(sceneTree));

/**
 * Whether the user can go back from a scene. Never from a tab's first scene: it stays drawn below other scenes, for
 * which `canPop` is true.
 */
export const canGoBack = (scene: SceneKey) => !tabScenes.has(scene) && router.canPop();
