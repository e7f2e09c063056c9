export { BlurView as SystemBlur } from 'expo-blur';
