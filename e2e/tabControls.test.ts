import { isWithin } from './phone/deadControls';
import { testControls } from './phone/testControls';

// The profile is tested by `profileControls.test.ts`.
testControls('nav_tabs', (place) => isWithin(place, 'tabs') && !isWithin(place, 'profile'));
