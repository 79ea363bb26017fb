import type { SceneNode } from '../../router/SceneNode';
import { type SceneState, shownPath } from '../../router/sceneState';
import { sceneTree } from '../sceneTree';

const collect = (node: SceneNode): string[] => [
  ...(node.hidesTabBar ? [node.key] : []),
  ...(node.children ?? []).flatMap(collect),
];

const coveringScenes = new Set(collect(sceneTree));

/** Whether the scene that is shown in the tabs wants the whole screen. */
export const hidesTabBar = (tabs: SceneState) => coveringScenes.has(shownPath(tabs).at(-1) ?? '');
