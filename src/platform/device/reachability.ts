import NetInfo from '@react-native-community/netinfo';

// On an iPhone the library would otherwise ask a stranger's server all the time, and report a network anew when that is
// silent.
NetInfo.configure({ reachabilityShouldRun: () => false });

export type ReachabilityListener = (isConnected: boolean) => void;

/** Reports when the phone gains or loses its network. Returns how to stop listening. */
export const listenToReachability = (listener: ReachabilityListener): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    // Null means that the phone does not know yet.
    if (isConnected !== null) {
      listener(isConnected);
    }
  });
