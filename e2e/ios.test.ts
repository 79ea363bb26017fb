import { testBundle } from './phone/testBundle';

testBundle('ios');
