import { Response } from 'miragejs';

type HandledRequest = {
  method: 'POST' | 'PUT' | 'GET' | 'DELETE';
  url: string;
  requestBody: string | null;
};

const methods: unknown[] = ['POST', 'PUT', 'GET', 'DELETE'];

/** Tells a whole answer, with status and headers, from the data of one. */
export function isEndpointResponse(value: unknown): value is Response {
  return value instanceof Response;
}

/** Tells whether a record of the server is a request that it can have answered. */
export function isFakeRequest(value: unknown): value is HandledRequest {
  if (value === null || (typeof value !== 'object' && typeof value !== 'function')) return false;
  const { method, url, requestBody } = value as Record<string, unknown>;
  return (
    methods.includes(method) &&
    typeof url === 'string' &&
    (requestBody === null || typeof requestBody === 'string')
  );
}
