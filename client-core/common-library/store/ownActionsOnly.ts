import { isAction, type Middleware } from '@reduxjs/toolkit';

type RequestGroup = { reducerPath: string; middleware: Middleware };

/**
 * The middleware of a request group, passing by what isn't its own: with a dozen groups, each looking at every action
 * for all that it could mean, the app would do little else at its start.
 */
export const ownActionsOnly =
  ({ reducerPath, middleware }: RequestGroup): Middleware =>
  (store) =>
  (next) => {
    const handle = middleware(store)(next);
    // The second names what concerns all groups, such as the return of the connection.
    const isOwn = (type: string) => type.startsWith(`${reducerPath}/`) || type.startsWith('__rtkq/');
    return (action) => (isAction(action) && !isOwn(action.type) ? next(action) : handle(action));
  };
