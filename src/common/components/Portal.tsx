import { createContext, type ReactNode, use, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type Lifted = readonly { id: string; content: ReactNode }[];

const LiftContext = createContext<(id: string, content: ReactNode) => void>(() => {});

/** Draws the children of every `Portal` above the router. */
export const PortalHost = ({ children }: { children: ReactNode }) => {
  const [lifted, setLifted] = useState<Lifted>([]);
  const [lift] = useState(() => (id: string, content: ReactNode) => {
    setLifted((others) => {
      const rest = others.filter((entry) => entry.id !== id);
      return content === null ? rest : [...rest, { id, content }];
    });
  });
  return (
    <LiftContext value={lift}>
      {children}
      {lifted.map(({ id, content }) => (
        <View key={id} style={StyleSheet.absoluteFill} pointerEvents="box-none">
          {content}
        </View>
      ))}
    </LiftContext>
  );
};

/** Draws its children above the router for as long as it is mounted. */
export const Portal = ({ children }: { children: ReactNode }) => {
  const id = useId();
  const lift = use(LiftContext);
  useEffect(() => lift(id, children), [lift, id, children]);
  useEffect(() => () => lift(id, null), [lift, id]);
  return null;
};
