/** Where the fleet serves its drawings: `<pictures>/<what they show>/<seed>.svg`. */
export const pictures = 'http://127.0.0.1:9518/pictures';

/** A video file, and the page of the fleet's own player for a video. */
export const videoFile = (id: string) => `http://127.0.0.1:9518/videos/${id}.mp4`;
export const videoPage = (id: string) => `http://127.0.0.1:9518/embedded/video/${id}`;
