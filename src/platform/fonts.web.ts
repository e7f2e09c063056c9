/// <reference lib="dom.iterable" />

/** The same font families and weights as in the phone's app. */
const faces: [family: string, file: string, descriptors?: FontFaceDescriptors][] = [
  ['BrevaroFont-Regular', require('../../assets/fonts/BrevaroFont-Regular.ttf')],
  ['OpenSans-Light', require('../../assets/fonts/OpenSans-Light.ttf')],
  ['OpenSans-Regular', require('../../assets/fonts/OpenSans-Regular.ttf')],
  ['OpenSans-Regular', require('../../assets/fonts/OpenSans-Italic.ttf'), { style: 'italic' }],
  ['OpenSans-SemiBold', require('../../assets/fonts/OpenSans-SemiBold.ttf')],
  ['OpenSans-Bold', require('../../assets/fonts/OpenSans-Bold.ttf')],
  ['OpenSans-ExtraBold', require('../../assets/fonts/OpenSans-ExtraBold.ttf')],
  ['Open Sans', require('../../assets/fonts/OpenSans-Light.ttf'), { weight: '300' }],
  ['Open Sans', require('../../assets/fonts/OpenSans-SemiBold.ttf'), { weight: '600' }],
];

/**
 * Loads the fonts at the start. A browser would otherwise load each one at its first use, and show another font until
 * then.
 */
export const loadFonts = async () => {
  if (typeof document === 'undefined' || !('fonts' in document)) return;
  for (const [family, file, descriptors] of faces) {
    const face = new FontFace(family, `url(${file})`, descriptors);
    document.fonts.add(face);
    face.load().catch(() => {});
  }
};
