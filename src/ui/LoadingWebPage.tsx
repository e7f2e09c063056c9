import { useState } from 'react';
import { WebPage, type WebPageProps } from '#/platform/webPage';
import { WebViewSkeletonLoader } from './skeletons/WebViewSkeletonLoader';

type LoadingWebPageProps = Pick<WebPageProps, 'onMessage' | 'testID'> & {
  /** Address of the page. */
  source: string;
};

/** A web page with a skeleton while it loads. */
export function LoadingWebPage({ source, ...page }: LoadingWebPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      {isLoading && <WebViewSkeletonLoader />}
      <WebPage
        {...page}
        source={{ uri: source }}
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => setIsLoading(false)}
      />
    </>
  );
}
