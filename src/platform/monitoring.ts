import NewRelic from 'newrelic-react-native-agent';
import { quietly } from '#/platform/quietly';

type Attributes = Record<string, string | number | boolean>;

/** Starts the monitoring agent. Without a token, nothing is sent. */
export function startMonitoring(token: string, scriptVersion: string): void {
  if (!token) return;
  void quietly(() => {
    // Replies, logs and web pages can contain tokens, addresses and card numbers.
    const { debug, error, log, warn } = console;
    NewRelic.startAgent(token, {
      httpResponseBodyCaptureEnabled: false,
      loggingEnabled: false,
      webViewInstrumentation: false,
    });
    // Whatever its settings, the agent has replaced these to send all that is written to the console.
    Object.assign(console, { debug, error, log, warn });
    NewRelic.setJSAppVersion(scriptVersion);
  });
}

export function recordEvent(type: string, name: string, attributes: Attributes = {}): void {
  void quietly(() => NewRelic.recordCustomEvent(type, name, new Map(Object.entries(attributes))));
}

export function recordBreadcrumb(name: string, attributes: Attributes = {}): void {
  void quietly(() => NewRelic.recordBreadcrumb(name, new Map(Object.entries(attributes))));
}

export function recordError(error: Error): void {
  void quietly(() => NewRelic.recordError(error));
}

export function setAttribute(name: string, value: string | number | boolean): void {
  void quietly(() => NewRelic.setAttribute(name, value));
}

export function setUserId(id: string): void {
  void quietly(() => NewRelic.setUserId(id));
}
