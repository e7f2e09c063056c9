export { Response, Server } from 'miragejs';
export { Endpoints, Environments, MethodForEndpoint, Platform } from './endpoints';
export * as Guards from './guards';
export { MockData } from './mockData';
export * from './mockHandlers';
export { initializeMockServer, mockServerDidHandleRequest, type MockServerOptions } from './mockServer';
