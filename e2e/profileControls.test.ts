import { isWithin } from './phone/deadControls';
import { testControls } from './phone/testControls';

testControls('authorization');
testControls('coach_flow');
testControls('nav_tabs', (place) => isWithin(place, 'profile'));
