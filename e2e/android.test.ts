import { testBundle } from './phone/testBundle';

testBundle('android');
