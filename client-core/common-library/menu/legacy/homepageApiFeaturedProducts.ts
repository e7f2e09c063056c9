/*
 * Adds to `homepageApi` a query for the hero card, the sidekick cards and the deals heading of the
 * homepage, posted as a GraphQL operation. `transformFeaturedProducts` turns the reply into the
 * cached value: it keeps the first hero and gives each card a definite `displayPrice` and
 * `link.external`. The request may be left out, since each of its fields has a default.
 */
import { getFeaturedProductsQuery } from './documents';
import { OccasionV3, type GqlReply } from './schema';
import { homepageApi } from '../../network/homepageApi';
import type { CategoryImage, CategoryLink } from '../requests/categoryData';

export type FeaturedProductsRequest = {
  environmentId?: string;
  occasions?: string;
  storeNumber?: string;
  /** Milliseconds since the epoch, as a string. */
  time?: string;
};

type Card = {
  id: string;
  title?: string | null;
  subtitle?: string | null;
  badgeText?: string | null;
  ctaLinkText?: string | null;
  price?: { maxPrice?: number | null; minPrice?: number | null } | null;
};
/**
 * A card before and after `shown`: the price flag and the link may be null or missing in `Sent`
 * but are set in `Shown`.
 */
type Sent<Pictured> = Pictured & { displayPrice?: boolean | null; link?: CategoryLink | null };
type Shown<Pictured> = Pictured & { displayPrice: boolean; link: CategoryLink & { external: boolean } };

type Hero = Card & { image?: CategoryImage | null };
type Sidekick = Card & { imageLarge?: CategoryImage | null; imageSmall?: CategoryImage | null };
type DealsHeading = { heading?: string | null; ctaLink?: CategoryLink | null };

type FeaturedData = {
  Homepage: { heroes: Sent<Hero>[]; sidekicks: Sent<Sidekick>[]; dealsHeading?: DealsHeading | null };
};

export type HomepageFeatured = {
  /** Missing when the homepage has none. */
  hero?: Shown<Hero>;
  sidekicks: Shown<Sidekick>[];
  dealsHeading?: DealsHeading | null;
};

export const homepageApiFeaturedProducts = homepageApi.injectEndpoints({
  endpoints: (builder) => ({
    getFeaturedProducts: builder.query<HomepageFeatured, FeaturedProductsRequest | void>({
      // The defaults use `||`, so an empty string is replaced as well as a missing value. The
      // cache key comes from the request and not from these variables, so calls without a `time`
      // share one entry, whatever the clock says.
      query: (request) => ({
        method: 'post',
        data: {
          // This service expects the key in lower case.
          operationname: 'getFeaturedProducts',
          query: getFeaturedProductsQuery,
          variables: {
            environmentId: request?.environmentId || 'prod',
            occasions: request?.occasions || OccasionV3.UnknownOccasion,
            storeID: request?.storeNumber || '002',
            time: request?.time || String(Date.now()),
          },
        },
      }),
      transformResponse: (reply: GqlReply<FeaturedData>) => transformFeaturedProducts(reply),
    }),
  }),
});

export const { useGetFeaturedProductsQuery } = homepageApiFeaturedProducts;

export function transformFeaturedProducts({ data }: GqlReply<FeaturedData>): HomepageFeatured {
  const { dealsHeading, heroes, sidekicks } = data.Homepage;
  // With no heroes this is undefined, and the spread below then adds no `hero` key at all.
  const [hero] = heroes;
  return { ...(hero && { hero: shown(hero) }), sidekicks: sidekicks.map(shown), dealsHeading };
}

/**
 * Spreading a null or missing link adds nothing, so a card without one still gets `{ external:
 * false }`.
 */
const shown = <Pictured>(card: Sent<Pictured>): Shown<Pictured> => ({
  ...card,
  displayPrice: Boolean(card.displayPrice),
  link: { ...card.link, external: Boolean(card.link?.external) },
});
