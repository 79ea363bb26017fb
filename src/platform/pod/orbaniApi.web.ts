export { orbaniApi } from '@/platform/memory/orbaniApi';
