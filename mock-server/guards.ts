import { Response } from 'miragejs';

type HandledRequest = {
  method: 'POST' | 'PUT' | 'GET' | 'DELETE';
  url: string;
  requestBody: string | null;
};

const methods: unknown[] = ['POST', 'PUT', 'GET', 'DELETE'];

/** Whether a value is a complete response, with status and headers, rather than just its data. */
export function isEndpointResponse(value: unknown): value is Response {
  return value instanceof Response;
}

/** Whether a value looks like a request that the server has handled. */
export function isFakeRequest(value: unknown): value is HandledRequest {
  if (value === null || (typeof value !== 'object' && typeof value !== 'function')) return false;
  const { method, url, requestBody } = value as Record<string, unknown>;
  return (
    methods.includes(method) &&
    typeof url === 'string' &&
    (requestBody === null || typeof requestBody === 'string')
  );
}
