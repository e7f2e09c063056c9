export { MockData } from './mockData';
