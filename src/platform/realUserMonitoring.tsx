import { SpanStatusCode, type TracerProvider } from '@opentelemetry/api';
import { OTLPTraceExporter } from '@opentelemetry/exporter-trace-otlp-http';
import { resourceFromAttributes } from '@opentelemetry/resources';
import { BasicTracerProvider, BatchSpanProcessor } from '@opentelemetry/sdk-trace-base';
import { useState, type ReactNode } from 'react';
import { device } from '#/platform/device';
import { quietly } from '#/platform/quietly';

export type RumConfiguration = {
  /** The region of the service. */
  realm: string;
  rumAccessToken: string;
  applicationName: string;
  deploymentEnvironment: string;
  debug: boolean;
  globalAttributes: Record<string, string>;
};

type SpanAttributes = Record<string, string | number | boolean>;

/** The part of the navigation handle that is used here. */
export type NavigationHandle = {
  getCurrentRoute: () => { name: string } | undefined;
  addListener: (event: 'state', listener: () => void) => () => void;
};

let tracers: TracerProvider | undefined;

/** Starts monitoring before its children render. Without a token, nothing is sent. */
export function RealUserMonitoring({
  configuration,
  children,
}: {
  configuration: RumConfiguration;
  children: ReactNode;
}) {
  useState(() => start(configuration));
  return children;
}

/** Reports every screen change. Returns a function that stops this. */
export function trackNavigation(navigation: NavigationHandle): () => void {
  let last = navigation.getCurrentRoute()?.name;
  return navigation.addListener('state', () => {
    const name = navigation.getCurrentRoute()?.name;
    if (!name || name === last) return;
    recordSpan('navigation', { component: 'ui', 'screen.name': name, 'last.screen.name': last ?? '' });
    last = name;
  });
}

export function reportError({ name, message, stack = '' }: Error): void {
  void quietly(() => {
    const span = tracers?.getTracer('errors').startSpan(name, {
      attributes: {
        component: 'error',
        error: true,
        'exception.type': name,
        'exception.message': message,
        'exception.stacktrace': stack,
      },
    });
    span?.setStatus({ code: SpanStatusCode.ERROR, message }).end();
  });
}

/** Records an event without a duration. Spans are found by their tracer's name, which by default is the span's name. */
export function recordSpan(name: string, attributes: SpanAttributes = {}, tracer = name): void {
  void quietly(() => tracers?.getTracer(tracer).startSpan(name, { attributes }).end());
}

function start(configuration: RumConfiguration): void {
  const { realm, rumAccessToken, applicationName, deploymentEnvironment, globalAttributes } = configuration;
  if (tracers || !rumAccessToken) return;
  void quietly(() => {
    const url = `https://rum-ingest.${realm}.signalfx.com/v1/rumotlp?auth=${encodeURIComponent(rumAccessToken)}`;
    tracers = new BasicTracerProvider({
      resource: resourceFromAttributes({
        ...globalAttributes,
        'service.name': applicationName,
        'deployment.environment': deploymentEnvironment,
        'device.model.name': device.model,
        'os.name': device.osName,
        'os.version': device.osVersion,
        'session.id': sessionId(),
      }),
      spanProcessors: [new BatchSpanProcessor(new OTLPTraceExporter({ url }))],
    });
  });
}

/** An id shared by everything that one run of the app reports. */
function sessionId() {
  return Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');
}
