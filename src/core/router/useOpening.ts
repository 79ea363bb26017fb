import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

/** Another value each time the scene is opened, also when it was open already and only gets new properties. */
export const useOpening = (): object | undefined => use(NavigationRouteContext)?.params;
