/** One entry of the tree of scenes: a container when it has children, else a scene. */
export interface SceneNode {
  readonly key: string;
  /**
   * `tabs` keep all their children open; a `stack` keeps its first one and those opened over it. A `success` scene
   * says what was done: no pop-up may cover it, and nothing below it is unsaved.
   */
  readonly kind?: 'stack' | 'tabs' | 'success';
  readonly children?: readonly SceneNode[];
  /** Layers lie above the whole tree, and open and close independently of it. */
  readonly isLayer?: true;
  readonly hidesTabBar?: true;
  readonly hasNoSwipeBack?: true;
  /** The scene closes as soon as another one opens, so the user can't return to it. */
  readonly closesWhenLeft?: true;
  /** Pop-ups wait until the user has left the scene. */
  readonly hasNoPopUps?: true;
  /** May be opened by a link, a push or app news. */
  readonly isOpenToOutside?: true;
  /** From outside, the scene opens only with this property. */
  readonly requiredProp?: string;
  /** From outside, the scene does not open in the demo, or for these users. */
  readonly isClosedInDemo?: true;
  readonly preventSubAccount?: true;
  readonly preventNonSoccer?: true;
  readonly preventNonEnglish?: true;
}

/** The keys of a tree with everything below it. */
export type KeysOf<Node> = Node extends { readonly key: infer Key extends string }
  ? Key | (Node extends { readonly children: readonly (infer Child)[] } ? KeysOf<Child> : never)
  : never;

/** The keys of a tree's scenes, without their containers. */
export type ScenesOf<Node> = Node extends { readonly children: readonly (infer Child)[] }
  ? ScenesOf<Child>
  : Node extends { readonly key: infer Key extends string }
    ? Key
    : never;
