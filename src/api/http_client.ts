import axios from 'axios';

/** An axios of its own that sends a text body as it is; axios by itself writes it as JSON once more. */
export const createHttpClient = () =>
  axios.create({
    transformRequest: [
      (data) => (typeof data === 'string' || data === undefined ? data : JSON.stringify(data)),
    ],
  });
