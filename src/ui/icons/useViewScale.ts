type ViewScale = { viewWidth: number; viewHeight: number; finalScale: number };

/** The scale that shows a mark of the given design size `width` points wide. */
export function useViewScale(viewWidth: number, viewHeight: number, width?: number): ViewScale {
  return { viewWidth, viewHeight, finalScale: width ? width / viewWidth : 1 };
}
