/** On a phone the typefaces are part of the installed app: the manifest lists them. */
export function registerFonts(): void {}
