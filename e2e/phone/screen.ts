/** What the phone would draw: one view of its own kind, or a piece of text. */
export interface DrawnView {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  /** By this the framework knows whom an event is for. */
  instance: unknown;
  children: readonly DrawnView[];
}

type EventHandler = (instance: unknown, type: string, event: object) => void;
type Done = (...values: number[]) => void;

export const WINDOW = { width: 390, height: 844 };
const BOX = [0, 100, WINDOW.width, 50] as const;

const withChildren = (view: DrawnView, children: readonly DrawnView[] = []) => ({ ...view, children });
const withProps = (view: DrawnView, props: object) => ({ ...view, props: { ...view.props, ...props } });

const textOf = ({ name, props, children }: DrawnView): string =>
  name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

const isText = ({ name }: DrawnView) => name === 'RCTText' || name === 'Paragraph';

const withAllBelow = (view: DrawnView): DrawnView[] => [view, ...view.children.flatMap(withAllBelow)];

const isHidden = ({ props }: DrawnView) =>
  props.accessibilityElementsHidden === true || props.importantForAccessibility === 'no-hide-descendants';

const audible = (view: DrawnView): DrawnView[] =>
  isHidden(view) ? [] : [view, ...view.children.flatMap(audible)];

const nameOf = (view: DrawnView): string =>
  String(view.props.accessibilityLabel ?? view.props.placeholder ?? '') ||
  (isText(view) ? textOf(view) : view.children.map(nameOf).join(' ').trim());

const CONTROLS = ['button', 'link', 'radio', 'checkbox', 'switch', 'tab'];

const isControl = ({ name, props }: DrawnView) =>
  (props.accessible === true && CONTROLS.includes(String(props.role ?? props.accessibilityRole))) ||
  /TextInput|Picker/.test(name);

/** Such as "saveButton": written for tests. */
const CODE_NAME = /^[a-z]+[A-Z]\w*$/;

/** Takes what the framework draws, and hands it the touches. */
export const createScreen = () => {
  let drawn: readonly DrawnView[] = [];
  let frames = 0;
  let handle: EventHandler = () => {};

  /** The interface by which the framework draws. Every view has the same place: nobody computes a layout. */
  const drawing = {
    createNode: (tag: number, name: string, _root: number, props: object, instance: unknown): DrawnView => ({
      tag,
      name,
      props: { ...props },
      instance,
      children: [],
    }),
    cloneNode: (view: DrawnView) => ({ ...view }),
    cloneNodeWithNewChildren: withChildren,
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildrenAndProps: (view: DrawnView, props: object) =>
      withChildren(withProps(view, props)),
    createChildSet: () => [],
    appendChild: (parent: DrawnView & { children: DrawnView[] }, child: DrawnView) => {
      parent.children = [...parent.children, child];
      return parent;
    },
    appendChildToSet: (set: DrawnView[], child: DrawnView) => set.push(child),
    completeRoot: (_root: number, set: readonly DrawnView[]) => {
      drawn = set;
      frames += 1;
    },
    registerEventHandler: (handler: EventHandler) => {
      handle = handler;
    },
    measure: (_view: DrawnView, done: Done) => done(0, 0, WINDOW.width, 50, 0, 100),
    measureInWindow: (_view: DrawnView, done: Done) => done(...BOX),
    measureLayout: (_view: DrawnView, _relative: DrawnView, _fail: Done, done: Done) => done(...BOX),
    getBoundingClientRect: () => BOX,
    dispatchCommand: () => {},
    setNativeProps: () => {},
    setIsJSResponder: () => {},
    sendAccessibilityEvent: () => {},
    configureNextLayoutAnimation: () => {},
    findShadowNodeByTag_DEPRECATED: () => null,
    findNodeAtPoint: () => {},
    compareDocumentPosition: () => 0,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 536870912,
    unstable_getCurrentEventPriority: () => 32,
  };

  const views = () => drawn.flatMap(withAllBelow);

  return {
    drawing,
    frames: () => frames,
    texts: () => views().filter(isText).map(textOf).filter(Boolean),
    /** Controls of which a screen reader says nothing, or nothing that its user understands. */
    nameless: () =>
      drawn
        .flatMap(audible)
        .filter((view) => isControl(view) && (nameOf(view) === '' || CODE_NAME.test(nameOf(view))))
        .map(
          ({ name, props }) => `Nameless: ${name} ${props.testID ?? ''} ${props.accessibilityLabel ?? ''}`,
        ),
    /** The last drawn view, thus the topmost one, with this name for tests or for ears, or these words. */
    find: (wanted: string) =>
      views()
        .filter(
          (view) =>
            view.props.testID === wanted ||
            view.props.accessibilityLabel === wanted ||
            (isText(view) && textOf(view) === wanted),
        )
        .at(-1),
    send: ({ instance, tag }: DrawnView, type: string, event: object = {}) =>
      handle(instance, type, { target: tag, ...event }),
  };
};

export type Screen = ReturnType<typeof createScreen>;
