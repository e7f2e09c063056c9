import { isAction, type Middleware } from '@reduxjs/toolkit';

type RequestGroup = { reducerPath: string; middleware: Middleware };

/**
 * The middleware of a request group, skipping actions that don't concern it. With a dozen groups that each check every
 * action in detail, the app would start much more slowly.
 */
export const ownActionsOnly =
  ({ reducerPath, middleware }: RequestGroup): Middleware =>
  (store) =>
  (next) => {
    const handle = middleware(store)(next);
    // The second prefix is for actions that concern all groups, such as going online again.
    const isOwn = (type: string) => type.startsWith(`${reducerPath}/`) || type.startsWith('__rtkq/');
    return (action) => (isAction(action) && !isOwn(action.type) ? next(action) : handle(action));
  };
