import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

export type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack'>;

/** The navigation kit listens to a phone's back button by itself. */
export const followBackButton = (_navigation: Navigation): void => {};
