/*
 * Passes a link's campaign parameters to analytics, provided that source, medium and campaign are
 * all there.
 */
import { queryOf } from '#/navigation/linkParts';
import { logCampaign } from '#/platform/analytics';

/** Reports the campaign that a link names, if any. */
export function reportCampaign(link: string): void {
  const query = queryOf(link);
  // An empty parameter counts as missing.
  const read = (name: string) => query.get(name) || undefined;
  const [source, medium, campaign] = [read('utm_source'), read('utm_medium'), read('utm_campaign')];
  if (!source || !medium || !campaign) return;
  const [content, term, aclid] = [read('utm_content'), read('utm_term'), read('utm_id')];
  // Optional values that are missing leave no key behind, rather than an undefined one.
  void logCampaign({
    source,
    medium,
    campaign,
    ...(content && { content }),
    ...(term && { term }),
    ...(aclid && { aclid }),
  });
}
