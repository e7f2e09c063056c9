import type { ImageRequireSource } from 'react-native';
const NeonSplashGif: ImageRequireSource = require('../../../assets/gifs/Neon_splash.gif');
const orderOnTheWayGif: ImageRequireSource = require('../../../assets/gifs/order_delivered.gif');
const orderPreparingGif: ImageRequireSource = require('../../../assets/gifs/order_preparing.gif');
const orderReceivedGif: ImageRequireSource = require('../../../assets/gifs/order_received.gif');

export const gifs = { NeonSplashGif, orderReceivedGif, orderPreparingGif, orderOnTheWayGif };
