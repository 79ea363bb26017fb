import { sceneTree } from '@/app/sceneTree';
import type { SceneNode } from '@/core/router/SceneNode';
import { type SceneState, shownPath } from '@/core/router/sceneState';

const collect = (node: SceneNode): string[] => [
  ...(node.hidesTabBar ? [node.key] : []),
  ...(node.children ?? []).flatMap(collect),
];

const coveringScenes = new Set(collect(sceneTree));

/** Whether the scene that the tabs show covers the tab bar. */
export const hidesTabBar = (tabs: SceneState) => coveringScenes.has(shownPath(tabs).at(-1) ?? '');
