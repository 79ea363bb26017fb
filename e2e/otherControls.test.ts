import { isWithin } from './phone/deadControls';
import { testControls } from './phone/testControls';

// The tabs and the settings have test files of their own.
testControls('nav_tabs', (place) => !isWithin(place, 'tabs') && !isWithin(place, 'settings'));
