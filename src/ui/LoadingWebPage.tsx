import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { WebPage, type WebPageProps } from '#/platform/webPage';
import { ReloadLink } from './ReloadLink';
import { WebViewSkeletonLoader } from './skeletons/WebViewSkeletonLoader';
import { Typography } from './Typography';

type LoadingWebPageProps = Pick<WebPageProps, 'onMessage' | 'testID'> & {
  /** Address of the page. */
  source: string;
};

/** A web page with a skeleton while it loads, and a way to load it again when it can't be reached. */
export function LoadingWebPage({ source, ...page }: LoadingWebPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) {
    return (
      <View style={styles.failure}>
        <Typography.SmallParagraph>This page didn’t load.</Typography.SmallParagraph>
        <ReloadLink onPress={() => setHasFailed(false)} />
      </View>
    );
  }
  return (
    <>
      {isLoading && <WebViewSkeletonLoader />}
      <WebPage
        {...page}
        source={{ uri: source }}
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => setIsLoading(false)}
        onFail={(_reason, status) => setHasFailed(status === undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.spaceFive },
});
