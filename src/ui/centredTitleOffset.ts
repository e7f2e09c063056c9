/** Where a short title in capitals starts, so that it stands about in the middle of the window. */
export function centredTitleOffset(title: string, windowWidth: number) {
  return windowWidth / 2 - 4 * title.length;
}
