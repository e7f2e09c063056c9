/** How session replay records an element: as shown, with its content hidden, or not at all. */
export const FsClasses = {
  unmask: 'fs-unmask',
  mask: 'fs-mask',
  exclude: 'fs-exclude',
} as const;
export type FsClasses = (typeof FsClasses)[keyof typeof FsClasses];
