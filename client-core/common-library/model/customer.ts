/** A saved favourite order; beside these members it holds what the service sends. */
export type Favorite = { favoriteId: string; name: string; [member: string]: unknown };

export type Favorites = { favorites: Favorite[] };
