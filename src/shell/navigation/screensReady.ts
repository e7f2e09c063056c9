let settle: () => void;

/** Settles once every screen can be opened. */
export const screensReady = new Promise<void>((resolve) => {
  settle = resolve;
});

export const announceScreens = () => settle();
