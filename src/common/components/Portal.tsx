import { createContext, type ReactNode, use, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type PortalEntries = readonly { id: string; content: ReactNode }[];

const PortalContext = createContext<(id: string, content: ReactNode) => void>(() => {});

/** Draws the children of every `Portal` above the router. */
export const PortalHost = ({ children }: { children: ReactNode }) => {
  const [entries, setEntries] = useState<PortalEntries>([]);
  const [setContent] = useState(() => (id: string, content: ReactNode) => {
    setEntries((others) => {
      const rest = others.filter((entry) => entry.id !== id);
      return content === null ? rest : [...rest, { id, content }];
    });
  });
  return (
    <PortalContext value={setContent}>
      {children}
      {entries.map(({ id, content }) => (
        <View key={id} style={StyleSheet.absoluteFill} pointerEvents="box-none">
          {content}
        </View>
      ))}
    </PortalContext>
  );
};

/** Draws its children above the router for as long as it is mounted. */
export const Portal = ({ children }: { children: ReactNode }) => {
  const id = useId();
  const setContent = use(PortalContext);
  useEffect(() => setContent(id, children), [setContent, id, children]);
  useEffect(() => () => setContent(id, null), [setContent, id]);
  return null;
};
