export { orbaniApi } from '../memory/orbaniApi';
