/*
 * Renders the phone's background video on a fake player, then calls the app state listeners by
 * hand to count when playing resumes.
 */
import { render } from '@testing-library/react-native';
import { AppState } from 'react-native';
// Tests the phone's player, because the browser's has neither a screen to keep on nor a background.
import { BackgroundVideo } from './video';

/**
 * Starts as true, so that the false expected later can only come from the component's setup.
 */
const mockPlayer = {
  keepScreenOnWhilePlaying: true,
  currentTime: 2,
  duration: 8,
  play: jest.fn(),
  addListener: () => ({ remove: () => {} }),
};
jest.mock('expo-video', () => ({
  VideoView: () => null,
  useVideoPlayer: (_source: unknown, setUp: (player: object) => void) => {
    setUp(mockPlayer);
    return mockPlayer;
  },
}));

test('a background video lets the screen turn off, and goes on when the app comes back, unless it has ended', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<BackgroundVideo source={1} loop={false} />);
  const comeBack = () => listen.mock.calls.forEach(([, listener]) => listener('active'));
  expect(mockPlayer.keepScreenOnWhilePlaying).toBe(false);

  // Mounting has already played the video once.
  mockPlayer.play.mockClear();
  comeBack();
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
  // At 8 of 8 seconds the video has ended, so the count stays at 1.
  mockPlayer.currentTime = mockPlayer.duration;
  comeBack();
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
});
