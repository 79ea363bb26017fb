import { isWithin } from './phone/deadControls';
import { testControls } from './phone/testControls';

testControls('nav_tabs', (place) => isWithin(place, 'settings'));
