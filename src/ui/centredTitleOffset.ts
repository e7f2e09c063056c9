/** The left offset that roughly centres a short title in capitals. */
export function centredTitleOffset(title: string, windowWidth: number) {
  return windowWidth / 2 - 4 * title.length;
}
