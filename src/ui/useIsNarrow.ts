import { useWindowDimensions } from 'react-native';

/** Whether the window is narrower than on most phones, so that rows need more of their room for text. */
export const useIsNarrow = () => useWindowDimensions().width < 360;
