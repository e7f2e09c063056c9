import { inTime } from 'client-core';

type Reply<Data> = { data?: Data | null; errors?: { message: string }[] };

/** The timeout of a request, in milliseconds. */
const patience = 10_000;

type Gateway = {
  endpoint: string;
  accessToken: string;
  /** Returns a new access token after the service has refused one, or nothing if the customer's session has ended. */
  renewAccessToken?: (refused: string) => Promise<string | undefined>;
};

/** Sends a GraphQL document. If the access token has expired, renews it once and tries again. */
export async function sendDocument<Data>(gateway: Gateway, query: string, variables: object = {}) {
  const { endpoint, accessToken, renewAccessToken } = gateway;
  const body = JSON.stringify({ query, variables });
  const reply = await post<Data>(endpoint, accessToken, body);
  if (reply.status !== 401) return reply;
  const renewed = await renewAccessToken?.(accessToken);
  return renewed ? post<Data>(endpoint, renewed, body) : reply;
}

async function post<Data>(
  endpoint: string,
  accessToken: string,
  body: string,
): Promise<Reply<Data> & { status: number }> {
  const controller = new AbortController();
  const { signal } = controller;
  const headers = { 'Content-Type': 'application/json', Authorization: `Bearer ${bareToken(accessToken)}` };
  const read = async () => {
    const response = await fetch(endpoint, { method: 'POST', headers, body, signal });
    const { status } = response;
    // A gateway may refuse an expired token with a page of its own.
    if (status === 401) return { status };
    return { ...readReply<Data>(await response.text()), status };
  };
  try {
    return await inTime(read(), patience, () => controller.abort());
  } catch (error) {
    throw signal.aborted ? new Error('The payment service did not answer in time') : error;
  }
}

export const bareToken = (accessToken: string) => accessToken.replace(/bearer /gi, '');

function readReply<Data>(text: string): Reply<Data> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    // The parser's own error isn't used, because it quotes the reply.
    throw new Error('The payment service gave an unreadable answer');
  }
}
