export const keepSplashScreen = async () => {};

export const hideSplashScreen = async () => {};

export async function setSystemBackground(color: string): Promise<void> {
  if (typeof document !== 'undefined') document.body.style.backgroundColor = color;
}
