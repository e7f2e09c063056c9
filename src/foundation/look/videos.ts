const backgroundVideo: number = require('../../../assets/videos/balloons.mp4');

export const videos = { backgroundVideo };
